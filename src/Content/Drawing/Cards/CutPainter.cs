using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Cuts pictures out of cards.</summary>
internal static class CutPainter
{
    /// <summary>Hair and hats may reach this high over the eyes.</summary>
    private const float Tallest = 150;

    public static SKImage Draw(CardScene scene, Cut cut, bool isTrained, SKColor? ground = null) => Picture.Draw(cut.Width, cut.Height, canvas =>
    {
        scene = scene with { Actor = LetGo(scene.Actor) };
        if (cut != Cut.Whole) scene = scene with { Actor = KeepHandsInside(scene.Actor, cut) };
        // Without its seat somebody who sits would float.
        else if (scene.Setting.Seat is not null) scene = scene with { Actor = StandUp(scene.Actor) };
        if (ground is { } colour) canvas.Clear(colour);
        DrawGround(canvas, scene, cut, isTrained);
        SKMatrix matrix = Frame(scene.Actor, cut);
        canvas.SetMatrix(in matrix);
        Painter(canvas, scene).Draw();
    });

    /// <summary>The part of the scene that a cut shows. A face that fills the card leaves no room for more.</summary>
    public static SKRect ViewOf(CardScene scene, Cut cut)
    {
        Actor actor = scene.Actor;
        SKMatrix ofPerson = scene.Setting.Camera.OfPerson(actor.Face).PreConcat(actor.Matrix());
        SKPoint middle = ofPerson.PreConcat(Frame(actor, cut).Invert()).MapPoint(cut.Width / 2f, cut.Height / 2f);
        float tall = MathF.Min(cut.Height / Frame(actor, cut).ScaleY * actor.Scale, Scenery.Height), wide = tall * cut.Width / cut.Height;
        float left = Math.Clamp(middle.X - wide / 2, 0, Scenery.Width - wide), top = Math.Clamp(middle.Y - tall / 2, 0, Scenery.Height - tall);
        return SKRect.Create(left, top, wide, tall);
    }

    private static FigurePainter Painter(SKCanvas canvas, CardScene scene) =>
        scene.Actor.Painter(canvas, scene.Setting.Place.Light.X < scene.Actor.Face.X ? -1 : 1, scene.Setting.Hour.Glow);

    /// <summary>A rope would begin in the air.</summary>
    private static Actor LetGo(Actor actor)
    {
        return actor with { Pose = actor.Pose with { Left = Free(actor.Pose.Left), Right = Free(actor.Pose.Right) } };

        static ArmPose Free(ArmPose arm) => arm.Holds is "rope" or "line" ? ArmPose.Hanging : arm;
    }

    private static Actor StandUp(Actor actor)
    {
        Pose standing = Poses.Of("stand");
        return actor with { Pose = actor.Pose with { Trunk = 1, LeftLeg = standing.LeftLeg, RightLeg = standing.RightLeg } };
    }

    /// <summary>An arm that the frame would cut off hangs down instead.</summary>
    private static Actor KeepHandsInside(Actor actor, Cut cut)
    {
        Pose pose = actor.Pose;
        if (pose.Between is not null) return actor;
        FigureMarks marks = actor.Marks();
        SKMatrix frame = Frame(actor, cut);
        bool isLeftOut = IsOut(pose.Left, marks.LeftHand), isRightOut = IsOut(pose.Right, marks.RightHand);
        // Hands that hold one thing go together.
        if (Vector2.Distance(marks.LeftHand, marks.RightHand) < 45) isLeftOut = isRightOut = isLeftOut || isRightOut;
        return actor with
        {
            Pose = pose with { Left = isLeftOut ? ArmPose.Hanging : pose.Left, Right = isRightOut ? ArmPose.Hanging : pose.Right },
        };

        bool IsOut(ArmPose arm, Vector2 hand)
        {
            float room = frame.MapRadius(arm.Holds is null ? 24 : 34), x = frame.MapPoint(hand).X;
            return arm.Target is not null && (x < room || x > cut.Width - room);
        }
    }

