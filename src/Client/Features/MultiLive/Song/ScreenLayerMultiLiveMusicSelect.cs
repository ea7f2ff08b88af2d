/*
 * Lets a party member choose a song or leave the choice to the others. Booting wires the callbacks
 * of the shared matching controller, initialising shows the countdown and the members, and the end
 * of the start animation sets the clock going. A chosen song, the entrust button and the end of
 * the countdown meet in TransitionMusicShuffle, which lets only the first of them through, sends
 * its id and goes on to the shuffle.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Everybody of a party brings a song, or lets the others choose. A reel will decide whose is played.</summary>
public sealed class ScreenLayerMultiLiveMusicSelect : ScreenLayerMusicSelectBase
{
    /// <summary>
    /// The cells take -1 as no choice, so the 0 of an entrusted choice still counts there as having
    /// chosen.
    /// </summary>
    private const int AnySong = 0, MillisecondsBeforeTap = 700;

    [Part] private readonly MusicSelectJacket jacket = null!;
    [Part] private readonly CustomButton entrustButton = null!;
    [Part] private readonly CanvasGroup screenCanvasGroup = null!;
    [Part] private readonly MultiLiveMusicSelectPlayerCell[] playerCells = null!;
    private MultiLiveMatchingController matchingController = null!;
    private ScreenLayerMultiLiveCountDown? countDown;
    private bool isDecided;

    protected override string PlayType => UserMusicResult.MUSIC_PLAY_TYPE_MULTI;

    protected override string LiveType => MultiLiveUtility.GetLiveType();

    protected override MenuScreenType NextUIForward => MenuScreenType.MultiLiveMusicShuffle;

    protected override bool ChoosesDifficulty => false;

    protected override bool HasTimeToShop => false;

    public void OnClickEntrust() => TransitionMusicShuffle(AnySong);

    protected override void Decide(MusicViewDataBase song) => TransitionMusicShuffle(song.MusicId);

    protected override void ClickDifficulty(MusicDifficulty difficulty)
    {
    }

    protected override void OnBoot()
    {
        matchingController = MultiLiveMatchingController.Instance;
        // Comes before the assignments below, which it would otherwise wipe.
        matchingController.ClearCallbacks();
        matchingController.OnErrorDisconnected = MultiLiveWay.TellDisconnected;
        matchingController.OnDissolutionParty = MultiLiveWay.TellDissolution;
        matchingController.OnPlayerSelectMusic = (_, _) => ShowParty();
        matchingController.OnUpdateParty = _ => ShowParty();
        base.OnBoot();
    }

    protected override void OnInitComponent()
    {
        isDecided = screenCanvasGroup.Interactable = false;
        entrustButton.Enabled = true;
        // Outside a room countDown stays null, hence the conditional call when the start animation
        // ends.
        if (MultiLiveWay.IsInRoom()) ShowCountDown();
        ShowParty();
        base.OnInitComponent();
    }

    private void ShowCountDown()
    {
        // Time running out counts as entrusting; after an earlier choice, isDecided makes this
        // call do nothing.
        countDown = ScreenLayerMultiLiveCountDown.Add(MultiLiveMultiplayConst.MUSIC_SELECT_COUNT_DOWN_SEC, () => TransitionMusicShuffle(AnySong));
        matchingController.OnUpdateCountDownTimer = countDown.OnUpdateCountDownTimer;
        matchingController.OnFixedSelectMusicAll = matchingController.StopCountDownTimer;
    }

    protected override void OnFinishStartAnimation()
    {
        matchingController.StartCountDownTimer(MultiLiveMultiplayConst.MUSIC_SELECT_COUNT_DOWN_SEC);
        // The controller's ticks drive the number. This moves the gauge during the first second,
        // before a tick has come.
        countDown?.StartCountdown();
        TakeTaps().Forget();
    }

    /// <summary>The page comes by itself: a tap that was meant for the one before chooses nothing.</summary>
    private async Task TakeTaps()
    {
        await Frames.Delay(MillisecondsBeforeTap, unscaled: true);
        // The wait can outlast the choice or the screen: a lock set by a decision must stay, and a
        // destroyed group must not be touched.
        if (!isDecided && screenCanvasGroup.IsAlive()) screenCanvasGroup.Interactable = true;
    }

    protected override void UpdateSelectedDataDisplay()
    {
        base.UpdateSelectedDataDisplay();
        jacket.Show(SelectMusicCellData?.MasterMusic, DifficultyColors.Of(MusicDifficulty.none).Plain);
    }

    protected override void OnExitStart()
    {
        base.OnExitStart();
        if (!IsGoingForward) ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)?.EnableMenu = true;
    }

    protected override void OnExited()
    {
        base.OnExited();
        if (!IsGoingForward) jacket.Release();
    }

    private void ShowParty()
    {
        MultiLivePartyMember[] members = matchingController.GetPartyInfo().Members!;
        // Cell and member share an index, so the party needs at least as many entries as there are
        // cells. A free seat is an entry without a user id, which its cell hides.
        for (int i = 0; i < playerCells.Length; i++) playerCells[i].Setup(members[i], matchingController.GetPlayerSelectedMusicId(members[i].UserId));
    }

    /// <summary>Once: with a choice, without one, or as the time is over.</summary>
    private void TransitionMusicShuffle(int musicId)
    {
        if (isDecided) return;
        isDecided = true;
        screenCanvasGroup.Interactable = entrustButton.Enabled = false;
        matchingController.SelectMusic(musicId, ReleasedMusicIds);
        MultiLiveWay.GoOn(this, NextUIForward);
    }
}
