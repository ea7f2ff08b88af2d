namespace Velmo.Engine;

/// <summary>
/// How a pass is compiled. Plain sprites get a program without anything that only shapes, masks or meshes need.
/// </summary>
/// <param name="Slots">How many textures a vertex can choose from: 1, 2, 4 or 8.</param>
/// <param name="IsFlat">The camera has no perspective.</param>
/// <param name="HasBones">The corners of the mesh go where their bones take them.</param>
/// <param name="HasCopies">Many of the mesh are drawn at once, each in one of some poses.</param>
/// <param name="IsMask">Pixels that are more clear than opaque are left out.</param>
/// <param name="Targets">How many pictures are painted at once, up to 3.</param>
internal readonly record struct ProgramVariant(
    ShaderPass Pass, int Slots, Looks Looks, bool IsFlat, bool IsMask, bool IsMesh, bool HasBones, bool HasCopies, int Targets)
{
    public string Defines => string.Concat(
        $"#define SLOTS {Slots}\n#define TARGETS {Targets}\n",
        Define("FLAT", IsFlat),
        Define("MASK", IsMask),
        Define("MESH", IsMesh),
        Define("BONES", HasBones),
        Define("COPIES", HasCopies),
        Define("STYLED", Looks != Looks.Picture),
        Define("OWN_SHADER", Pass != Shader.Default.Passes[0]),
        Ask("IS_SHAPE", Looks.Shape, "kind.x == 1.0"),
        Ask("IS_ELLIPSE", Looks.Ellipse, "kind.y == 1.0"),
        Ask("IS_FILLED", Looks.Filled, "kind.z == 1.0"),
        Ask("IS_HOLLOW", Looks.Hollow, "kind.z == 2.0"),
        Ask("IS_GLYPH", Looks.Glyph, "kind.x == 2.0"),
        Ask("IS_BLURRED", Looks.Blurred, "true"),
        Ask("IS_CLIPPED", Looks.Clipped, "true"));

    private static string Define(string name, bool isSet) => isSet ? $"#define {name}\n" : "";

    /// <summary>A question that the shader answers for each pixel, unless the answer is known.</summary>
    private string Ask(string name, Looks look, string question) =>
        $"#define {name} ({(Looks == Looks.Any ? question : Looks.HasFlag(look) ? "true" : "false")})\n";
}
