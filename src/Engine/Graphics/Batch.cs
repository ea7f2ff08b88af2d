namespace Velmo.Engine;

/// <summary>One draw call: a run of quads, or of triangles by index, or a mesh.</summary>
internal struct Batch
{
    public int FirstVertex;
    public int VertexCount;
    public int FirstIndex;

    /// <summary>0: quads, one after the other from <see cref="FirstVertex"/>.</summary>
    public int IndexCount;

    public int FirstTexture;
    public int TextureCount;
    public Looks Looks;

    /// <summary>The command that began it, for all that its commands have in common.</summary>
    public int Command;

    public BatchEnd End;
}
