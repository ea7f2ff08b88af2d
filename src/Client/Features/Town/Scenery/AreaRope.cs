namespace Velmo;

/// <summary>A rope from here to another place, hanging through in the middle.</summary>
public abstract class AreaRope : AreaPainter
{
    private const int Pieces = 40;

    private static readonly Color Hemp = Color.Parse("#5C578F");

    /// <summary>From its beginning.</summary>
    public Vector2 End { get; set; }

    public float Sag { get; set; } = 22;

    /// <param name="share">0 at its beginning, 1 at its end.</param>
    protected Vector2 On(float share) => End * share - new Vector2(0, Sag * 4 * share * (1 - share));

    protected void PaintRope(float width)
    {
        for (int i = 0; i < Pieces; i++) Line(On((float)i / Pieces), On((i + 1f) / Pieces), width, Hemp);
    }
}
