namespace Velmo;

/// <summary>
/// The gifts that wait for whoever comes home on a new day, and what has become of draws that are over. The first menu asks for them: the live top,
/// until home stands.
/// </summary>
public static class DailyGifts
{
    /// <summary>By the server's last word.</summary>
    public static bool AreWaiting => UserDataManager.LoginBonusStatus || HasLeftovers;

    /// <summary>Items of a draw that turn into something else by now.</summary>
    private static bool HasLeftovers => (UserDataManager.Instance.GetGachaCeilItems() ?? []).Any(static held =>
        held.quantity > 0 && MasterDataManager.Instance.GetMasterGachaCeilItem(held.gachaCeilItemId) is { } item && TimeUtility.IsPassedCurrentTime(item.convertStartAt));

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Takes them and shows them over a screen that is just coming in. Ends when the last one has gone, or when there is none to be had.</summary>
    public static async Task Receive(ScreenLayer home)
    {
        Manager.ShowLoadingScreen(home);
        try
        {
            UserHomeRefreshResponse? news = await Fetch();
            await Frames.Until(() => home.ScreenLayerState >= ScreenLayer.State.Playing);
            if (news?.userLoginBonuses is { Length: > 0 } bonuses) await Show(bonuses, () => Manager.ReleaseLoadingScreen(home));
            Manager.ReleaseLoadingScreen(home);
            if (news?.userConvertedGachaCeilItems is { Length: > 0 } leftovers) await Tell(leftovers);
        }
        finally
        {
            Manager.ReleaseLoadingScreen(home);
        }
    }

    /// <summary>None after a failure, of which the player has read.</summary>
    private static Task<UserHomeRefreshResponse?> Fetch()
    {
        List<string> wanted = [];
        if (HasLeftovers) wanted.Add(nameof(RefreshableType.convert_gacha_ceil_item));
        if (UserDataManager.LoginBonusStatus) wanted.Add(nameof(RefreshableType.login_bonus));
        var fetched = new TaskCompletionSource<UserHomeRefreshResponse?>();
        APIExecutor.Instance.Execute(
            new PutUserHomeRefreshAPI(new UserHomeRefreshRequest { refreshableTypes = [.. wanted] }),
            call => fetched.TrySetResult(call.CurrentState == APIState.SuccessComplete ? call.Response : null),
            errorDialogType: AfterErrorDetectionType.Ok, afterInterruptionType: AfterInterruptionType.Stay);
        return fetched.Task;
    }

    private static Task Tell(UserConvertedGachaCeilItem[] leftovers)
    {
        var told = new TaskCompletionSource();
        ChainDialogPlayer chain = Manager.CreateChainDialogPlayer();
        foreach (UserConvertedGachaCeilItem item in leftovers) chain.Chain1ButtonDialog<GachaItemConvertDialog>()?.Setup(item);
        chain.Play(null, told.SetResult);
        return told.Task;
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
