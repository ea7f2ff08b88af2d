namespace Velmo;

/// <summary>The poster of a unit's story.</summary>
public sealed class UnitStoryCell : Component
{
    [Part] private readonly UITextureLoader normalImageLoader = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly SceneObject lockContent = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject newContent = null!;
    [Part] private readonly UnitInformationSetter unitInfo = null!;

    public Action<UnitStoryCell>? OnClickCell { get; set; }

    public ViewData Data { get; private set; } = null!;

    public bool IsLock
    {
        get => lockContent.ActiveSelf;
        set
        {
            lockContent.SetActive(value);
            button.Enabled = !value;
        }
    }

    /// <summary>Something in it can be read for the first time.</summary>
    public bool IsNew { get => newContent.ActiveSelf; set => newContent.SetActive(value); }

    public void Setup(ViewData viewData)
    {
        Data = viewData;
        normalImageLoader.Load(viewData.AssetBundleName, viewData.Chapter.assetbundleName ?? "");
        titleText.Content = viewData.Chapter.title ?? "";
        unitInfo.SetupCurrentStatus(viewData.Story.UnitType, UnitLogoLoader.Size.S);
        IsLock = false;
        IsNew = Safely.Ask(() => HasNews(viewData.Chapter), false);
    }

    public void OnClick() => OnClickCell?.Invoke(this);

    private static bool HasNews(MasterUnitStoryChapter chapter) => StoryUtility.FindNews(UserDataManager.Instance.GetUnitEpisodeStatusMap())
        .Select(static id => MasterDataManager.Instance.GetMasterUnitStoryEpisode(id))
        .Any(episode => episode?.unit == chapter.unit && episode?.chapterNo == chapter.chapterNo);

    public sealed record ViewData(MasterUnitStory Story, MasterUnitStoryChapter Chapter)
    {
        public string AssetBundleName { get; } = AssetBundleNames.GetStoryChapterImageName($"chapter{Chapter.chapterNo}");
    }
}
