namespace Velmo.Engine;

/// <summary>A way to paint, found by name, with numbered passes.</summary>
public sealed class Shader
{
    /// <summary>Paints pictures, shapes and text. Everything without a material of its own uses it.</summary>
    public static readonly Shader Default = new("Velmo/Default");

    private Shader(string name) => Name = name;

    public string Name { get; }
}
