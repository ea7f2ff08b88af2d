/*
 * Draws a row of Count notes, each starting 0.11 seconds after its left neighbour, growing to size
 * within a quarter of a second and flashing on the way. Everything follows from Age, so only the
 * shader values are kept between frames.
 */
namespace Velmo;

/// <summary>As many notes as the card has stars pop up over its name, one after the other.</summary>
public sealed class PoppingNotes : PicturePainter
{
    private const float Gap = 0.11f, Size = 1.04f, Step = 0.46f;

    private static readonly ValueName ColorValue = "_Color", ShadeValue = "_Shade", AirValue = "_Air", LightValue = "_Light";

    private readonly Material paper = new(Shader.Find("Velmo/SealedNote"));
    private readonly List<ShaderValues> each = [];

    public int Count { get; set; }

    public Color Shade { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        var first = new Vector3(0.7f - WideFor(camera) / 2, 1.81f - High / 2, Distance - 0.2f);
        // At Age 0.25 the starts 0, 0.11 and 0.22 have passed, so three notes show, if Count
        // allows.
        for (int i = 0; i < Count && Age > Gap * i; i++)
        {
            // The flash differs from note to note, so each needs values of its own; they are made
            // once and used again.
            if (each.Count == i) each.Add(new ShaderValues());
            ShaderValues values = each[i];
            values.Set(ColorValue, Color);
            values.Set(ShadeValue, Shade);
            values.Set(AirValue, Color with { A = 0.4f });
            values.Set(LightValue, 0.9f + 0.9f * Course.Strike(Age, Gap * i + 0.05f, 0.2f));
            AddQuad(list, Texture.White, paper, first + new Vector3(Step * i, 0, 0), new Vector2(Size * Course.Back(Age, Gap * i, Gap * i + 0.25f, 2.4f)), 0, Color.White, values);
        }
    }
}
