using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Reveals;

/// <summary>A close-up: a band of the scene across hands, smile or eyes.</summary>
/// <param name="Tall">Its height in the scenery's units.</param>
internal readonly record struct Look(Vector2 At, float Tall)
{
    public const int Width = 2400, Height = 440;

    private Vector2 Size => new(Tall * Width / Height, Tall);

    /// <summary>What it is about lies in its middle.</summary>
    public SKRect View => SKRect.Create(At.X - (Size.X / 2), At.Y - (Size.Y / 2), Size.X, Size.Y);

    /// <summary>The nearest part of the place that leaves no edge empty.</summary>
    public SKRect Ground
    {
        get
        {
            Vector2 size = Size * Math.Min(1, Scenery.Width / Size.X), corner = Vector2.Clamp(At - (size / 2), default, new Vector2(Scenery.Width, Scenery.Height) - size);
            return SKRect.Create(corner.X, corner.Y, size.X, size.Y);
        }
    }

    /// <summary>From far to near: what the hands do, the smile, the eyes.</summary>
    public static Look[] Of(CardScene scene)
    {
        Actor person = scene.Actor;
        FigureMarks marks = person.Marks();
        SKMatrix matrix = scene.Setting.Camera.OfPerson(person.Face).PreConcat(person.Matrix());
        Vector2 down = Vector2.Transform(Vector2.UnitY, Matrix3x2.CreateRotation(float.DegreesToRadians(person.Pose.HeadTilt)));
        return [Band(HandsOf(marks, matrix), 58), Band(marks.Eyes + (down * 21), 33), Band(marks.Eyes + (down * 2), 44)];

        Look Band(Vector2 at, float tall) => new(matrix.MapPoint(at), tall * person.Scale);
    }

    /// <summary>Both when they are close together, else the one that is seen best. Somebody whose hands lie outside shows the collar.</summary>
    private static Vector2 HandsOf(FigureMarks marks, SKMatrix matrix)
    {
        Vector2[] places = Vector2.Distance(marks.LeftGrip, marks.RightGrip) < 90
            ? [(marks.LeftGrip + marks.RightGrip) / 2, marks.LeftGrip, marks.RightGrip]
            : marks.LeftGrip.Y < marks.RightGrip.Y ? [marks.LeftGrip, marks.RightGrip] : [marks.RightGrip, marks.LeftGrip];
        Vector2 collar = marks.Head + new Vector2(0, 78);
        return places.Cast<Vector2?>().FirstOrDefault(place => IsSeen(matrix.MapPoint(place!.Value))) ?? collar;
    }

    private static bool IsSeen(Vector2 place) => place is { X: > 60 and < Scenery.Width - 60, Y: > 40 and < Scenery.Height - 50 };
}
