namespace Velmo;

/// <summary>A story whose voices have to be fetched.</summary>
public sealed class StoryReadConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<StoryReadConfirmDialog>("", "MSG_EPISODE_READ_CONFIRM", "", dialogSize: DialogSize.Manual)!.Setup(0, 8_400_000, null, null);
}
