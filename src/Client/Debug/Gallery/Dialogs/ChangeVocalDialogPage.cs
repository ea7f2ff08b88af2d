namespace Velmo;

/// <summary>Who can sing the song that a new player sees first.</summary>
public sealed class ChangeVocalDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<ChangeVocalDialog>()?.Setup(1, 11);
}
