namespace Velmo;

/// <summary>The old picture in its frame. Its colours drain into the lines that it was drawn with, and come back for one last look, wet and shining.</summary>
public sealed class FadingPicture : CardPainter
{
    /// <summary>As a part of the screen's height.</summary>
    public const float Size = 0.74f;

    private static readonly ValueName LightValue = "_Light", DrainValue = "_Drain", LineValue = "_Line", GlossValue = "_Gloss", CornerValue = "_Corner", FrameValue = "_Frame", OtherFrameValue = "_OtherFrame";

    private readonly Material art = new(Shader.Find("Velmo/CardArt"));

    /// <summary>When its colours begin to go, and when they have gone.</summary>
    public Vector2 Drains { get; set; } = new(1.5f, 3);

    /// <summary>When they come back, and when it ends.</summary>
    public Vector2 Returns { get; set; } = new(3.2f, 3.45f);

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        Vector2 size = new Vector2(Picture.Width, Picture.Height) * (High * Size / Picture.Height);
        float breath = 1 + 0.012f * MathF.Sin(Age * 2.2f) - 0.05f * Course.Smooth(Age, Drains.X + 0.5f, Returns.X) + 0.05f * Course.Out(Age, Returns.X, Returns.Y);
        ShaderValues values = art.Values;
        values.Set(CornerValue, new Vector4(size / 2, 0.36f, 0.075f));
        values.Set(FrameValue, Color.Parse("#8F7BE0"));
        values.Set(OtherFrameValue, Color.Parse("#FF9CC4"));
        values.Set(LightValue, 1 + 0.25f * Course.Strike(Age, Returns.X, 0.3f));
        values.Set(DrainValue, Course.Share(Age, Drains.X, Drains.Y) * (1 - Course.Out(Age, Returns.X, Returns.X + 0.14f)));
        values.Set(LineValue, Color.Lerp(new Color(1, 0.86f, 0.6f), Color, 0.35f));
        values.Set(GlossValue, Course.Share(Age, Returns.X - 0.02f, Returns.Y));
        AddQuad(list, Picture, art, new Vector3(0, 0, Distance), size * breath, 0, Color.White);
    }
}
