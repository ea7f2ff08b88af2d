namespace Velmo;

/// <summary>Three answers, one of two lines.</summary>
public sealed class AnswerChoiceDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<AnswerChoiceDialog>()!.Setup(["Number ninety", "I have no idea what it was about", "Ask the cat"], null);
}
