namespace Velmo.Engine;

/// <summary>A picture on a rectangle or a mesh.</summary>
public sealed class PictureAttachment : ShapeAttachment
{
    private static readonly int[] RectangleTriangles = [0, 1, 2, 0, 2, 3];

    /// <summary>From the upper left of the picture.</summary>
    private static readonly float[] RectangleUvs = [0, 1, 0, 0, 1, 0, 1, 1];

    private PictureAttachment(string name, SkeletonShape shape, Sprite? sprite, int color, float[] uvs, int[] triangles) : base(name, shape)
    {
        (Texture, Color, Triangles) = (sprite?.Texture, SkeletonData.ColorOf(color), triangles);
        Rect part = sprite?.Uv ?? default;
        Uvs = new Vector2[shape.CornerCount];
        for (int i = 0; i < Uvs.Length; i++) Uvs[i] = part.Min + new Vector2(uvs[i * 2], 1 - uvs[i * 2 + 1]) * part.Size;
    }

    /// <summary>None when no atlas has its picture: then it shows nothing.</summary>
    public Texture? Texture { get; }

    public Color Color { get; }

    /// <summary>For each corner its place in the texture.</summary>
    public Vector2[] Uvs { get; }

    /// <summary>Three corners each.</summary>
    public int[] Triangles { get; }

    internal static PictureAttachment Rectangle(string name, SkelAttachment file, Sprite? sprite, int number)
    {
        Vector2 half = new Vector2(file.width, file.height) / 2;
        Matrix3x2 place = Matrix3x2.CreateScale(file.scaleX, file.scaleY) * Matrix3x2.CreateRotation(float.DegreesToRadians(file.rotation)) * Matrix3x2.CreateTranslation(file.x, file.y);
        Vector2[] corners = [-half, new(-half.X, half.Y), half, new(half.X, -half.Y)];
        for (int i = 0; i < corners.Length; i++) corners[i] = Vector2.Transform(corners[i], place);
        return new PictureAttachment(name, new SkeletonShape(corners, number), sprite, file.color, RectangleUvs, RectangleTriangles);
    }

    /// <param name="mesh">Where its form comes from: the file's own attachment, or that on which it leans.</param>
    internal static PictureAttachment Mesh(string name, SkelAttachment file, SkelAttachment mesh, SkeletonShape shape, Sprite? sprite)
    {
        if (mesh.uvs.Length != mesh.vertexCount * 2) throw new InvalidDataException($"\"{name}\" has {mesh.vertexCount} corners, but {mesh.uvs.Length} places in its picture");
        int[] triangles = Array.ConvertAll(mesh.triangles, corner => SkeletonData.Checked(corner, mesh.vertexCount, "corner"));
        return new PictureAttachment(name, shape, sprite, file.color, mesh.uvs, triangles[..(triangles.Length / 3 * 3)]);
    }
}
