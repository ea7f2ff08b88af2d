namespace Velmo.Content.Stories;

/// <summary>All episodes, from their pages.</summary>
internal static class StoryBook
{
    private static readonly Lazy<StoryEpisode[]> All = new(static () =>
    [
        .. from kind in Enum.GetValues<StoryKind>()
           let folder = $"stories/{kind}/"
           from page in EmbeddedText.NamesIn(folder)
           select new StoryEpisode(kind, page[folder.Length..^".txt".Length], EmbeddedText.Read(page)),
    ]);

    /// <summary>In the order of their kinds and names.</summary>
    public static IReadOnlyList<StoryEpisode> Episodes => All.Value;
}
