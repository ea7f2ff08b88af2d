namespace Velmo;

/// <summary>What all posters of stories have: a picture, a title, a lock, and a mark for news.</summary>
public abstract class StoryPoster : ListViewItem
{
    [Part] private readonly UITextureLoader imageLoader = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly SceneObject lockContent = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject newContent = null!;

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

    protected void Show(string assetBundleName, string? picture, string title, Func<bool> hasNews)
    {
        imageLoader.Load(assetBundleName, picture ?? "");
        titleText.Content = title;
        IsLock = false;
        IsNew = Safely.Ask(hasNews, false);
    }
}
