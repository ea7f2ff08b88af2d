/*
 * Draws the tools of small figures with flat shapes around an origin in the hand. FrameOf gives
 * the rectangle that SmallPart paints a tool into, FrameInHand moves the same rectangle to the
 * skeleton's hand, and Draw picks the painting by the same names. Within a painting the later
 * shape covers the earlier, which hides the ends of handles and necks.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Small;

/// <summary>What small people hold, drawn around the hand. From the front they look to the left.</summary>
internal static class SmallTools
{
    private const float Line = 5;

    /// <summary>
    /// The frame sets the size of the picture, so paint beyond it is lost. The can's 72 by 54
    /// become 65 by 49 pixels at 0.9. An unknown name gets the rod's frame, as Draw gives it the
    /// rod: a new tool needs a line in both switches and in SmallPart.Tools.
    /// </summary>
    public static SKRect FrameOf(string tool) => tool switch
    {
        "can" => new SKRect(-52, -28, 20, 26),
        "wrench" => new SKRect(-32, -20, 14, 14),
        "book" => new SKRect(-34, -30, 22, 14),
        "ukulele" => new SKRect(-78, -54, 38, 34),
        _ => new SKRect(-110, -100, 20, 16),
    };

    /// <summary>The same around the hand of the skeleton.</summary>
    public static SKRect FrameInHand(string tool)
    {
        SKRect frame = FrameOf(tool);
        // Offset changes the rectangle in place. FrameOf makes a new one at each call, so nothing
        // else is moved.
        frame.Offset(SmallSkeleton.At(SmallBone.Held).X, SmallSkeleton.At(SmallBone.Held).Y);
        return frame;
    }

    public static void Draw(SKCanvas canvas, string tool)
    {
        var scene = new Scenery(canvas, Hour.Of("day"), tool);
        Action<Scenery> draw = tool switch
        {
            "can" => DrawCan,
            "wrench" => DrawWrench,
            "book" => DrawBook,
            "ukulele" => DrawUkulele,
            _ => DrawRod,
        };
        draw(scene);
    }

    private static void DrawCan(Scenery scene)
    {
        Tint mint = Tint.Of("#35c4b4");
        // The handle goes first, so that the can's body covers its lower end.
        scene.Pencil.Stroke(Shape.Oval(0, -8, 13, 13), mint.Shade, Line);
        scene.Pencil.Part(Shape.Polygon(new(-14, -2), new(14, -2), new(16, 22), new(-16, 22)), mint, Line);
        scene.Line(mint, 7, new(-14, 14), new(-28, 0), new(-40, -16));
        scene.Fill(Shape.Polygon(new(-46, -12), new(-34, -22), new(-38, -26), new(-49, -17)), mint.Light);
        scene.Fill(Motifs.NoteHead(new Vector2(0, 10), 6), Tint.White);
    }

    private static void DrawWrench(Scenery scene)
    {
        Tint steel = Tint.Of("#b8c4dc");
        scene.Line(steel.Shade, 8, new(6, 4), new(-20, -8));
        // The same line, thinner, on top of the darker one leaves a rim of 1.5 on either side. The
        // two ovals below do this for the wrench's head, with a rim of 3.
        scene.Line(steel, 5, new(6, 4), new(-20, -8));
        scene.Fill(Shape.Oval(-22, -9, 9, 8), steel.Shade);
        scene.Fill(Shape.Oval(-22, -9, 6, 5), steel);
        scene.Fill(Shape.Polygon(new(-34, -16), new(-22, -12), new(-24, -6), new(-34, -8)), Tint.Of("#b8c4dc").Shade);
    }

    private static void DrawBook(Scenery scene)
    {
        scene.Pencil.Part(Shape.Polygon(new(-6, -24), new(16, -20), new(18, 10), new(-6, 7)), Tint.Of("#ff6f94"), Line - 1);
        scene.Pencil.Part(Shape.Polygon(new(-6, -24), new(-28, -20), new(-30, 10), new(-6, 7)), Tint.Of("#ff8fae"), Line - 1);
        // The pages come after both covers, since they lie over the covers' upper edges.
        scene.Fill(Shape.Polygon(new(-6, -27), new(14, -23), new(-6, -22), new(-26, -23)), Tint.White);
        scene.Fill(Motifs.NoteHead(new Vector2(-17, -6), 5), Tint.White);
    }

    private static void DrawUkulele(Scenery scene)
    {
        Tint wood = Tint.Of("#e8a860"), dark = Tint.Of("#8a5648");
        scene.Line(dark, 9, new(-10, 4), new(-62, -34));
        scene.Fill(Shape.Polygon(new(-58, -40), new(-72, -50), new(-74, -38), new(-62, -28)), dark);
        // One outline runs round both ovals; drawn singly, they would have a line where they meet.
        // The body also covers the neck's lower end.
        scene.Pencil.Part(Shape.Union(Shape.Oval(14, 14, 23, 19), Shape.Oval(-9, 0, 17, 15)), wood, Line);
        scene.Fill(Shape.Oval(1, 6, 7, 6), Tint.Of("#5f3f4a"));
        // The strings come last, over body, hole and neck, 2 above and 2 below the middle.
        foreach (float side in (float[])[-2, 2]) scene.Line(Tint.White.Fade(0.85f), 1, new(20, 20 + side), new(-60, -33 + side));
    }

    private static void DrawRod(Scenery scene) =>
        scene.Pencil.Brush(Tint.Of("#7a4a52"), 8, Taper.End, new Vector2(8, 8), new Vector2(-56, -56), new Vector2(-104, -96));
}
