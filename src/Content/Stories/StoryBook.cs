namespace Velmo.Content.Stories;

/// <summary>All episodes, from their pages.</summary>
internal static class StoryBook
{
    private static readonly Lazy<StoryEpisode[]> All = new(static () =>
    [
        .. from kind in Enum.GetValues<StoryKind>()
           from page in EmbeddedText.Pages($"stories/{kind}/")
           select new StoryEpisode(kind, page.Name, page.Text),
    ]);

    /// <summary>In the order of their kinds and names.</summary>
    public static IReadOnlyList<StoryEpisode> Episodes => All.Value;
}
