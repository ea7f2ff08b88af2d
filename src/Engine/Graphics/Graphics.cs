namespace Velmo.Engine;

/// <summary>Everything the running game draws with. Without a device the same components run and nothing is drawn.</summary>
public sealed class Graphics
{
    internal ActiveList<Renderer> Renderers { get; } = new();

    internal ActiveList<Camera> Cameras { get; } = new();

    /// <summary>Values that every shader sees where neither renderer nor material sets them.</summary>
    public ShaderValues GlobalValues { get; } = new();
}
