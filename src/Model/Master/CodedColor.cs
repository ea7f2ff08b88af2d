namespace Velmo;

/// <summary>A colour with the code that it was read from, since hundreds of penlights ask for theirs in every frame.</summary>
internal sealed class CodedColor
{
    private readonly string? code;
    private readonly Color color;

    private CodedColor(string? code)
    {
        this.code = code;
        color = ColorUtility.Create(code);
    }

    /// <summary>The colour of a code. It is parsed, and a bad one logged, only when the code has changed.</summary>
    public static Color Read(ref CodedColor? last, string? code)
    {
        CodedColor? known = last;
        if (known is null || known.code != code) last = known = new CodedColor(code);
        return known.color;
    }
}
