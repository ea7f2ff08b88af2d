/*
 * Writes a number into one text, with leading zeros in a second colour where that colour can be
 * seen. The colour setters keep a ready colour code, which UpdateNumber puts into the tags. A new
 * colour, width or separator setting therefore shows only from the next UpdateNumber on.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>A number as a text. The zeros that fill it up to its width have a colour of their own, or are not there.</summary>
public sealed class CustomTextNumberView : NumberViewBase
{
    [Part] private readonly CustomText numberText = null!;
    private string colorCode = "";
    private string surplusCode = "";

    public Color Color
    {
        get;
        set
        {
            field = value;
            colorCode = ColorUtility.ToColorCode(value.ToVector4());
        }
    }

    public Color SurplusColor
    {
        get;
        set
        {
            field = value;
            surplusCode = ColorUtility.ToColorCode(value.ToVector4());
        }
    }

    /// <summary>The width in digits.</summary>
    public int Digit { get; set; }

    /// <summary>On: 1,182,450.</summary>
    public bool HasSeparators { get; set; }

    public CustomTextNumberView() => (Color, SurplusColor) = (Color.White, Color.White.WithAlpha(0));

    public override void Setup() => UpdateNumber(0);

    public override void UpdateNumber(int number)
    {
        // Fourteen characters hold the longest int, -2,147,483,648 with separators. The tagged
        // text needs 32 characters for the tags and at most 25 for zeros and digits, which leaves
        // 23 for the two colour codes.
        Span<char> text = stackalloc char[80], digits = stackalloc char[14];
        number.TryFormat(digits, out int count, HasSeparators ? "N0" : "", CultureInfo.InvariantCulture);
        digits = digits[..count];
        if (SurplusColor.A <= 0)
        {
            numberText.SetContent(digits);
            return;
        }

        // A number as wide as Digit or wider gets no zeros, as the lower limit is 0. With Digit 6
        // and no separators, 450 gets three: 000450.
        Span<char> zeros = stackalloc char[Math.Clamp(Digit - count, 0, 11)];
        zeros.Fill('0');
        text.TryWrite($"<color={surplusCode}>{zeros}</color><color={colorCode}>{digits}</color>", out int length);
        numberText.SetContent(text[..length]);
    }
}
