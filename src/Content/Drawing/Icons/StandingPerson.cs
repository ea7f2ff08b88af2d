using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws people from hat to knees, as they stand beside each other where one of them is chosen.</summary>
internal static class StandingPerson
{
    public const int Width = 760, Height = 980;

    /// <summary>Pixels for one unit of the figure.</summary>
    private const float Scale = 2.6f;

    /// <summary>Where the eyes of somebody of middle height lie, and how much higher those of somebody one centimetre taller.</summary>
    private const float Eyes = 400, MiddleHeight = 165, Taller = 2.2f;

    /// <summary>Hands further out than this, in units of the figure, would cover a neighbour.</summary>
    private const float Reach = 95;

    /// <summary>The legs fade out.</summary>
    private const float FadeFrom = 740, FadeTo = 950;

    /// <param name="costume">Of a unit that the person visits, or none for everyday clothes.</param>
    public static SKImage Draw(Traits person, UnitType costume = UnitType.none) => Picture.Draw(Width, Height, canvas =>
    {
        Outfit outfit = costume == UnitType.none
            ? person.Outfits["day"]
            : TraitsReader.Costume(costume.ToString(), person.Colour, person.OwnPieces);
        var actor = new Actor(person, Poses.Of(person.Stance), Mood.Of(person.Mood), outfit) { Face = default, Scale = 1 };
        actor = actor with { Pose = WithoutFarHands(actor.Pose, actor.Marks()) };
        FigureMarks marks = actor.Marks();
        canvas.Save();
        canvas.Translate(Width / 2f, Eyes + (MiddleHeight - person.Height) * Taller);
        canvas.Scale(Scale);
        canvas.Translate(-float.Lerp(marks.Head.X, marks.Waist.X, 0.5f), -marks.Eyes.Y);
        actor.Painter(canvas, 1, Tint.White).Draw();
        canvas.Restore();

        using SKShader fade = SKShader.CreateLinearGradient(
            new SKPoint(0, FadeFrom), new SKPoint(0, FadeTo), [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, BlendMode = SKBlendMode.DstIn };
        canvas.DrawPaint(paint);
    });

    private static Pose WithoutFarHands(Pose pose, FigureMarks marks)
    {
        return pose with { Left = Near(pose.Left, marks.LeftHand), Right = Near(pose.Right, marks.RightHand) };

        ArmPose Near(ArmPose arm, Vector2 hand) => arm.Target is not null && MathF.Abs(hand.X - marks.Head.X) > Reach ? ArmPose.Hanging : arm;
    }
}
