using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// Where the parts of a head lie. Its skull is an ellipsoid on which hair is placed by azimuth (0 in front, 90 to the viewer's right)
/// and elevation (0 at the brows), so that one hairdo serves every turn. The face lies before it and is flatter than a real one.
/// </summary>
/// <param name="turn">Degrees towards the viewer's right: up to 45 both eyes show, from 60 on the head is drawn from the side.</param>
/// <param name="tilt">Degrees, clockwise.</param>
/// <param name="wind">How far loose hair flies: 0 hangs straight, 1 streams to the viewer's right.</param>
/// <param name="gaze">Where the eyes look, −1 to 1; usually at the viewer.</param>
/// <param name="nod">Degrees by which it looks up; under 0 it looks down.</param>
/// <param name="grown">0 for a child, 1 for somebody grown up, whose head is smaller and sits on a longer neck.</param>
internal sealed class Head(float turn, float tilt, float wind = 0, Vector2? gaze = null, float nod = 0, float grown = 0.3f)
{
    private const float Radian = MathF.PI / 180;

    private static readonly Vector2 Pivot = new(0, 42);

    private readonly (float Sin, float Cos) nodded = MathF.SinCos(nod * Radian);

    public float Turn => turn;

    public float Tilt => tilt;

    public float Nod => nod;

    public float Wind => wind;

    public Vector2 Gaze => gaze ?? Vector2.Zero;

    /// <summary>0 from the front, 1 at 30 degrees.</summary>
    public float Turned => Math.Min(1, MathF.Abs(turn) / 30);

    /// <summary>Only one eye shows, and nose and lips stand out of the outline.</summary>
    public bool IsFromSide => MathF.Abs(turn) > 60;

    /// <summary>The side that the face looks to.</summary>
    public int Side => turn < 0 ? -1 : 1;

    /// <summary>A head is drawn a little smaller than the 100 units that a body is made for, and sits lower then, so that the neck stays short.</summary>
    public SKMatrix Matrix
    {
        get
        {
            float size = float.Lerp(0.96f, 0.86f, grown);
            // A lifted head leans back, and the throat does not grow.
            return SKMatrix.CreateTranslation(0, float.Lerp(7.5f, 3.5f, grown) + MathF.Max(0, nod) * 0.34f).PreConcat(
                SKMatrix.CreateRotationDegrees(tilt, Pivot.X, Pivot.Y)).PreConcat(SKMatrix.CreateScale(size, size, Pivot.X, Pivot.Y));
        }
    }

    public Vector2 OnSkull(float azimuth, float elevation, float lift = 1)
    {
        (float up, float level) = MathF.SinCos(elevation * Radian);
        (float aside, float ahead) = MathF.SinCos((azimuth + turn) * Radian);
        return new Vector2(41.5f * lift * level * aside, -9 - 44 * lift * (up * nodded.Cos + 0.7f * level * ahead * nodded.Sin));
    }

    /// <summary>The same for what sits high on the head: from the side one sees that it sits at the back.</summary>
    public Vector2 OnCrown(float azimuth, float elevation, float lift) =>
        OnSkull(IsFromSide && elevation > 50 ? 180 - azimuth * 0.5f : azimuth, elevation, lift);

    /// <summary>Where a place of the face lies that is seen from the front at x and y.</summary>
    /// <param name="depth">How far it stands out.</param>
    public Vector2 OnFace(float x, float y, float depth)
    {
        // The cheeks fall back, so a lifted face bends its lines into bows.
        depth *= 1 - x * x / 3600;
        (float sin, float cos) = MathF.SinCos(turn * Radian);
        return new Vector2(x * cos + depth * sin, 8 + (y - 8) * nodded.Cos - 2 * depth * nodded.Sin);
    }

    /// <summary>Whether a place of the skull lies on the viewer's side.</summary>
    public bool IsInFront(float azimuth) => MathF.Cos((azimuth + turn) * Radian) > 0;

    /// <summary>Long hair hangs straight down whatever the head does, and flies in the wind.</summary>
    public Vector2 Hang(Vector2 point)
    {
        float below = point.Y - 18;
        if (below <= 0) return point;
        float sway = MathF.Tan(tilt * Radian) * below;
        float flight = wind * below * MathF.Min(1, below / 70);
        return new Vector2(point.X + sway + flight, point.Y - MathF.Abs(flight) * 0.45f);
    }
}
