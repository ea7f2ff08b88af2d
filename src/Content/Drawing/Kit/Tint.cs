/*
 * Holds a colour as OKLab lightness L, A from green to red and B from blue to yellow, and derives
 * related colours by arithmetic on these. Codes and SKColor come in through Of; the implicit
 * conversion leads back to an opaque SKColor, so a Tint can go straight into drawing calls.
 * Derived tints keep IsSkin, so a chain such as Shade.Shade stays on one branch.
 */
using System.Globalization;
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>A colour in OKLab that knows its shade, its light and the line that bounds it, so that no shade turns grey and no line black.</summary>
internal readonly record struct Tint(float L, float A, float B, bool IsSkin = false)
{
    public static readonly Tint White = Of("#fffdfd");
    public static readonly Tint Ink = Of("#444466");

    /// <summary>
    /// Light colours keep more of their lightness: off skin the factor runs from 0.83 at L 0 to
    /// 0.885 at L 1, so 0.8 becomes about 0.69. The constants added to A and B tint even a pure
    /// grey.
    /// </summary>
    public Tint Shade => IsSkin
        ? this with { L = L * (0.835f + 0.06f * L * L), A = A + 0.03f * L * L, B = 0.97f * B }
        : this with { L = L * (0.83f + 0.055f * L * L), A = 0.96f * A + 0.011f, B = 0.94f * B - 0.019f };

    public Tint Light => this with { L = MathF.Min(0.985f, 0.58f * L + 0.45f), A = 0.85f * A, B = 0.9f * B + 0.008f };

    /// <summary>
    /// Off skin L runs from 0.25 for black to 0.46 for white, so a very dark colour gets a line
    /// lighter than itself.
    /// </summary>
    public Tint Line => IsSkin
        ? this with { L = 0.17f + 0.36f * L * L, A = 0.8f * A + 0.045f, B = 0.7f * B + 0.012f }
        : this with { L = 0.25f + 0.21f * L * L, A = 0.55f * A + 0.024f, B = 0.55f * B - 0.022f };

    public static Tint Of(string code)
    {
        // Skips the first character and reads the rest as one number, so all six digits are
        // needed.
        int rgb = int.Parse(code.AsSpan(1), NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        return Of(new SKColor((byte)(rgb >> 16), (byte)(rgb >> 8), (byte)rgb));
    }

    public static Tint Of(SKColor color)
    {
        float r = Linear(color.Red), g = Linear(color.Green), b = Linear(color.Blue);
        float l = MathF.Cbrt(0.4122214708f * r + 0.5363325363f * g + 0.0514459929f * b);
        float m = MathF.Cbrt(0.2119034982f * r + 0.6806995451f * g + 0.1073969566f * b);
        float s = MathF.Cbrt(0.0883024619f * r + 0.2817188376f * g + 0.6299787005f * b);
        return new Tint(
            0.2104542553f * l + 0.7936177850f * m - 0.0040720468f * s,
            1.9779984951f * l - 2.4285922050f * m + 0.4505937099f * s,
            0.0259040371f * l + 0.7827717662f * m - 0.8086757660f * s);

        static float Linear(byte channel)
        {
            float c = channel / 255f;
            return c <= 0.04045f ? c / 12.92f : MathF.Pow((c + 0.055f) / 1.055f, 2.4f);
        }
    }

    /// <summary>
    /// IsSkin comes from this colour, not from the other; share isn't clamped.
    /// </summary>
    public Tint Mix(Tint other, float share) =>
        this with { L = float.Lerp(L, other.L, share), A = float.Lerp(A, other.A, share), B = float.Lerp(B, other.B, share) };

    public SKColor Fade(float opacity) => ((SKColor)this).WithAlpha((byte)Math.Clamp(opacity * 255, 0, 255));

    /// <summary>What multiplies this colour into its shade.</summary>
    public SKColor ShadeFactor()
    {
        SKColor here = this, shade = Shade;
        return new SKColor(Part(shade.Red, here.Red), Part(shade.Green, here.Green), Part(shade.Blue, here.Blue));

        // Shade 200 of 250 gives 204, and 250 * 204 / 255 is 200 again. A channel at 0 stays 0
        // under any factor, so 255 only avoids the division; the cap serves channels that the
        // shade raises.
        static byte Part(byte shaded, byte full) => full == 0 ? (byte)255 : (byte)Math.Min(255, shaded * 255 / full);
    }

    public static implicit operator SKColor(Tint tint)
    {
        (float a, float b) = (tint.A, tint.B);
        // Outside sRGB, A and B shrink alike, which keeps lightness and hue. After 60 rounds about
        // 1% of them is left, and the loop ends even if the lightness itself is out of range.
        for (int i = 0; ; i++)
        {
            (float red, float green, float blue) = ToLinear(tint.L, a, b);
            if (i == 60 || (InRange(red) && InRange(green) && InRange(blue))) return new SKColor(Byte(red), Byte(green), Byte(blue));
            a *= 0.93f;
            b *= 0.93f;
        }

        static bool InRange(float c) => c is >= -0.001f and <= 1.001f;

        static byte Byte(float c)
        {
            c = Math.Clamp(c, 0, 1);
            return (byte)MathF.Round(255 * (c <= 0.0031308f ? 12.92f * c : 1.055f * MathF.Pow(c, 1 / 2.4f) - 0.055f));
        }
    }

    private static (float Red, float Green, float Blue) ToLinear(float lightness, float a, float b)
    {
        // Inverts the matrices and cube roots of Of(SKColor), so the two must change together.
        float l = lightness + 0.3963377774f * a + 0.2158037573f * b;
        float m = lightness - 0.1055613458f * a - 0.0638541728f * b;
        float s = lightness - 0.0894841775f * a - 1.2914855480f * b;
        (l, m, s) = (l * l * l, m * m * m, s * s * s);
        return (
            4.0767416621f * l - 3.3077115913f * m + 0.2309699292f * s,
            -1.2684380046f * l + 2.6097574011f * m - 0.3413193965f * s,
            -0.0041960863f * l - 0.7034186147f * m + 1.7076147010f * s);
    }
}
