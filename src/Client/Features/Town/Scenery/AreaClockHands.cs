namespace Velmo;

/// <summary>The hands of a tower's clock. They show the town's own time.</summary>
public sealed class AreaClockHands : AreaPainter
{
    private static readonly Color Iron = Color.Parse("#5C4D8C");

    public float Radius { get; set; }

    protected override void Paint()
    {
        PaintHand(Hour.Now / 12, 0.56f, 0.17f);
        PaintHand(Hour.Now % 1, 0.84f, 0.11f);
    }

    private void PaintHand(float turns, float length, float width)
    {
        (float sin, float cos) = MathF.SinCos(turns * MathF.Tau);
        Line(Vector2.Zero, new Vector2(sin, cos) * length * Radius, width * Radius, Iron);
    }
}
