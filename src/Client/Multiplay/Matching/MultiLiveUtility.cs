using System.Collections;

namespace Velmo.Multiplay;

/// <summary>What the screens of a shared live have in common: how it ends early, and where one goes then.</summary>
public static class MultiLiveUtility
{
    private static ScreenManager Screens => ScreenManager.Instance;

    /// <summary>What the party's scores are ranked by.</summary>
    public static string GetLiveType() =>
        MultiLiveMatchingController.ExistsInstance && MultiLiveMatchingController.Instance.GetRoomAccessType() == MultiLiveRoomProperty.Access.Private
            ? MasterPlayLevelScore.LIVE_TYPE_MULTI_PRIVATE : MasterPlayLevelScore.LIVE_TYPE_MULTI_OPEN;

    /// <summary>The version of the song that this player hears.</summary>
    public static string GetCurrentMusicBundleName(MasterMusicAll masterMusicAll) => new MusicViewDataBase(
        masterMusicAll, UserMusicResult.MUSIC_PLAY_TYPE_MULTI, GetLiveType(), MusicSettingDataList.LoadFromStorage(),
        ApplicationLocalSettings.LoadFromStorage().DefaultMusicType).MasterMusicVocal?.assetbundleName ?? "";

    /// <summary>Tells why the line has ended. Nothing of the party stays before it.</summary>
    public static Common1ButtonDialog? ShowErrorDisconnectedDialog(Action? onOK, string messgeKey) => ShowEnd("WORD_DISCONNECT", messgeKey, onOK);

    /// <summary>Somebody has gone, and so all go.</summary>
    public static void ShowDissolutionPartyDialog(Action? onOK)
    {
        if (MultiLiveMatchingController.ExistsInstance) MultiLiveMatchingController.Instance.Exit();
        ShowEnd("WORD_DISSOLUSION", "MSG_MULTI_DISSOLUSION", onOK);
    }

    /// <summary>Time is over, or the party: whatever the player was just reading goes.</summary>
    public static void CloseDialogs()
    {
        foreach (DialogBase dialog in Screens.SceneObject.GetComponentsInChildren<DialogBase>().ToArray()) dialog.Close();
    }

    public static void HideCountDown() => Remove(MenuScreenType.MultiLiveCountDown);

    public static void RemoveStampScreen() => Remove(MenuScreenType.Stamp);

    public static void HideLoadScreen()
    {
        if (Screens.IsActiveScreen(MenuScreenType.MultiLiveLoading))
            Screens.GetLayerComponent<ScreenLayerLiveLoadingBase>(MenuScreenType.MultiLiveLoading)?.ReturnScreen(null);
    }

    /// <summary>Back to where rooms are chosen, as if the player had just come from home. It waits for a way that is under way already.</summary>
    public static void TransitionMultiRoomSelect() => Screens.StartRoutine(GoToRoomSelect());

    /// <inheritdoc cref="MultiLiveFormation.Create"/>
    public static MultiLiveFormationData[] CreateFormationDatas(MultiLiveMatchingController matchingController) =>
        MultiLiveFormation.Create(matchingController.GetPartyInfo(), MasterDataManager.Instance.GetMasterMusicAll(matchingController.GetRoomInfo().MusicId));

    private static IEnumerator GoToRoomSelect()
    {
        while (Screens.IsUILayerWorking) yield return null;
        if (Screens.GetCurrentUIScreenType() == MenuScreenType.MultiRoomSelect) yield break;
        Screens.ClearScreenStack();
        Screens.PushScreenStack(MenuScreenType.Home);
        Screens.PushScreenStack(MenuScreenType.LiveTop);
        Screens.ChangeUIScreen(MenuScreenType.MultiRoomSelect, isWaitExitAnimation: true, isForward: false, nextScreenAnimationIsForward: false);
    }

    private static Common1ButtonDialog? ShowEnd(string titleKey, string messageKey, Action? onOK)
    {
        HideCountDown();
        RemoveStampScreen();
        CloseDialogs();
        return Screens.Show1ButtonDialog<Common1ButtonDialog>(
            titleKey,
            messageKey,
            "WORD_OK",
            () =>
            {
                HideLoadScreen();
                onOK?.Invoke();
            },
            DialogSize.Small,
            DisplayLayerType.Layer_Overlay);
    }

    private static void Remove(MenuScreenType screen)
    {
        if (Screens.IsActiveScreen(screen)) Screens.RemoveScreen(screen);
    }
}
