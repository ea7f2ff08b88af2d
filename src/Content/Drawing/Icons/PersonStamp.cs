/*
 * Draws a singer in their own stance and mood, first as a rim and then plainly, and sets the words
 * over the lower part.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Drawing;

/// <summary>Draws a stamp for chats: a person with a white rim, and what they say below.</summary>
internal static class PersonStamp
{
    private const float Rim = 4.5f;
    private const float Reach = 89;

    public static void Draw(SKCanvas canvas, int id, string text, float side)
    {
        Traits person = TraitsReader.All[id];
        var actor = new Actor(person, Poses.Of(person.Stance), Mood.Of(person.Mood), person.Outfits["day"]) { Face = default, Scale = 1 };
        // Hands that would reach out of the stamp stay down.
        if (MathF.Max(-actor.Marks().LeftHand.X, actor.Marks().RightHand.X) > Reach) actor = actor with { Pose = Poses.Of("stand") };
        // At a side of 300 the cut is 291 by 252: a rim's width stays free left and right, and the
        // words get room below.
        var cut = new Cut("stamp", (int)(side - 2 * Rim), (int)(side * 0.84f), 172, 0.5f);

        using SKPaint rim = Picture.Rim(Rim);
        // The first pass goes through the rim's paint, the second lies on top unchanged. Each
        // Restore also undoes the shift and clip made in DrawPerson, so both passes land in the
        // same place.
        foreach (SKPaint? paint in new[] { rim, null })
        {
            canvas.SaveLayer(paint);
            DrawPerson();
            canvas.Restore();
        }
        DrawWords(canvas, text, side, person.Colour);

        void DrawPerson()
        {
            canvas.Translate(Rim, Rim);
            // Round corners below, where the frame ends the body.
            canvas.ClipPath(Shape.Box(0, -20, cut.Width, cut.Height + 20, 26), SKClipOperation.Intersect, true);
            SKMatrix frame = CutPainter.Frame(actor, cut);
            canvas.Concat(in frame);
            actor.Painter(canvas, 1, Tint.White).Draw();
        }
    }

    private static void DrawWords(SKCanvas canvas, string text, float side, Tint colour)
    {
        var brush = new Brush(canvas);
        // Long words shrink to fit into the side less 22: at 300, a text 400 wide at size 60 gets
        // 60 * 278 / 400 = 41.7.
        float size = MathF.Min(side * 0.2f, side * 0.2f * (side - 22) / Brush.WidthOf(text, side * 0.2f)), y = side * 0.875f;
        SKColor dark = colour.Mix(Tint.Of("#2b1f55"), 0.62f);
        // The white outline goes first, or it would cover the edges of the dark letters.
        brush.Text(text, side / 2, y, size, SKColors.White, outline: size * 0.42f);
        brush.Text(text, side / 2, y, size, dark);
    }
}
