namespace Velmo.Engine;

public enum SkelAttachmentType : byte
{
    Region,
    BoundingBox,
    Mesh,
    LinkedMesh,
    Path,
    Point,
    Clipping,
}

/// <summary>A picture, a bent picture or a shape that hangs on a slot. Which fields count depends on its type.</summary>
public sealed class SkelAttachment
{
    /// <summary>None is the key under which the skin holds it.</summary>
    public string? name;

    /// <summary>A <see cref="SkelAttachmentType"/>.</summary>
    public byte type;

    /// <summary>The picture's name in the atlas. None is the attachment's own name.</summary>
    public string? path;

    public float rotation;
    public float x;
    public float y;
    public float scaleX = 1;
    public float scaleY = 1;
    public float width;
    public float height;

    /// <summary>Red, green, blue, opacity, from the highest byte down.</summary>
    public int color = -1;

    public int vertexCount;
    public SkeletonBinary.Vertices vertices = new();

    /// <summary>Two for each vertex: from (0, 0) at the picture's upper left to (1, 1).</summary>
    public float[] uvs = [];

    /// <summary>Three vertices for each.</summary>
    public ushort[] triangles = [];

    /// <summary>So many of the first vertices run around the mesh.</summary>
    public int hullLength;

    public ushort[] edges = [];

    /// <summary>A linked mesh takes its shape from this one; no skin is the default one.</summary>
    public string? parentSkin;

    public string? parentMesh;

    /// <summary>Whether it is bent whenever its parent is.</summary>
    public bool inheritDeform;

    public bool closed;
    public bool constantSpeed;

    /// <summary>How far it is along a path to the end of each of its curves.</summary>
    public float[] lengths = [];

    /// <summary>The last slot that a clipping shape cuts.</summary>
    public int endSlot;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref name);
        pass.Byte(ref type);
        switch ((SkelAttachmentType)type)
        {
            case SkelAttachmentType.Region:
                pass.String(ref path);
                pass.Float(ref rotation);
                pass.Length(ref x);
                pass.Length(ref y);
                pass.Float(ref scaleX);
                pass.Float(ref scaleY);
                pass.Length(ref width);
                pass.Length(ref height);
                pass.Int(ref color);
                break;
            case SkelAttachmentType.BoundingBox:
                AcceptShape(pass);
                break;
            case SkelAttachmentType.Mesh:
                AcceptMesh(pass);
                break;
            case SkelAttachmentType.LinkedMesh:
                pass.String(ref path);
                pass.Int(ref color);
                pass.String(ref parentSkin);
                pass.String(ref parentMesh);
                pass.Bool(ref inheritDeform);
                if (pass.IsNonessential) AcceptSize(pass);
                break;
            case SkelAttachmentType.Path:
                pass.Bool(ref closed);
                pass.Bool(ref constantSpeed);
                pass.Varint(ref vertexCount);
                pass.Vertices(vertices, vertexCount);
                pass.Lengths(ref lengths, vertexCount / 3);
                if (pass.IsNonessential) pass.Int(ref color);
                break;
            case SkelAttachmentType.Point:
                pass.Float(ref rotation);
                pass.Length(ref x);
                pass.Length(ref y);
                if (pass.IsNonessential) pass.Int(ref color);
                break;
            case SkelAttachmentType.Clipping:
                pass.Varint(ref endSlot);
                AcceptShape(pass);
                break;
        }
    }

    private void AcceptShape(SkelPass pass)
    {
        pass.Varint(ref vertexCount);
        pass.Vertices(vertices, vertexCount);
        if (pass.IsNonessential) pass.Int(ref color);
    }

    private void AcceptMesh(SkelPass pass)
    {
        pass.String(ref path);
        pass.Int(ref color);
        pass.Varint(ref vertexCount);
        pass.Floats(ref uvs, vertexCount * 2);
        pass.Shorts(ref triangles);
        pass.Vertices(vertices, vertexCount);
        pass.Varint(ref hullLength);
        if (!pass.IsNonessential) return;
        pass.Shorts(ref edges);
        AcceptSize(pass);
    }

    private void AcceptSize(SkelPass pass)
    {
        pass.Length(ref width);
        pass.Length(ref height);
    }
}
