namespace Velmo.Engine;

/// <summary>What a mask command does to the shapes that follow it.</summary>
internal enum MaskStep : byte
{
    None,

    /// <summary>Its pixels join the mask.</summary>
    Mark,

    /// <summary>Joins the mask and shows.</summary>
    MarkAndShow,

    /// <summary>Takes the innermost mask away.</summary>
    Lift,
}

/// <summary>A run of vertices, or a mesh, painted in one way.</summary>
internal struct DrawCommand
{
    public ulong Order;
    public int FirstVertex;
    public int VertexCount;
    public int FirstIndex;

    /// <summary>0: the vertices are quads.</summary>
    public int IndexCount;

    public Texture? Texture;
    public Material? Material;
    public ShaderValues? Values;
    public Mesh? Mesh;

    /// <summary>Another list, drawn whole at this place.</summary>
    public DrawList? List;

    public int Matrix;

    /// <summary>Where the rows of the mesh's bones begin.</summary>
    public int FirstBoneRow;

    /// <summary>0: the mesh has no bones, and its matrix places it.</summary>
    public int BoneCount;

    /// <summary>The mesh is drawn so many times, each time in one of the poses: 0 is once, and without copies.</summary>
    public int Copies;

    /// <summary>Where the rows of the first copy begin.</summary>
    public int FirstCopyRow;

    public byte Clip;

    /// <summary>How many masks lie around it.</summary>
    public byte MaskDepth;

    public MaskStep Mask;
}
