namespace Velmo;

/// <summary>The picture flies out of the depth and hangs there in its frame, while the person steps out of it. Then it outgrows the frame and fills the screen.</summary>
public sealed class SteppingCard : CardPainter
{
    private static readonly ValueName LightValue = "_Light", GlossValue = "_Gloss", CornerValue = "_Corner", FrameValue = "_Frame", OtherFrameValue = "_OtherFrame";

    private readonly Material art = new(Shader.Find("Velmo/CardArt"));
    private readonly ShaderValues whole = new();

    /// <summary>How much larger than the place somebody is who has stepped out.</summary>
    public float Step { get; set; } = 0.27f;

    /// <summary>The second at which the picture begins to fill the screen.</summary>
    public float Fills { get; set; } = 0.85f;

    /// <summary>Seconds from then until the person blinks.</summary>
    public float Blinks { get; set; } = 2.4f;

    public Color Frame { get; set; } = Color.Parse("#8F7BE0");

    public Color OtherFrame { get; set; } = Color.Parse("#FF9CC4");

    protected override void Draw(DrawList list, Camera camera)
    {
        if ((Ground ?? Picture) is not { } ground) return;
        float hangs = Course.Out(Age, 0, 0.3f), floats = Course.Share(Age, 0.1f, Fills + 0.05f), fills = Course.Smooth(Age, Fills, Fills + 0.45f);
        // In a wide window the screen is filled by a picture that is too high to hang in it.
        Vector2 cover = Cover(camera, ground, 1.06f);
        float fits = MathF.Min(1, High * 1.16f / cover.Y);
        float scale = float.Lerp(fits * (float.Lerp(0.12f, 0.60f, hangs) + 0.07f * floats), 1.04f, fills) - 0.04f * Course.Smooth(Age, Fills + 0.4f, Fills + 0.85f);
        // It never stands quite still.
        scale += 0.012f * Course.Smooth(Age, Fills + 0.6f, Fills + 4);
        Vector2 size = cover * scale;
        float tilt = (-16 * (1 - hangs) - 5 + 2.5f * floats) * (1 - fills), light = 1 + 0.45f * Course.Strike(Age, 0, 0.3f);
        var middle = new Vector3(0, -0.5f * (1 - Course.Smooth(Age, Fills, Fills + 0.6f)), Distance);

        ShaderValues values = art.Values;
        values.Set(LightValue, light);
        values.Set(CornerValue, new Vector4(size / 2, 0.42f * scale, 0.11f * scale));
        values.Set(FrameValue, Frame * new Color(1.15f, 1.15f, 1.15f));
        values.Set(OtherFrameValue, OtherFrame * new Color(1.15f, 1.15f, 1.15f));
        AddQuad(list, ground, art, middle, size, tilt, Color.White);
        if (Person is not null && Ground is not null) DrawPerson(list, camera, middle, size, tilt, fills, light);

        float complete = Ground is null ? 1 : Course.Smooth(Age, Fills + 0.3f, Fills + 0.6f);
        if (Picture is null || fills <= 0 || complete <= 0) return;
        whole.Set(LightValue, light);
        whole.Set(GlossValue, Course.Share(Age, Fills + 1.35f, Fills + 2.15f));
        AddQuad(list, Picture, art, middle, size, tilt, Color.White with { A = Ground is null ? fills : complete }, whole);
        DrawBlink(list, middle, size, Fills + Blinks);
    }

    /// <summary>On the same ground as the place, and nearer when the camera moves.</summary>
    private void DrawPerson(DrawList list, Camera camera, Vector3 middle, Vector2 size, float tilt, float fills, float light)
    {
        float larger = 1 + Step * Course.Back(Age, 0.12f, 0.5f, 2.2f) * (1 - fills);
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(tilt));
        Vector3 up = new Vector3(-sin, cos, 0) * size.Y / 2 * (larger - 1), aside = camera.Transform.LocalPosition * new Vector3(-0.9f * (1 - fills), 0, 0);
        AddQuad(list, Person!, null, middle + up + aside, size * larger, tilt, new Color(light, light, light));
    }
}
