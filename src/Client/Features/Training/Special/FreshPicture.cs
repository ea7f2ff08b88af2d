namespace Velmo;

/// <summary>The new picture, larger than any frame. A ring of light pushes what is left of the old one off it like paint; then the person steps forward.</summary>
public sealed class FreshPicture : CardPainter
{
    /// <summary>Seconds in which the ring runs off the screen.</summary>
    private const float Runs = 1.1f;

    private const float Blinks = 3;

    private static readonly ValueName OldValue = "_Old", OldAtValue = "_OldAt", AspectValue = "_Aspect", FrontValue = "_Front", RingValue = "_Ring", LightValue = "_Light";

    private readonly Material paint = new(Shader.Find("Velmo/WetPaint"));

    /// <summary>What lies on it.</summary>
    public Texture? Old { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        float settles = 1 + 0.15f * MathF.Pow(1 - Course.Share(Age, 0, 1.15f), 3) + 0.02f * Course.Smooth(Age, 1, 4);
        Vector2 size = Cover(camera, Picture, 1.05f) * settles;
        var middle = new Vector3(0, 0, Distance);
        if (Age >= Runs || Old is null) AddQuad(list, Picture, null, middle, size, 0, Color.White);
        else DrawPaint(list, middle, size);
        if (Ground is not null && Person is not null) DrawStep(list, middle, size);
        DrawBlink(list, middle, size, Blinks);
    }

    private void DrawPaint(DrawList list, Vector3 middle, Vector2 size)
    {
        // The old picture swells from its frame to the whole screen while it is still wet.
        float runs = Course.Share(Age, 0, Runs), swell = float.Lerp(size.Y / (High * FadingPicture.Size), 1.02f, Course.Out(Age, 0, 0.3f));
        ShaderValues values = paint.Values;
        values.Set(OldValue, Old);
        values.Set(OldAtValue, new Vector4(swell, swell, 0, 0));
        values.Set(AspectValue, size.X / size.Y);
        values.Set(FrontValue, new Vector4(1.25f * MathF.Pow(runs, 1.25f) + 0.02f, 0.13f + 0.26f * runs, 0.7f * (1 - 0.5f * runs), Age));
        values.Set(RingValue, Color.Lerp(new Color(1, 0.9f, 0.72f), Color, 0.3f));
        values.Set(LightValue, 1f);
        AddQuad(list, Picture!, paint, middle, size, 0, Color.White);
    }

    /// <summary>Place and person move apart and come together again. The whole picture lies over them before and after that.</summary>
    private void DrawStep(DrawList list, Vector3 middle, Vector2 size)
    {
        float apart = Course.Smooth(Age, Runs, Runs + 0.1f) * (1 - Course.Smooth(Age, Runs + 1.5f, Runs + 1.8f));
        if (apart <= 0) return;
        float steps = 1 + 0.08f * Course.Back(Age, Runs + 0.08f, Runs + 0.5f, 2) * (1 - Course.Smooth(Age, Runs + 0.7f, Runs + 1.5f));
        AddQuad(list, Ground!, null, middle, size, 0, Color.White);
        AddQuad(list, Person!, null, middle + new Vector3(0, size.Y / 2 * (steps - 1), 0), size * steps, 0, Color.White);
        if (apart < 1) AddQuad(list, Picture!, null, middle, size, 0, Color.White with { A = 1 - apart });
    }
}
