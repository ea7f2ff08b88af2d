using System.Globalization;

namespace Velmo.UI;

/// <summary>The names of ten sprites: "text_{0}_44wh" stands for text_0_44wh to text_9_44wh. Written so in a template.</summary>
public sealed class DigitNames(string format)
{
    private readonly string[] names = [.. Enumerable.Range(0, 10).Select(digit => string.Format(CultureInfo.InvariantCulture, format, digit))];

    public string this[int digit] => names[digit];

    public static DigitNames Parse(string format) => new(format);
}