    /// <summary>From the figure's units to the picture's pixels.</summary>
    public static SKMatrix Frame(Actor actor, Cut cut)
    {
        FigureMarks marks = actor.Marks();
        float tall = cut.Tall, eyes = cut.Eyes, top = TopOf(actor);

        // High hair, hats and lifted hands push the eyes down, then the frame grows.
        float needed = top + tall * 0.03f;
        if (cut != Cut.Whole && needed > tall * eyes) eyes = MathF.Min(needed / tall, eyes + 0.1f);
        tall = MathF.Max(tall, needed / eyes);
        if (cut == Cut.Whole)
        {
            tall = MathF.Max(tall, (marks.Joints.Bottom - marks.Eyes.Y + 46) / (1 - eyes));
            float aside = MathF.Max(marks.Joints.Right - marks.Head.X, marks.Head.X - marks.Joints.Left) + 40;
            tall = MathF.Max(tall, 2 * aside * cut.Height / cut.Width);
        }

        float low = marks.Eyes.Y + tall * (1 - eyes);
        // A frame never ends at a chin, a wrist or a knee.
        foreach (float joint in new[] { marks.Head.Y + 46, marks.LeftHand.Y, marks.RightHand.Y })
        {
            if (MathF.Abs(low - joint) >= 8 || cut == Cut.Whole) continue;
            low += 9;
            tall += 9;
        }

        float scale = cut.Height / tall;
        float middle = cut.Tall < 200 ? marks.Head.X + actor.Pose.HeadTurn * 0.12f : float.Lerp(marks.Head.X, marks.Waist.X, 0.5f);
        if (cut == Cut.Whole) middle = marks.Head.X;
        return SKMatrix.CreateTranslation(cut.Width / 2f, cut.Height)
            .PreConcat(SKMatrix.CreateScale(scale, scale))
            .PreConcat(SKMatrix.CreateTranslation(-middle, -low));
    }

    /// <summary>How far hair or hat stand over the eyes, seen on a small picture of the head.</summary>
    private static float TopOf(Actor actor)
    {
        const int Pixels = 60;
        FigureMarks marks = actor.Marks();
        using var small = new SKBitmap(new SKImageInfo(Pixels, Pixels, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(small))
        {
            canvas.Scale(Pixels / Tallest);
            canvas.Translate(Tallest / 2 - marks.Head.X, Tallest - marks.Eyes.Y);
            actor.Painter(canvas, 1, default).Draw();
        }
        ReadOnlySpan<byte> opacity = small.GetPixelSpan();
        for (int row = 0; row < Pixels; row++)
        {
            // Only what stands over the head itself counts, so lifted hands and flags do not.
            if (opacity.Slice(row * small.RowBytes + Pixels * 3 / 10, Pixels * 4 / 10).ContainsAnyInRange(
                (byte)128, (byte)255)) return Tallest * (Pixels - row) / Pixels;
        }
        return 60;
    }

    private static void DrawGround(SKCanvas canvas, CardScene scene, Cut cut, bool isTrained)
    {
        var pencil = new Pencil(canvas, 1);
        Tint colour = scene.Actor.Person.Colour;
        float width = cut.Width, height = cut.Height;
        switch (cut.Ground)
        {
            case CutGround.Colour when !isTrained:
                canvas.Clear(colour.Light.Mix(colour, 0.45f));
                pencil.Fill(Shape.Oval(width * 0.56f, height * 0.5f, width * 0.43f, width * 0.43f), Tint.White.Fade(0.34f));
                break;
            case CutGround.Colour:
                pencil.Fill(
                    Shape.Box(0, 0, width, height),
                    SKShader.CreateLinearGradient(
                        new SKPoint(0, 0), new SKPoint(0, height), [colour.Shade, colour, colour.Light], SKShaderTileMode.Clamp));
                for (int i = 0; i < 12; i++)
                {
                    Vector2 middle = new(width / 2, height * 0.55f), way = Motifs.Way(i * 30 + 8), next = Motifs.Way(i * 30 + 19);
                    pencil.Fill(Shape.Polygon(middle, middle + way * width, middle + next * width), Tint.White.Fade(0.16f));
                }
                break;
        }
    }
}
