namespace Velmo;

/// <summary>A note or its arrow, painted by a shader: sharp at every size and width. All of them share one draw call.</summary>
public sealed class NoteSprite : Renderer
{
    private static readonly Material Paint = new(Shader.Find("Velmo/Note"));

    public NoteFace Face { get; set; }

    /// <summary>Golden instead of its own colour.</summary>
    public bool IsCritical { get; set; }

    /// <summary>For a note: its place across the field, its width and its way down the field, each 0 to 1, and its opacity.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>In units. The note itself is smaller: its glow needs room.</summary>
    public Vector2 Size { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        // The whole part of the texture coordinates says which note it is, the rest is the place in it.
        var part = new Rect(new Vector2((int)Face, IsCritical ? 1 : 0), Vector2.One);
        list.AddPicture(Texture.White, part, Transform.LocalToWorld, new Rect(-Size / 2, Size), Color, Paint);
    }
}
