using System.Globalization;

namespace Velmo.Engine;

/// <summary>Red, green, blue and opacity, each 0 to 1; shaders may take more. No conversion happens on the way to the screen.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    public static Color Lerp(Color from, Color to, float t) => From(Vector4.Lerp(from.ToVector4(), to.ToVector4(), Math.Clamp(t, 0, 1)));

    public static Color From(Vector4 value) => new(value.X, value.Y, value.Z, value.W);

    /// <summary>Tables and records keep colours as plain values; they can be shown as they are.</summary>
    public static implicit operator Color(Vector4 value) => From(value);

    /// <summary>For colours that stand in code.</summary>
    /// <exception cref="FormatException">It is no "#RGB", "#RRGGBB" or "#RRGGBBAA".</exception>
    public static Color Parse(string text) => TryParse(text, out Color color) ? color : throw new FormatException($"\"{text}\" is no colour");

    /// <summary>Reads "#rgb", "#rrggbb" or "#rrggbbaa", the sign in front included.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        if (text.Length is not (4 or 7 or 9) || text[0] != '#') return false;
        if (!uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint bits)) return false;
        color = text.Length switch
        {
            4 => new Color(((bits >> 8) & 15) / 15f, ((bits >> 4) & 15) / 15f, (bits & 15) / 15f),
            7 => FromBytes((bits << 8) | 255),
            _ => FromBytes(bits),
        };
        return true;
    }

    public Vector4 ToVector4() => new(R, G, B, A);

    public Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => From(a.ToVector4() * b.ToVector4());

    private static Color FromBytes(uint rgba) =>
        new((rgba >> 24) / 255f, ((rgba >> 16) & 255) / 255f, ((rgba >> 8) & 255) / 255f, (rgba & 255) / 255f);
}
