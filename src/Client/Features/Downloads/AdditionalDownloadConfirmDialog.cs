namespace Velmo;

/// <summary>Asks before something large is fetched, and tells how large it is.</summary>
public sealed class AdditionalDownloadConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly CustomText sizeConfirmText = null!;

    /// <param name="size">In megabytes.</param>
    /// <param name="messageKey">A text with a place for the size.</param>
    public void Setup(string size, string messageKey) => sizeConfirmText.SetWordingText(messageKey, $"<color=#ff55AA>{size}MB</color>");
}
