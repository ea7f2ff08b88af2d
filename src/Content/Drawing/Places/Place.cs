namespace Velmo.Content.Drawing;

/// <summary>A place: what lies behind a person, what lies before, and where its light stands.</summary>
internal sealed record Place(Action<Scenery> Behind, Vector2 Light, Action<Scenery>? Before = null)
{
    /// <summary>What lies behind people, and the fog between it and them.</summary>
    public void Draw(Scenery scene)
    {
        Behind(scene);
        if (scene.Hour.Fog > 0) Fog.Draw(scene, Light);
    }
}
