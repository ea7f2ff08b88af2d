/*
 * Lays out a unit's sign beside its name and draws both, either on a given canvas or in a new
 * image ten thirds as wide as it is high. The image path calls the canvas path, which scales to a
 * fixed layout of 1000 by 300 and works out one placement for sign and text. A local function
 * draws from that placement, and runs twice when an outline is wanted.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Drawing;

/// <summary>Draws a unit's name with its sign on a string.</summary>
internal static class UnitLogo
{
    /// <summary>
    /// Draw looks names up by index, so a unit without an entry here throws.
    /// </summary>
    private static readonly Dictionary<UnitType, string> Names = new()
    {
        [UnitType.vokari] = "vokari",
        [UnitType.lampwright] = "lampwright row",
        [UnitType.fernhouse] = "fernhouse",
        [UnitType.cableseven] = "cable seven",
        [UnitType.mastnine] = "mast nine",
        [UnitType.tockthread] = "tock & thread",
    };

    public static SKImage Draw(UnitType unit, int height, bool isOutlined) =>
        Picture.Draw(height * 10 / 3, height, canvas => Draw(canvas, unit, height, isOutlined));

    public static void Draw(SKCanvas canvas, UnitType unit, float height, bool isOutlined)
    {
        const float Width = 1000, Height = 300, Sign = 96;
        canvas.Scale(height / Height);
        Tint colour = Emblems.ColourOf(unit), dark = colour.Shade.Shade.Mix(Tint.Of("#2b1f55"), 0.14f);
        // A long name stands on two lines: as one it could not be read where the logo is small.
        string[] lines = Names[unit].Length > 9 ? Names[unit].Split(' ', 2) : [Names[unit]];
        // Text is measured at size 100, then scaled to the 712 units left over (1000 - 192 - 96)
        // unless the cap of 126 or 168 is smaller. The widest line sets the size for both.
        float room = Width - 2 * Sign - 96, widest = lines.Max(static line => Brush.WidthOf(line, 100));
        float size = MathF.Min(lines.Length > 1 ? 126 : 168, 100 * room / widest), text = widest * size / 100;
        float left = (Width - text - 2 * Sign - 26) / 2, middle = left + 2 * Sign + 26 + text / 2;
        var brush = new Brush(canvas);
        var pencil = new Pencil(canvas, 1);

        if (isOutlined)
        {
            // The white rim goes around letters and sign alike.
            using SKPaint rim = Picture.Rim(13);
            // The rim paint acts on the whole layer when Restore merges it, so it must live until
            // then; the plain pass follows to lie on top.
            canvas.SaveLayer(rim);
            DrawAll();
            canvas.Restore();
        }
        DrawAll();

        void DrawAll()
        {
            pencil.Fill(
                Motifs.NoteHead(new Vector2(left + Sign, 150), Sign + 8),
                SKShader.CreateLinearGradient(
                    new SKPoint(left, 60), new SKPoint(left + 2 * Sign, 240), [colour.Light.Mix(colour, 0.6f), colour, dark],
                    SKShaderTileMode.Clamp));
            Emblems.Draw(pencil, unit, new Vector2(left + Sign, 150), 64, SKColors.White);
            for (int i = 0; i < lines.Length; i++) brush.Text(lines[i], middle, lines.Length > 1 ? 78 + 112 * i : 146, size, dark);
            float line = lines.Length > 1 ? 264 : 236;
            pencil.Stroke(Shape.Curve([new(middle - text / 2 + 6, line), new(middle, line + 8), new(middle + text / 2 - 6, line)]), colour, 7);
        }
    }
}
