namespace Kt;

/// <summary>Gives the renderer of its object a shader, at a moment that can be chosen.</summary>
public sealed class ShaderSetter : Component
{
    public enum SetTiming
    {
        None = 0,
        Awake = 1,
        OnEnable = 2,

        /// <summary>Just before the first frame.</summary>
        Start = 3,
    }

    public string ShaderName { get; set; } = "";

    public SetTiming Timing { get; set; }

    public void SetShader(string shader)
    {
        ShaderName = shader;
        SetShader(Shader.Find(shader));
    }

    public void SetShader(Shader shader)
    {
        if (this.GetComponent<Renderer>() is { } renderer) renderer.Material.Shader = shader;
    }

    protected override void OnCreated() => SetAt(SetTiming.Awake);

    protected override void OnEnabled() => SetAt(SetTiming.OnEnable);

    protected override void OnFirstFrame() => SetAt(SetTiming.Start);

    private void SetAt(SetTiming moment)
    {
        if (Timing == moment) SetShader(ShaderName);
    }
}
