/*
 * Shows the plain one-button dialog, whose whole content goes into the show call, so no setup
 * follows.
 */
namespace Velmo;

/// <summary>A notice.</summary>
public sealed class Common1ButtonDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<Common1ButtonDialog>(
        "WORD_CONFIRM", "MSG_GALLERY_NOTICE", "WORD_OK", null, DialogSize.Small);
}
