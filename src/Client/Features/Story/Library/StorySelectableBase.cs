/*
 * Gives every kind of story the same members with plain defaults, so that a kind overrides only
 * what it has. A null list means that the kind offers none. The static helpers hold what the kinds
 * share: the colour of a unit and the disposal of the menu's pictures.
 */
namespace Velmo;

/// <summary>A story that has nothing to choose yet. Its kinds say what they have.</summary>
public abstract class StorySelectableBase : IStorySelectable
{
    public virtual ScreenLayerStorySelect.StorySelectType StorySelectType => ScreenLayerStorySelect.StorySelectType.UnitStory;

    public virtual string Title => "";

    public virtual string TitleImageBundleName => "";

    public virtual string BackgroundImageBundleName => "";

    public virtual Color ShadowColor => ColorOf(UnitType.vokari);

    public virtual StorySelectCell.ViewData[]? CreateStoryList() => null;

    public virtual StorySelectCell.ViewData[]? CreateStoryList(UnitEpisodeCategoryType episodeCategoryType) => null;

    public virtual void Unload()
    {
    }

    /// <summary>
    /// A unit without a colour gets that of vokari. The fallback is looked up on each call, even if
    /// the unit is found, so the table must always have an entry for vokari.
    /// </summary>
    protected static Color ColorOf(UnitType unit) =>
        ColorUtility.UNIT_SHADOW_COLORS.GetValueOrDefault(unit, ColorUtility.UNIT_SHADOW_COLORS[UnitType.vokari]);

    /// <summary>Closes what the menu shows of a story.</summary>
    protected static void Unload(string? assetbundleName)
    {
        AssetManager.Instance.Dispose(AssetBundleNames.GetStoryTitleImageName(assetbundleName), true);
        AssetManager.Instance.Dispose(AssetBundleNames.GetStoryBackgroundName(assetbundleName), true);
        AssetManager.Instance.Dispose(AssetBundleNames.GetStoryEpisodeImageName(assetbundleName), true);
    }
}
