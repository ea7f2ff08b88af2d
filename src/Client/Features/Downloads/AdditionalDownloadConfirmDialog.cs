namespace Velmo;

/// <summary>Asks before something large is fetched, and tells how large it is.</summary>
public sealed class AdditionalDownloadConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly CustomText sizeConfirmText = null!;

    /// <summary>Before the download that is planned. What comes from this very machine needs no answer.</summary>
    public static void Ask(Action onYes, Action? onNo = null)
    {
        if (new Uri(EnvironmentConfig.AssetBundleUrlBase).IsLoopback)
        {
            onYes();
            return;
        }

        ScreenManager.Instance.Show2ButtonDialog<AdditionalDownloadConfirmDialog>(onYes, onNo, DisplayLayerType.Layer_Loading)
            ?.Setup(AssetBundleUtility.ToMegabytes(AssetBundleManager.Instance.TotalDownloadFileSize), "MSG_DOWNLOAD_CONFIRM_SIZE");
    }

    /// <param name="size">In megabytes.</param>
    /// <param name="messageKey">A text with a place for the size.</param>
    public void Setup(string size, string messageKey) => sizeConfirmText.SetWordingText(messageKey, $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>{size}MB</color>");
}
