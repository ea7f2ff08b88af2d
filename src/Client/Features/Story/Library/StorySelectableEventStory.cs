namespace Velmo;

/// <summary>Memories of events. There are none yet, only the rows for them.</summary>
public sealed class StorySelectableEventStory : StorySelectableBase
{
    private const int Rows = 10;

    /// <summary>Behind them there is always the same place.</summary>
    public override string BackgroundImageBundleName => "vokari_01";

    public override StorySelectCell.ViewData[] CreateStoryList() =>
        [.. Enumerable.Range(0, Rows).Select(_ => new StorySelectCell.ViewData { StorySelectType = StorySelectType })];
}
