/*
 * Copies id and password as two labelled lines to the clipboard, then shows the same pair again in
 * a dialog that confirms it.
 */
namespace Velmo;

/// <summary>A password was set. Both can be copied.</summary>
public sealed class InheritIPassSettingResultDialog : InheritIPassDialog
{
    public void OnClickCopy()
    {
        Device.Clipboard = $"{WordingManager.Get("WORD_INHERIT_ID")} : {InheritId}\n{WordingManager.Get("WORD_PASSWORD")} : {Password}";
        ScreenManager.Instance.Show1ButtonDialog<InheritIPassClipBoardDialog>()?.Setup(InheritId, Password);
    }
}
