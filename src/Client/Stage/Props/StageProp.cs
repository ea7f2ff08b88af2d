namespace Velmo;

/// <summary>Something on a stage that gives the renderer beside it values of its own. The material stays as others have it.</summary>
public abstract class StageProp : Component
{
    private Renderer? renderer;

    /// <summary>None as long as there is none beside it.</summary>
    protected Renderer? Renderer => renderer ??= this.GetComponent<Renderer>();

    protected ShaderValues? Values => Renderer is { } it ? it.Values ??= new ShaderValues() : null;
}
