namespace Velmo;

/// <summary>Asks before the first large download, and whether the additional voices shall come along.</summary>
public sealed class DownloadConfirmDialog : Common2ButtonDialog
{
    public const string WORD_TOGGLE_1 = "WORD_TOGGLE_1";
    public const string WORD_TOGGLE_2 = "WORD_TOGGLE_2";

    [Part] private readonly CustomIndexToggleGroup toggleGroup = null!;
    [Part] private readonly CustomText fullSizeText = null!;
    [Part] private readonly CustomText normalSizeText = null!;

    public enum DownloadSizeType
    {
        FULL = 0,
        NORMAL = 1,
    }

    public DownloadSizeType Selected => (DownloadSizeType)toggleGroup.SelectedIndex;

    /// <summary>Fills both choices with their sizes and selects the full one, which stays planned.</summary>
    public void Setup()
    {
        Show(normalSizeText, WORD_TOGGLE_2, "StartApp");
        Show(fullSizeText, WORD_TOGGLE_1, "StartApp", "AdditionalVoice");
        toggleGroup.InitializeSelectIndex((int)DownloadSizeType.FULL);
        toggleGroup.OnSelectedIndexChanged += _ => OnSelectDLType();
    }

    public void OnSelectDLType() => SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_DECIDE1);

    /// <summary>Keeps the choice. The dialog stays open: whoever asked closes it.</summary>
    public override void OnClickOK()
    {
        ApplicationLocalSettings.Change(settings => settings.IsAdditionalVoice = Selected == DownloadSizeType.FULL);
        OkCallback?.Invoke();
    }

    private static void Show(CustomText text, string wordingKey, params string[] categories)
    {
        AssetBundleManager manager = AssetBundleManager.Instance;
        long size = manager.InitCategoryDownloadInfo(categories) > 0 ? manager.TotalDownloadFileSize : 0;
        text.UseWordingKey = false;
        text.Content = $"{WordingManager.Get(wordingKey)}<color={ColorUtility.FONT_COLOR_CODE_PINK}>({AssetBundleUtility.ToMegabytes(size)}MB)</color>";
    }
}
