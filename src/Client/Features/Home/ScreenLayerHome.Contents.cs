namespace Velmo;

/// <content>What waits for whoever comes home: gifts of the day, what is left of old draws, what has opened. One after the other.</content>
public sealed partial class ScreenLayerHome
{
    private UserLoginBonus[] receiveLoginBonuses = [];
    private UserConvertedGachaCeilItem[] ceilItems = [];

    /// <summary>The gate before each step. Whatever becomes of a step, it leaves the gate open.</summary>
    private bool isShowContentsWaiting;
    private int visits;

    /// <summary>Since the last song.</summary>
    private bool hasToldOfRelease;

    /// <summary>Home stands, nothing covers it, and nobody in the town tells a story.</summary>
    private bool IsCalm => isStarted && !isShowContentsWaiting && !Manager.HasDialog() && !Manager.IsActiveScreen(MenuScreenType.Scenario);

    /// <summary>Coming from the title, gifts wait until the loading screen has gone.</summary>
    private static bool IsFirstScreen => OutGameController.BootData.IsCameFromTitle;

    /// <summary>Items of a draw that turn into something else by now.</summary>
    private static bool HasLeftovers => (UserDataManager.Instance.GetGachaCeilItems() ?? []).Any(static held =>
        held.quantity > 0 && MasterDataManager.Instance.GetMasterGachaCeilItem(held.gachaCeilItemId) is { } item && TimeUtility.IsPassedCurrentTime(item.convertStartAt));

    /// <summary>By the server's last word.</summary>
    private static IEnumerable<string> FindDue()
    {
        if (HasLeftovers) yield return nameof(RefreshableType.convert_gacha_ceil_item);
        if (UserDataManager.LoginBonusStatus) yield return nameof(RefreshableType.login_bonus);
    }

    /// <summary>Asks the server only when something is due.</summary>
    private void CheckExistHomeRefresh()
    {
        if (FindDue().ToArray() is { Length: > 0 } due)
        {
            isShowContentsWaiting = true;
            if (IsFirstScreen) Manager.ShowLoadingScreen(this);
            APIExecutor.Instance.Execute(
                new PutUserHomeRefreshAPI(new UserHomeRefreshRequest { refreshableTypes = due }), OnFinishRefresh,
                errorDialogType: AfterErrorDetectionType.Ok, afterInterruptionType: AfterInterruptionType.Stay);
        }

        if (!TutorialManager.IsTutorial) ShowHomeContents().Forget(); // Whoever is led sees them at the end.
    }

    /// <summary>After a failure, of which the player reads, the rest comes all the same.</summary>
    private void OnFinishRefresh(APICore<UserHomeRefreshRequest, UserHomeRefreshResponse> call)
    {
        if (call.CurrentState == APIState.SuccessComplete)
        {
            receiveLoginBonuses = call.Response?.userLoginBonuses ?? [];
            ceilItems = call.Response?.userConvertedGachaCeilItems ?? [];
        }

        if (receiveLoginBonuses.Length == 0) Manager.ReleaseLoadingScreen(this);
        isShowContentsWaiting = false;
    }

    /// <summary>Whoever leaves on the way meets the rest at the next visit.</summary>
    private async Task ShowHomeContents()
    {
        int visit = ++visits;
        foreach (Func<Task> step in (Func<Task>[])[ShowLoginBonus, ShowCeilItems, ShowReleases])
        {
            await Frames.Until(() => IsCalm || visit != visits || !this.IsAlive());
            if (visit != visits || !this.IsAlive()) return;
            await PassGate(step);
        }

        layerArea?.AreaController.PlayAreaMusic();
        TellOfConcerts();
    }

    private async Task PassGate(Func<Task> step)
    {
        isShowContentsWaiting = true;
        try
        {
            await step();
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            LogUtility.LogException(error);
        }
        finally
        {
            isShowContentsWaiting = false;
        }
    }

    private Task ShowLoginBonus()
    {
        if (receiveLoginBonuses.Length == 0) return Task.CompletedTask;
        areaInfo.SceneObject.SetActive(false);
        Manager.AddScreen(MenuScreenType.LoginBonusPlayer);
        var player = Manager.GetLayerComponent<ScreenLayerLoginBonusPlayer>(MenuScreenType.LoginBonusPlayer)!;
        return WhenCalledBack(done =>
        {
            player.Setup([.. receiveLoginBonuses], OnFinish, () => Manager.ReleaseLoadingScreen(this));
            receiveLoginBonuses = [];
            if (IsFirstScreen) OutGameController.OnStartedOutGameEvent = player.Play;
            else player.Play();

            void OnFinish()
            {
                var header = Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);
                header?.ShowScreen(true);
                header?.ShowPlayerInfo(false);
                ShowAreaName();
                layerArea?.AreaController.PlayAreaMusic();
                done();
            }
        });
    }

    private Task ShowCeilItems()
    {
        ChainDialogPlayer chain = Manager.CreateChainDialogPlayer();
        foreach (UserConvertedGachaCeilItem item in ceilItems) chain.Chain1ButtonDialog<GachaItemConvertDialog>()?.Setup(item);
        ceilItems = [];
        return WhenCalledBack(done => chain.Play(null, done));
    }

    /// <summary>Of what has opened, one thing between two songs: there is time to try it.</summary>
    private async Task ShowReleases()
    {
        if (hasToldOfRelease) return;
        await Frames.Until(() => (layerArea?.IsReady != false && !ScreenLayerInsertNoti.IsTelling) || !isStarted || !this.IsAlive()); // Not before an empty square.
        MasterTopic? topic = (UserDataManager.Instance.GetUnreadTopics() ?? []).FirstOrDefault(static it => it is not null && FacilityOf(it) is not null);
        if (topic is null || !isStarted || Manager.Show2ButtonDialog<FacilityReleaseDialog>() is not { } dialog) return;
        hasToldOfRelease = true;
        dialog.Setup(FacilityOf(topic)!.Value);
        UIUtility.ExecuteTopicAPI(topic);
        await WhenCalledBack(done => dialog.OnClose += done);
    }

    private static FacilityReleaseDialog.FacilityType? FacilityOf(MasterTopic topic) => topic.topicType switch
    {
        MasterTopic.TOPICTYPE_CHALLENGE_LIVE => FacilityReleaseDialog.FacilityType.ChallengeLive,
        MasterTopic.TOPICTYPE_FACILITY_CARD_SKILL => FacilityReleaseDialog.FacilityType.SkillUp,
        MasterTopic.TOPICTYPE_ATTRIBUTE_AREA_ITEM_SHOP => FacilityReleaseDialog.FacilityType.AttributeAreaShop,
        _ => null,
    };
}
