namespace Velmo;

/// <summary>A question to a new player.</summary>
public sealed class TutorialDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<TutorialDialog>("WORD_HELP", "MSG_GALLERY_QUESTION", "WORD_OK", "WORD_CANCEL");
}
