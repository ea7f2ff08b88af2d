/*
 * Supplies what the shared confirmation flow needs for a free live: where to go back to, the play
 * mode, how decks are saved and how the live is requested. After a successful request, EnterLive
 * picks the boot data for a tutorial, for the song's own dancers or for the deck alone, and the
 * base opens the loading screen.
 */
namespace Velmo;

/// <summary>The last check before a free live: the song, the deck that plays it, and all that can still be changed.</summary>
public sealed class ScreenLayerFreeLiveFinalConfirmation : ScreenLayerDeckConfirmationBase
{
    protected override MenuScreenType MusicSelect => MenuScreenType.FreeLiveMusicSelect;

    protected override PlayMode PlayMode => TutorialManager.IsTutorial ? PlayMode.TutorialLive : PlayMode.SoloLive;

    private static int MainDeckId => UserDataManager.Instance.information?.userGamedata?.deck ?? 0;

    protected override void ConfirmSaving(Action onConfirm, Action onCancel)
    {
        if (DeckListData.ExistsDesabledSaveDeck()) DeckUtility.ShowNotSavedDeckDialog(onConfirm, onCancel);
        else onConfirm();
    }

    /// <summary>
    /// The shown deck's id goes along only when a live follows; on the way back it is 0.
    /// </summary>
    protected override void Save(bool isForLive, Action<bool> onAnswer) =>
        _ = new DeckSaving(DeckListData, isForLive ? CurrentDeck.GetConvertedDeckId() : 0, onAnswer);

    protected override void StartLive(int chartId) => APIExecutor.Instance.Execute(
        new PostUserLiveAPI(Song.MusicId, chartId, MainDeckId, VocalId), call => OnStartAnswer(call.CurrentState, () => EnterLive(call.Response!)));

    private void EnterLive(UserLive live)
    {
        (string difficulty, int[] formation) = ($"{DataShip.DifficultyType}", FormationOf(MainDeckId));
        // The tutorial is tested first, so a ticked box for the song's own dancers has no effect
        // there.
        FreeLiveBootData bootData = TutorialManager.IsTutorial ? new TutorialLiveBootData(Song.MusicId, difficulty, VocalId, MainDeckId, formation)
            : ChosenCast is { } cast ? new FreeLiveBootData(Song.MusicId, difficulty, VocalId, MainDeckId, formation, cast)
            : new FreeLiveBootData(Song.MusicId, difficulty, VocalId, MainDeckId, formation);
        UserDataManager.Instance.FreeLiveBootData = bootData;
        KeepCastChoice();
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_FREE_LIVE_START, DescribeChoice());
        // The base completes this same object with the live's id, skills and cut-ins before
        // loading starts.
        EnterLive(bootData, live.userLiveId, live.skills, live.comboCutins);
    }
}
