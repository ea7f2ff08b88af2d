/*
 * Draws a person's stamp in layers: the sign behind, the person, the small things around the head,
 * and the words. The first three form a portrait that is drawn twice, once on a scratch bitmap
 * where FitInto measures it, then on the real canvas with the matrix found there. The words come
 * last and outside that matrix, so they keep their size however much the portrait shrinks. WithRim
 * runs each layer two times, which means that drawing code given to it must be repeatable.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>Draws a stamp for chats: a face that feels one thing strongly, before a bold shape that says the same.</summary>
internal static class PersonStamp
{
    private const float Rim = 4.5f;

    /// <summary>Hats and hair reach so far out of the frame of a portrait.</summary>
    private const float Beyond = 26;

    public static void Draw(SKCanvas canvas, int id, StampAct act, string text, float side)
    {
        // The changes below are made on copies, so other pictures of this person keep the normal
        // face.
        Traits person = TraitsReader.Of(id);
        // Seen as small as a thumb, a feeling needs a large mouth and large eyes.
        person = person with { Face = person.Face with { MouthWidth = person.Face.MouthWidth * 1.5f, EyeSize = person.Face.EyeSize * 1.07f, BrowWeight = person.Face.BrowWeight * 1.5f } };
        Pose pose = Pose.Read([new PageLine($"head {act.head}", default), new PageLine("left hang 14 8", default), new PageLine("right hang 14 8", default)]);
        var actor = new Actor(person, pose, Mood.Of(act.mood), person.Outfits["day"]) { Face = default, Scale = 1 };
        // A side of 160 gives a frame of 151 by 137, which leaves the rim's 4.5 pixels free at
        // left and right.
        var cut = new Cut("stamp", (int)(side - 2 * Rim), (int)(side * 0.86f), 116, 0.54f);
        SKMatrix frame = CutPainter.Frame(actor, cut);

        canvas.Save();
        canvas.Concat(FitInto(side, DrawPortrait));
        DrawPortrait(canvas);
        canvas.Restore();
        DrawWords(canvas, text, side, person.Colour);

        void DrawPortrait(SKCanvas canvas)
        {
            WithRim(canvas, () =>
            {
                // Moves the origin to the middle and makes 100 units as wide as the side without
                // its rims, as StampSigns expects.
                canvas.Translate(side / 2, side / 2);
                canvas.Scale((side - 2 * Rim) / 100);
                StampSigns.DrawBehind(new Pencil(canvas, -1), act.sign, person.Colour);
            });
            WithRim(canvas, () =>
            {
                canvas.Translate(Rim, Rim);
                // The frame ends only the body, with round corners.
                SKPath head = Shape.Box(-Beyond, -2 * Beyond, cut.Width + 2 * Beyond, 0.76f * cut.Height + 2 * Beyond, 30);
                // Two boxes joined: a wide one lets hair and hats out at the top and the sides,
                // down to 0.76 of the height plus nothing more; below that, only the frame itself
                // lets the body through. The clip is in pixels of the frame, so it must be set
                // before the actor's matrix.
                canvas.ClipPath(Shape.Union([head, Shape.Box(2, 0, cut.Width - 4, cut.Height, 52)]), SKClipOperation.Intersect, true);
                canvas.Concat(in frame);
                actor.Painter(canvas, 1, Tint.White).Draw();
            });
            WithRim(canvas, () =>
            {
                canvas.Translate(Rim, Rim);
                canvas.Concat(in frame);
                FigureMarks marks = actor.Marks();
                // With the actor's own matrix and the head as origin, the small things follow the
                // head in whatever pose. They are not clipped.
                canvas.Translate(marks.Head.X, marks.Head.Y);
                StampSigns.DrawWith(new Pencil(canvas, -1), act.with, person.Colour);
            });
        }
    }

    /// <summary>Makes a portrait small enough that nothing of it is cut off. It stands on its words, in the middle.</summary>
    private static SKMatrix FitInto(float side, Action<SKCanvas> draw)
    {
        // The bitmap has one whole side of spare room all around, so parts that stick out can be
        // measured too.
        int room = (int)side;
        using var bitmap = new SKBitmap(3 * room, 3 * room);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Translate(room, room);
            draw(canvas);
        }

        ReadOnlySpan<byte> pixels = bitmap.GetPixelSpan();
        (int left, int top, int right) = (2 * room, 2 * room, room);
        for (int y = 0; y < bitmap.Height; y++)
        {
            for (int x = 0; x < bitmap.Width; x++)
            {
                // Alpha is the fourth byte of a pixel. Values under 8 are too faint to count as
                // part of the portrait.
                if (pixels[(y * bitmap.RowBytes) + (4 * x) + 3] < 8) continue;
                (left, top, right) = (Math.Min(left, x), Math.Min(top, y), Math.Max(right, x + 1));
            }
        }

        // Only what rises above the foot counts for the height. With side 160 the foot is at 144;
        // a hat 30 pixels above the top edge gives 144 / 174, a scale of about 0.83. It never
        // grows beyond 1.
        float foot = 0.9f * side, scale = Math.Min(1, Math.Min(side / (right - left), foot / (foot + room - top)));
        // Keeps the height of the foot unchanged and brings the middle of the measured width to
        // the middle of the stamp.
        return SKMatrix.CreateScaleTranslation(scale, scale, (side / 2) - (scale * (((left + right) / 2f) - room)), foot * (1 - scale));
    }

    /// <summary>A white rim around all that is drawn.</summary>
    public static void WithRim(SKCanvas canvas, Action draw)
    {
        using SKPaint rim = Picture.Rim(Rim);
        // The first layer passes through the rim's paint, the second lies over it unchanged.
        // Restore also undoes shifts and clips made by the callback, so both runs start alike.
        foreach (SKPaint? paint in new[] { rim, null })
        {
            canvas.SaveLayer(paint);
            draw();
            canvas.Restore();
        }
    }

    private static void DrawWords(SKCanvas canvas, string text, float side, Tint colour)
    {
        // Long words shrink to the side less 18: at side 160, a text 200 wide at size 36.8 comes
        // down to about 26.
        float size = MathF.Min(side * 0.23f, side * 0.23f * (side - 18) / Brush.WidthOf(text, side * 0.23f));
        SKColor dark = colour.Mix(Tint.Of("#2b1f55"), 0.66f);
        canvas.Save();
        // Turning about the words' own middle tilts them without moving them.
        canvas.RotateDegrees(-4, side / 2, side * 0.87f);
        var brush = new Brush(canvas);
        brush.Text(text, side / 2, side * 0.87f, size, SKColors.White, outline: size * 0.46f);
        brush.Text(text, side / 2, side * 0.87f, size, dark);
        canvas.Restore();
    }
}
