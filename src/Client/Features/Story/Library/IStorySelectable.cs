namespace Velmo;

/// <summary>A story whose episodes can be chosen.</summary>
public interface IStorySelectable
{
    ScreenLayerStorySelect.StorySelectType StorySelectType { get; }

    /// <summary>None where the kind has no list.</summary>
    StorySelectCell.ViewData[]? CreateStoryList();

    /// <summary>What it is called.</summary>
    string Title { get; }

    string TitleImageBundleName { get; }

    string BackgroundImageBundleName { get; }

    Color ShadowColor { get; }

    void Unload();
}
