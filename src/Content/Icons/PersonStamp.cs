using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>Draws a stamp for chats: a face that feels one thing strongly, before a bold shape that says the same.</summary>
internal static class PersonStamp
{
    private const float Rim = 4.5f;

    public static void Draw(SKCanvas canvas, int id, StampAct act, string text, float side)
    {
        Traits person = TraitsReader.Of(id);
        // Seen as small as a thumb, a feeling needs a large mouth and large eyes.
        person = person with { Face = person.Face with { MouthWidth = person.Face.MouthWidth * 1.5f, EyeSize = person.Face.EyeSize * 1.07f, BrowWeight = person.Face.BrowWeight * 1.5f } };
        Pose pose = Pose.Read([new PageLine($"head {act.head}", default), new PageLine("left hang 14 8", default), new PageLine("right hang 14 8", default)]);
        var actor = new Actor(person, pose, Mood.Of(act.mood), person.Outfits["day"]) { Face = default, Scale = 1 };
        var cut = new Cut("stamp", (int)(side - 2 * Rim), (int)(side * 0.86f), 116, 0.54f);
        SKMatrix frame = CutPainter.Frame(actor, cut);

        WithRim(canvas, () =>
        {
            canvas.Translate(side / 2, side / 2);
            canvas.Scale((side - 2 * Rim) / 100);
            StampSigns.DrawBehind(new Pencil(canvas, -1), act.sign, person.Colour);
        });
        WithRim(canvas, () =>
        {
            canvas.Translate(Rim, Rim);
            // Round corners below, where the frame ends the body.
            canvas.ClipPath(Shape.Box(2, -30, cut.Width - 4, cut.Height + 30, 52), SKClipOperation.Intersect, true);
            canvas.Concat(in frame);
            actor.Painter(canvas, 1, Tint.White).Draw();
        });
        WithRim(canvas, () =>
        {
            canvas.Translate(Rim, Rim);
            canvas.Concat(in frame);
            FigureMarks marks = actor.Marks();
            canvas.Translate(marks.Head.X, marks.Head.Y);
            StampSigns.DrawWith(new Pencil(canvas, -1), act.with, person.Colour);
        });
        DrawWords(canvas, text, side, person.Colour);
    }

    /// <summary>A white rim around all that is drawn.</summary>
    public static void WithRim(SKCanvas canvas, Action draw)
    {
        using SKPaint rim = Picture.Rim(Rim);
        foreach (SKPaint? paint in new[] { rim, null })
        {
            canvas.SaveLayer(paint);
            draw();
            canvas.Restore();
        }
    }

    private static void DrawWords(SKCanvas canvas, string text, float side, Tint colour)
    {
        float size = MathF.Min(side * 0.23f, side * 0.23f * (side - 18) / Brush.WidthOf(text, side * 0.23f));
        SKColor dark = colour.Mix(Tint.Of("#2b1f55"), 0.66f);
        canvas.Save();
        canvas.RotateDegrees(-4, side / 2, side * 0.87f);
        var brush = new Brush(canvas);
        brush.Text(text, side / 2, side * 0.87f, size, SKColors.White, outline: size * 0.46f);
        brush.Text(text, side / 2, side * 0.87f, size, dark);
        canvas.Restore();
    }
}
