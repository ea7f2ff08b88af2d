/*
 * Shows three pieces of material 1, built in place rather than read from the player's data.
 */
namespace Velmo;

/// <summary>A thing and its name.</summary>
public sealed class CommonDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<CommonDetailDialog>()!.Setup(new UserResource(1, "material", 0, 3));
}
