namespace Velmo;

/// <summary>Gives a renderer a colour of its own, which clips can move.</summary>
public sealed class ShaderProperty : Component
{
    private Renderer renderer = null!;

    public Color Color { get; set; } = Color.White;

    protected override void OnCreated() => renderer = this.GetComponent<Renderer>()!;

    protected override void OnLateUpdate() => (renderer.Values ??= new ShaderValues()).Set(ShaderPropertyID.COLOR_ID, Color);
}
