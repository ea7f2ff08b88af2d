using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Where a drawn figure has what pictures are framed by, in the figure's own units.</summary>
/// <param name="Joints">A box around head, hands and feet.</param>
/// <param name="Scale">A head's height in the space of the marks; 100 in the figure's own.</param>
internal sealed record FigureMarks(
    Vector2 Head, Vector2 Eyes, Vector2 LeftHand, Vector2 RightHand, Vector2 LeftGrip, Vector2 RightGrip, Vector2 Waist, Vector2 Seat, Vector2 Feet,
    SKRect Joints, float Scale = 100)
{
    public FigureMarks In(SKMatrix matrix)
    {
        return new FigureMarks(
            P(Head), P(Eyes), P(LeftHand), P(RightHand), P(LeftGrip), P(RightGrip), P(Waist), P(Seat), P(Feet), matrix.MapRect(Joints),
            Scale * matrix.MapRadius(1));

        Vector2 P(Vector2 point) => matrix.MapPoint(point);
    }
}
