/*
 * Shows the plain two-button dialog at medium size; as with the one-button notice, the show call
 * carries all its content.
 */
namespace Velmo;

/// <summary>A question with two answers.</summary>
public sealed class Common2ButtonDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<Common2ButtonDialog>(
        "WORD_CONFIRM", "MSG_GALLERY_QUESTION", "WORD_OK", "WORD_CANCEL", null, null, DialogSize.Medium);
}
