namespace Velmo;

/// <summary>The speed of notes, and a note that shows it.</summary>
public sealed class LiveNoteSpeedDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<LiveNoteSpeedDialog>()!.Setup();
}
