namespace Velmo;

/// <summary>Lines of light along steps and edges, which shine in one colour.</summary>
public sealed class StageGlow : StageProp
{
    public float Strength { get; set; } = 1;

    public Color Color { get; set; } = Color.White;

    protected override void OnLateUpdate() => Values?.Set(ShaderPropertyID.COLOR_ID, Color.ToVector4() * Strength);
}
