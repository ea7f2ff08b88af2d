using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Where the parts of a head lie. Its skull is an ellipsoid on which hair is placed by azimuth (0 in front, 90 to the viewer's right)
/// and elevation (0 at the brows), so that one hairdo serves every turn.
/// </summary>
/// <param name="turn">Degrees towards the viewer's right.</param>
/// <param name="tilt">Degrees, clockwise.</param>
/// <param name="wind">How far loose hair flies: 0 hangs straight, 1 streams to the viewer's right.</param>
/// <param name="gaze">Where the eyes look, −1 to 1; usually at the viewer.</param>
internal sealed class Head(float turn, float tilt, float wind = 0, Vector2? gaze = null)
{
    /// <summary>A head is drawn at this size on a body made for one of 100 units, which makes people a little taller and older.</summary>
    private const float Size = 0.93f;

    /// <summary>How much lower it sits then, so that the neck stays short.</summary>
    private const float Sink = 6.5f;

    private static readonly Vector2 Pivot = new(0, 42);

    public float Turn => turn;

    public float Tilt => tilt;

    public float Wind => wind;

    public Vector2 Gaze => gaze ?? Vector2.Zero;

    /// <summary>0 from the front, 1 at 30 degrees.</summary>
    public float Turned => Math.Min(1, MathF.Abs(turn) / 30);

    /// <summary>The side that the face looks to.</summary>
    public int Side => turn < 0 ? -1 : 1;

    public SKMatrix Matrix => SKMatrix.CreateTranslation(0, Sink).PreConcat(
        SKMatrix.CreateRotationDegrees(tilt, Pivot.X, Pivot.Y)).PreConcat(SKMatrix.CreateScale(Size, Size, Pivot.X, Pivot.Y));

    public Vector2 OnSkull(float azimuth, float elevation, float lift = 1)
    {
        (float sin, float cos) = MathF.SinCos(elevation * MathF.PI / 180);
        return new Vector2(41.5f * lift * cos * MathF.Sin((azimuth + turn) * MathF.PI / 180), -9 - 44 * lift * sin);
    }

    /// <summary>Whether a place of the skull lies on the viewer's side.</summary>
    public bool IsInFront(float azimuth) => MathF.Cos((azimuth + turn) * MathF.PI / 180) > 0;

    /// <summary>Long hair hangs straight down whatever the head does, and flies in the wind.</summary>
    public Vector2 Hang(Vector2 point)
    {
        float below = point.Y - 18;
        if (below <= 0) return point;
        float sway = MathF.Tan(tilt * MathF.PI / 180) * below;
        float flight = wind * below * MathF.Min(1, below / 70);
        return new Vector2(point.X + sway + flight, point.Y - MathF.Abs(flight) * 0.45f);
    }
}
