/*
 * Shows the dialog for song 4, wrapped as a music resource with a quantity of one.
 */
namespace Velmo;

/// <summary>A song that was won.</summary>
public sealed class GetMusicDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<GetMusicDialog>()!.Setup(new UserResource(4, UserResource.RESOURCE_TYPE_MUSIC, 0, 1));
}
