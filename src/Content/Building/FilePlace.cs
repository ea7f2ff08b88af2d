namespace Velmo.Content;

/// <summary>Where a made file belongs.</summary>
internal readonly record struct FilePlace(string Bundle, string File)
{
    /// <summary>In place of a bundle's name: the file comes with the program.</summary>
    public const string Shipped = "";

    private const char Sign = ':';

    public static FilePlace Parse(string text)
    {
        int sign = text.IndexOf(Sign);
        return new FilePlace(text[..sign], text[(sign + 1)..]);
    }

    public override string ToString() => $"{Bundle}{Sign}{File}";
}
