using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>The form of a head, in hundredths of it from its middle, y downwards as on the drawn cards: two outlines, and cheeks between them.</summary>
internal sealed class HeadShape
{
    public const float Top = -53;

    private readonly Body body;
    private readonly float nose;
    private readonly Table front, profile;

    public HeadShape(Body body, FaceTraits face)
    {
        (this.body, nose) = (body, face.NoseSize);
        float jaw = float.Lerp(1, face.Jaw, 0.8f), chin = face.Chin * 0.8f;
        Bottom = 46.8f + chin;
        // Height, half width.
        front = new Table(
            [Top, 0.5f], [-51.5f, 12], [-47, 22], [-38, 32], [-25, 38.2f], [-10, 39.4f], [2, 38.6f], [14, 36.6f], [23, 33 * jaw], [31, 27 * jaw], [37.5f, 19.5f * jaw],
            [42.5f + chin * 0.7f, 11.5f * jaw], [45.5f + chin, 5], [Bottom, 0.4f]);
        // Height, front, widest place, back.
        profile = new Table(
            [Top, 0, -2, -4], [-47, 19, -2, -24], [-38, 29, -2, -36], [-25, 35.6f, -1, -42.5f], [-12, 37.6f, 0, -44], [0, 37.3f, 1, -42.5f], [9, 36.4f, 2, -39],
            [18, 36.8f, 4, -31], [26, 36.4f, 7, -20], [32, 35, 11, -9], [37.5f, 33.4f, 16, 4], [42.5f + chin * 0.7f, 31.4f, 21, 13], [45.5f + chin, 28.4f, 23.5f, 19],
            [Bottom, 25, 24, 23]);
    }

    /// <summary>Where the chin ends.</summary>
    public float Bottom { get; }

    /// <summary>From the head to the model.</summary>
    public Vector3 Place(Vector3 at) => body.Head + at * new Vector3(1, -1, 1) * Body.Unit;

    /// <summary>A place of the face as seen from the front, so far before the skin.</summary>
    public Vector3 OnFace(float x, float y, float lift) => Place(new Vector3(x, y, Depth(x, y) + lift));

    /// <summary>Half the width of the face at an angle around the head.</summary>
    public float Across(float y, float sin) => front.One(y) * Ease.Bulge(sin, 0.86f);

    public Vector3 Around(float y, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        float x = Across(y, sin);
        float[] side = profile.At(y);
        return Place(new Vector3(x, y, cos >= 0 ? Depth(x, y) : side[1] + (side[2] - side[1]) * Ease.Power(-cos, 0.95f)));
    }

    /// <summary>How far the face stands out at a place seen from the front.</summary>
    private float Depth(float x, float y)
    {
        y = Math.Clamp(y, Top + 0.1f, Bottom - 0.1f);
        float[] side = profile.At(y);
        float edge = Math.Clamp(MathF.Abs(x) / front.One(y), 0, 1);
        return side[1] + (side[0] - side[1]) * Ease.Power(1 - Ease.Power(edge, 2.55f), 0.5f) + Nose(x, y);
    }

    private float Nose(float x, float y)
    {
        float ridge = y < 24.5f ? Ease.Smooth(2, 24.5f, y) : 1 - Ease.Smooth(24.5f, 28, y), width = 2.2f + 2.4f * Ease.Smooth(8, 24, y);
        float lip = 0.7f * MathF.Exp(-x * x / 40 - (y - 33) * (y - 33) / 10);
        return 4.2f * nose * Ease.Power(ridge, 1.7f) * MathF.Exp(-x * x / (width * width)) + lip;
    }
}
