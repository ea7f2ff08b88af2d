/*
 * Fetches another player's profile while the screen boots, then shows it on the card. OnBoot
 * leaves the answer in response, and OnInitComponent reads it there: null leads back, and the card
 * is filled only when the screen is entered forward.
 */
namespace Velmo;

/// <summary>Shows another player, whose id is the boot argument. Without an answer of the server it leads back.</summary>
public sealed class ScreenLayerOtherProfile : ScreenLayer
{
    [Part] private readonly OtherProfile profile = null!;
    private GetUserProfileResponse? response;

    private static ScreenManager Manager => ScreenManager.Instance;

    protected override void OnBoot()
    {
        if (Manager.BootArgObject is not long userId)
        {
            ScreenBootDone(); // Coming back, the screen shows what it showed.
            return;
        }

        // Cleared before the id check and the call, so an invalid id or an interrupted call leaves
        // null and not the player shown before.
        response = null;
        if (userId < 1)
        {
            ScreenBootDone();
            return;
        }

        APIExecutor.Instance.Execute(new GetUserProfileAPI(userId), call =>
        {
            if (call.CurrentState != APIState.SuccessComplete) return;
            response = call.Response;
            ScreenBootDone();
        }, onInterruption: ScreenBootDone);
    }

    protected override void OnInitComponent()
    {
        if (SceneManager.Instance.CurrentScene == SceneManager.Scene.VirtualLiveLobby) ScreenLayerVirtualLiveLobbyCoverBackground.Cover();
        else Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        if (response is null) GoBack();
        else if (ScreenInsertDirection == InsertDirection.Forward) profile.Setup(response);
    }

    private static async void GoBack()
    {
        // The step back waits until the screen manager's UI layer is no longer working.
        await Frames.Until(static () => !Manager.IsUILayerWorking);
        Manager.BackUIScreen();
    }
}
