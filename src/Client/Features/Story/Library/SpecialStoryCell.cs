namespace Velmo;

/// <summary>The poster of a story that belongs to no unit.</summary>
public sealed class SpecialStoryCell : ListViewItem
{
    [Part] private readonly UITextureLoader imageLoader = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly SceneObject lockContent = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject newObject = null!;

    public Action<SpecialStoryCell>? OnClickCell { get; set; }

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

    /// <inheritdoc cref="UnitStoryCell.IsNew"/>
    public bool IsNew { get => newObject.ActiveSelf; set => newObject.SetActive(value); }

    public void Setup(ViewData viewData)
    {
        Data = viewData;
        imageLoader.Load(viewData.AssetBundleName, viewData.Story.assetbundleName ?? "");
        titleText.Content = StoryUtility.GetTitle(viewData.Story);
        IsLock = false;
        IsNew = StoryUtility.FindNews(UserDataManager.Instance.GetSpecialEpisodeStatusMap())
            .Any(id => MasterDataManager.Instance.GetMasterSpecialStoryEpisode(id)?.specialStoryId == viewData.Story.id);
    }

    public void OnClick() => OnClickCell?.Invoke(this);

    public sealed record ViewData(MasterSpecialStory Story)
    {
        public string AssetBundleName { get; } = AssetBundleNames.GetStoryChapterImageName(Story.assetbundleName);
    }
}
