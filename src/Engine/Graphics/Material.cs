namespace Velmo.Engine;

/// <summary>A shader and the values it paints with.</summary>
public sealed class Material(Shader shader) : EngineObject
{
    public Shader Shader { get; set; } = shader;

    public ShaderValues Values { get; } = new();

    /// <summary>A material of its own with the same shader and values.</summary>
    public Material Copy()
    {
        var copy = new Material(Shader);
        copy.Values.CopyFrom(Values);
        return copy;
    }
}
