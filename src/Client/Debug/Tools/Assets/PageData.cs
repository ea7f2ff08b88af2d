namespace Velmo;

/// <summary>A page of the asset viewer.</summary>
/// <param name="IsSimpleThumbnail">Cells show no pictures: for some that take long to load.</param>
/// <param name="ThumbnailName">The picture that all cells show of their bundles; none shows the first.</param>
/// <param name="AssetBundlePaths">Bundles, or words in their names; of cards a name with a place for the card's own.</param>
public sealed record PageData(
    string Title, PageData.PageType Type, IReadOnlyList<string> AssetBundlePaths, bool IsSimpleThumbnail = false, string ThumbnailName = "")
{
    private const string NoPicture = "none";

    public enum PageType
    {
        /// <summary>Characters, and behind each of them their cards.</summary>
        Card = 0,

        /// <summary>A picture of each bundle.</summary>
        Image = 1,

        /// <summary>All pictures of each bundle, small.</summary>
        Thumbnail = 2,

        /// <summary>The same, as large as those of an <see cref="Image"/> page.</summary>
        UniqueThumbnail = 3,

        Sound = 4,
    }

    /// <summary>The picture that stands for an entry. Empty: whatever comes first in its bundle.</summary>
    public string FileOf(AssetEntry entry) => ThumbnailName.Length > 0 ? ThumbnailName : entry.File;

    /// <exception cref="FormatException">Names the line that makes no sense.</exception>
    public static PageData[] ReadAll(string text) =>
    [
        .. from line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
        where line[0] != '#'
        select Read(line),
    ];

    private static PageData Read(string line)
    {
        string[] parts = line.Split('|', StringSplitOptions.TrimEntries);
        if (parts.Length is not (3 or 4) || !Enum.TryParse(parts[1], out PageType type)) throw new FormatException($"\"{line}\" is no page: write title | kind | bundles | picture");
        string picture = parts.ElementAtOrDefault(3) ?? "";
        bool isSimple = picture == NoPicture;
        return new PageData(parts[0].Replace(',', '\n'), type, parts[2].Split(' ', StringSplitOptions.RemoveEmptyEntries), isSimple, isSimple ? "" : picture);
    }
}
