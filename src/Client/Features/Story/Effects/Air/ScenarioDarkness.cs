namespace Velmo;

/// <summary>What is left of a picture when its lamp goes out: cold shade that comes from the edges, and for a while some light around the lamp.</summary>
public sealed class ScenarioDarkness : ScenarioVeil
{
    private static readonly Color Night = Color.Parse("#3a4684");

    /// <summary>Where the lamp was, in heights of the picture from its middle.</summary>
    public Vector2 Lamp { get; set; } = new(0, 0.3f);

    /// <summary>How far the light still reaches: 2 is everywhere, 0 nowhere.</summary>
    public float Reach { get; set; } = 2;

    protected override void OnCreated() => Material = new Material(Shader.Find("Velmo/Multiply"));

    protected override Color ColorAt(Vector2 place)
    {
        float lit = Reach <= 0 ? 0 : 1 - Course.Smooth(Vector2.Distance(place, Lamp), Reach * 0.35f, Reach);
        return Color.Lerp(Color.White, Night, Presence * (1 - lit));
    }
}
