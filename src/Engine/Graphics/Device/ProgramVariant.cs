namespace Velmo.Engine;

/// <summary>
/// How a pass is compiled. Plain sprites get a program without anything that only shapes, masks or meshes need.
/// </summary>
/// <param name="Slots">How many textures a vertex can choose from: 1, 2, 4 or 8.</param>
/// <param name="IsFlat">The camera has no perspective.</param>
/// <param name="IsStyled">Shapes, glyphs or clip areas are in it.</param>
/// <param name="IsMask">Pixels that are more clear than opaque are left out.</param>
internal readonly record struct ProgramVariant(ShaderPass Pass, int Slots, bool IsFlat, bool IsStyled, bool IsMask, bool IsMesh)
{
    public string Defines =>
        $"#define SLOTS {Slots}\n" + (IsFlat ? "#define FLAT\n" : "") + (IsStyled ? "#define STYLED\n" : "") + (IsMask ? "#define MASK\n" : "") + (IsMesh ? "#define MESH\n" : "")
        + (Pass == Shader.Default.Passes[0] ? "" : "#define OWN_SHADER\n");
}
