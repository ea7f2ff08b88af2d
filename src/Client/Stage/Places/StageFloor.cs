namespace Velmo;

/// <summary>A polished floor. As long as it is there, people and things are drawn once more below it, upside down.</summary>
public sealed class StageFloor : Component
{
    private static readonly ValueName Mirrors = "_FloorMirrors";

    /// <summary>Its lines stay calm when a camera moves along them.</summary>
    protected override void OnFirstFrame()
    {
        if (this.GetComponent<Renderer>()?.SharedMaterial?.Values.Texture(ShaderPropertyID.MAIN_TEX_ID) is { } floor) floor.MipmapLevels = 2;
    }

    protected override void OnEnabled() => GameLoop.Current.Graphics.GlobalValues.Set(Mirrors, 1);

    protected override void OnDisabled() => GameLoop.Current.Graphics.GlobalValues.Set(Mirrors, 0);
}
