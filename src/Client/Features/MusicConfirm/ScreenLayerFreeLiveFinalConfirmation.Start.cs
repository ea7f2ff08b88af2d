/*
 * Saves the decks and takes a solo live from the request to the loading screen. The base calls
 * StartLive only after Save has answered true. The server's answer then passes through
 * OnStartAnswer to EnterLive, which builds the boot data and hands it to the base.
 */
namespace Velmo;

/// <summary>What is saved, and what the live is told.</summary>
public sealed partial class ScreenLayerFreeLiveFinalConfirmation
{
    protected override MenuScreenType MusicSelect => MenuScreenType.FreeLiveMusicSelect;

    protected override PlayMode PlayMode => PlayMode.SoloLive;

    private static int MainDeckId => UserDataManager.Instance.information?.userGamedata?.deck ?? 0;

    /// <summary>
    /// False ends the start before anything is saved or sent.
    /// </summary>
    protected override bool CheckDeck()
    {
        if (CurrentDeck.IsEnoughMemberDeck()) return true;
        Manager.Show1ButtonDialog<Common1ButtonDialog>("MSG_MEMBER_NOT_ENOUGH", "MSG_MEMBER_NOT_ENOUGH_CAUTION", "WORD_OK");
        return false;
    }

    /// <summary>
    /// Exactly one path goes on at once: without such decks onConfirm runs directly, otherwise the
    /// dialog gets both callbacks. When a live is starting, onCancel makes the decide button work
    /// again.
    /// </summary>
    protected override void ConfirmSaving(Action onConfirm, Action onCancel)
    {
        if (deckListData.ExistsDesabledSaveDeck()) DeckUtility.ShowNotSavedDeckDialog(onConfirm, onCancel);
        else onConfirm();
    }

    protected override void Save(bool isForLive, Action<bool> onAnswer) =>
        _ = new DeckSaving(deckListData, isForLive ? CurrentDeck.GetConvertedDeckId() : 0, onAnswer);

    /// <summary>
    /// The response is read only after SuccessComplete, since OnStartAnswer does not call the
    /// lambda otherwise.
    /// </summary>
    protected override void StartLive(int chartId) => APIExecutor.Instance.Execute(
        new PostUserLiveAPI(Song.MusicId, chartId, MainDeckId, VocalId), call => OnStartAnswer(call.CurrentState, () => EnterLive(call.Response!)));

    private void EnterLive(UserLive live)
    {
        FreeLiveBootData bootData = CreateBootData(formations[MainDeckId]);
        UserDataManager.Instance.FreeLiveBootData = bootData;
        if (OriginalDanceMember is not null) ApplicationLocalSettings.Change(settings => settings.IsOriginalMember = originalMemberButton.IsCheckOn);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_FREE_LIVE_START, DescribeChoice());
        EnterLive(bootData, live.userLiveId, live.skills, live.comboCutins);
    }

    /// <summary>
    /// The cast is handed over only if the song has one and the box is ticked.
    /// </summary>
    private FreeLiveBootData CreateBootData(int[] formation) => OriginalDanceMember is { } cast && originalMemberButton.IsCheckOn
        ? new FreeLiveBootData(Song.MusicId, $"{DataShip.DifficultyType}", VocalId, MainDeckId, formation, cast)
        : new FreeLiveBootData(Song.MusicId, $"{DataShip.DifficultyType}", VocalId, MainDeckId, formation);
}
