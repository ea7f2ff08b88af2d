namespace Velmo;

/// <summary>
/// The gifts that wait for whoever comes home on a new day. The first menu asks for them: the live top, until home stands.
/// </summary>
public static class DailyGifts
{
    /// <summary>By the server's last word.</summary>
    public static bool AreWaiting => UserDataManager.LoginBonusStatus;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Takes them and shows them over a screen that is just coming in. Ends when the last one has gone, or when there is none to be had.</summary>
    public static async Task Receive(ScreenLayer home)
    {
        Manager.ShowLoadingScreen(home);
        try
        {
            UserLoginBonus[] bonuses = await Fetch();
            await Frames.Until(() => home.ScreenLayerState >= ScreenLayer.State.Playing);
            if (bonuses.Length > 0) await Show(bonuses, () => Manager.ReleaseLoadingScreen(home));
        }
        finally
        {
            Manager.ReleaseLoadingScreen(home);
        }
    }

    /// <summary>None after a failure, of which the player has read.</summary>
    private static Task<UserLoginBonus[]> Fetch()
    {
        var request = new UserHomeRefreshRequest { refreshableTypes = [nameof(RefreshableType.login_bonus)] };
        var fetched = new TaskCompletionSource<UserLoginBonus[]>();
        APIExecutor.Instance.Execute(
            new PutUserHomeRefreshAPI(request), call => fetched.TrySetResult(call.CurrentState == APIState.SuccessComplete ? call.Response?.userLoginBonuses ?? [] : []),
            errorDialogType: AfterErrorDetectionType.Ok, afterInterruptionType: AfterInterruptionType.Stay);
        return fetched.Task;
    }

    private static Task Show(UserLoginBonus[] bonuses, Action onStart)
    {
        var shown = new TaskCompletionSource();
        Manager.AddScreen(MenuScreenType.LoginBonusPlayer);
        var player = Manager.GetLayerComponent<ScreenLayerLoginBonusPlayer>(MenuScreenType.LoginBonusPlayer)!;
        player.Setup([.. bonuses], Finish, onStart);
        player.Play();
        return shown.Task;

        void Finish()
        {
            var header = Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);
            header?.ShowScreen(true);
            header?.ShowCurrentHeaderType(false);
            shown.TrySetResult();
        }
    }
}
