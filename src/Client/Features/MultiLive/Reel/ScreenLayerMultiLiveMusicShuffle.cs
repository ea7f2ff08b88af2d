/*
 * Shows the party's choices as they come in, then spins the reel to the member whose song was
 * drawn. progressState leads from Selecting through Shuffling to Fixed and decides which callbacks
 * still count. StartShuffle asks the controller for the draw, and the Shuffle routine spins the
 * list while FindDrawn polls the room for the result. ShowDrawn then presents the song, and the
 * confirmation screen follows. On that way the background and the preview are kept; on another way
 * out they are cleared and the area's music returns.
 */
using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>The reel that decides whose song the party plays. It spins as soon as everybody has chosen; light and record take the colour of whoever was drawn.</summary>
public sealed class ScreenLayerMultiLiveMusicShuffle : ScreenLayerMultiLiveBase
{
    private const float MusicFade = 0.25f, ShuffleSecMin = 2.4f, FlipTime = 0.14f, LongestDraw = 8, BeforeNextScreen = 1.25f, LeaveTime = 0.25f;

    [Part] private readonly CanvasGroup reel = null!;
    [Part] private readonly MultiLiveMusicShuffleListView listView = null!;
    [Part] private readonly MusicSelectJacket fixedMusic = null!;
    [Part] private readonly SceneObject emptySleeve = null!, selecting = null!;
    [Part] private readonly RectTransform[] stampRects = null!;
    private MultiLiveMatchingController matchingController = null!;
    private MultiLivePartyMember[] members = [];
    /// <summary>
    /// Set back to Selecting by OnInitComponent. It leaves Selecting in StartShuffle alone, which
    /// is why the reel starts once per showing.
    /// </summary>
    private ProgressState progressState;

    public enum ProgressState
    {
        /// <summary>Somebody has not chosen yet.</summary>
        Selecting = 0,
        Shuffling = 1,

        /// <summary>The reel stands on the song that is played.</summary>
        Fixed = 2,
    }

    private static ScreenLayerMusicSelectBackground? Light =>
        Manager.GetLayerComponent<ScreenLayerMusicSelectBackground>(MenuScreenType.MusicSelectBackground);

    /// <summary>The party goes on telling what it chooses when this screen has gone.</summary>
    private bool IsAwaitingChoices => this.IsAlive() && progressState == ProgressState.Selecting && ScreenLayerState >= State.InitComponent;

    /// <summary>
    /// Asked on exit: the confirmation goes on using background and preview, so both must survive
    /// this screen.
    /// </summary>
    private bool IsGoingForward => Manager.GetNextUIScreenType() == MenuScreenType.MultiLiveFinalConfirmation;

    protected override void OnBoot()
    {
        ScreenLayerStamp stamps = ScreenLayerStamp.Add(ScreenLayerStamp.StampSetMode.Random, MultiLiveStamp.StampSize.SizeM, buttonX: 56);
        foreach (RectTransform place in stampRects) stamps.RegisterRect(place);
        matchingController = MultiLiveMatchingController.Instance;
        // Has to come before the assignments: the shared controller may still carry handlers of an
        // earlier screen.
        matchingController.ClearCallbacks();
        matchingController.OnErrorDisconnected = MultiLiveWay.TellDisconnected;
        matchingController.OnDissolutionParty = MultiLiveWay.TellDissolution;
        matchingController.OnPlayerSelectMusic = (user, _) => ShowChoice(user);
        matchingController.OnFixedSelectMusicAll = StartShuffle;
        // The count is not put up here, so it is looked up at each update and may be gone by then.
        matchingController.OnUpdateCountDownTimer = static seconds => ScreenLayerMultiLiveCountDown.Current?.OnUpdateCountDownTimer(seconds);
        ScreenLayerMultiLiveCountDown.Current?.OnCountEnd = null;
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        progressState = ProgressState.Selecting;
        reel.Alpha = 1;
        Manager.AddScreen(MenuScreenType.MusicSelectBackground);
        fixedMusic.SceneObject.SetActive(false);
        emptySleeve.SetActive(true);
        selecting.SetActive(true);
        // Out of the room there is no party to list, and the screen stays in Selecting with an
        // empty sleeve.
        if (!MultiLiveWay.IsInRoom()) return;
        // Empty seats are left out, so an index in this list is not a seat: with A, nobody, B in
        // the seats, B has index 1. Colours therefore go by the member's own Index.
        members = [.. matchingController.GetPartyInfo().Members!.Where(static member => !string.IsNullOrEmpty(member.UserId))];
        // The choice is asked for when a cell is set up, so calling CreateViewItem again brings in
        // what was chosen since.
        listView.OnCreateCell = (cell, index) => ((MultiLiveMusicShuffleListCell)cell).Setup(members[index], matchingController.GetPlayerSelectedMusicId(members[index].UserId));
        listView.OnChangeCenterCell = OnChangeCenterCell;
        listView.CreateViewItem(members.Length, isSnap: false);
        listView.SetContentFirstIndex(0, snapSkip: true);

        // Everybody else may have been faster than this screen.
        if (matchingController.HasFlag(MultiLiveRoomProperty.FLAG_FIXED_MUSIC_ALL)) StartShuffle();
    }

    protected override void OnExitStart()
    {
        MultiLiveUtility.RemoveStampScreen();
        MultiLiveUtility.HideCountDown();
        if (IsGoingForward) return;
        Manager.RemoveScreen(MenuScreenType.MusicSelectBackground);
        Header?.EnableMenu = true;
    }

    protected override void OnExited()
    {
        fixedMusic.Release();
        if (IsGoingForward) return;
        MusicSelectBGMController.Instance.UnloadAll();
        OutGameController.PlayBgm(OutGameBgmType.Area);
    }

    private void ShowChoice(string userId)
    {
        if (!IsAwaitingChoices) return;
        // The rows are renewed before the faces turn, so that the turn is seen on rows that carry
        // the new choice.
        listView.CreateViewItem(members.Length, isSnap: false);
        ForRowsOf(userId, static row => row.ShowChoice());
        SoundManager.Instance.PlaySEOneShot("SE_MUSIC_SHUFFLE_SELECT");
    }

    /// <summary>The reel shows everybody more than once.</summary>
    private void ForRowsOf(string? userId, Action<MultiLiveMusicShuffleListCell> act) => listView.OnExcuteAllCell((cell, _) =>
    {
        if (cell is MultiLiveMusicShuffleListCell row && row.Member.UserId == userId) act(row);
    });

    /// <summary>Light and record follow the reel.</summary>
    private void OnChangeCenterCell(MultiLiveMusicShuffleListCell cell)
    {
        // Outside the spin a change of the middle row makes no sound and leaves the light as it
        // is.
        if (progressState != ProgressState.Shuffling) return;
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_MUSIC_SCROLL);
        Light?.ChangeColor(ColorUtility.GetMultiLivePlayerColor(cell.Member.Index));
    }

    /// <summary>
    /// Reached by callback or, if the flag was already set, from OnInitComponent. Changing
    /// progressState at once makes a second call end at the guard.
    /// </summary>
    private void StartShuffle()
    {
        if (!IsAwaitingChoices) return;
        progressState = ProgressState.Shuffling;
        selecting.SetActive(false);
        MultiLiveUtility.HideCountDown();
        // Detached before the timer stops, so that a last update has no receiver.
        matchingController.OnUpdateCountDownTimer = null;
        matchingController.StopCountDownTimer();
        // Gives no result here; FindDrawn reads it from the room info once it is there.
        matchingController.ExecuteShuffle();
        listView.CreateViewItem(members.Length, isSnap: false);
        StartRoutine(Shuffle());
    }

    private IEnumerator Shuffle()
    {
        SoundManager.Instance.StopBGM(MusicFade);
        yield return Wait.Seconds(MusicFade);
        SoundManager.Instance.PlaySEOneShot("SE_MUSIC_SHUFFLE");
        Routine flipping = StartRoutine(FlipJackets());
        double start = Time.Now;
        // A draw seen after 1 s still lets the reel turn for the full 2.4 s. Without one it goes
        // on until 8 s have passed since start, when isLate makes FindDrawn name entry 0. Time.Now
        // is read at each call, so the answer can change while the reel spins.
        yield return listView.Spin(ShuffleSecMin, () => FindDrawn(isLate: Time.Now - start > LongestDraw));

        // FlipJackets has no end of its own and would turn over the jacket that ShowDrawn puts up.
        StopRoutine(flipping);
        // With the room lost there is no song to show and no next screen to go to.
        if (!MultiplayManager.Instance.InRoom) yield break;
        progressState = ProgressState.Fixed;
        ShowDrawn();
        yield return Wait.Seconds(BeforeNextScreen);
        reel.FadeTo(0, LeaveTime); // The next screen has the same song elsewhere.
        yield return Wait.Seconds(LeaveTime);
        MultiLiveWay.GoOn(this, MenuScreenType.MultiLiveFinalConfirmation);
    }

    /// <summary>Where the reel is to stop. If the room's master has not drawn for too long, it stops anywhere, and what is drawn later is played.</summary>
    private int? FindDrawn(bool isLate)
    {
        // Any entry will do: it lets Spin come to its end, after which Shuffle sees that the room
        // is gone.
        if (!MultiplayManager.Instance.InRoom) return 0;
        MultiLiveRoomInfo room = matchingController.GetRoomInfo();
        if (room.MusicId <= 0) return isLate ? 0 : null;
        // If the chosen member is not in the list FindIndex gives -1, which Spin could not match
        // with a row; it becomes 0.
        return Math.Max(0, Array.FindIndex(members, member => member.UserId == room.ShuffleChosenUserId));
    }

    /// <summary>The songs that can be drawn take turns in the sleeve.</summary>
    private IEnumerator FlipJackets()
    {
        // The candidates are read anew at each turn, as the room may get them later. With three of
        // them, i = 4 shows number 4 % 3 = 1; with none the sleeve stays as it is.
        for (int i = 0; ; i++)
        {
            int[] candidates = matchingController.GetRoomInfo().ShuffleMusicIds ?? [];
            if (candidates.Length > 0 && MasterDataManager.Instance.GetMasterMusicAll(candidates[i % candidates.Length])?.music is { } song)
            {
                emptySleeve.SetActive(false);
                fixedMusic.Flip(song, Color.White);
            }

            yield return Wait.Seconds(FlipTime);
        }
    }

    private void ShowDrawn()
    {
        MultiLiveRoomInfo room = matchingController.GetRoomInfo();
        MasterMusicAll? song = MasterDataManager.Instance.GetMasterMusicAll(room.MusicId);
        Color color = ColorUtility.GetMultiLivePlayerColor(Array.Find(members, member => member.UserId == room.ShuffleChosenUserId).Index);
        SoundManager.Instance.PlaySEOneShot("SE_MUSIC_SHUFFLE_RESULT");
        Light?.ChangeColor(color);
        emptySleeve.SetActive(song?.music is null);
        // True when the reel stopped without a draw. The confirmation screen then takes up the
        // song through its OnFinishShuffle callback.
        if (song?.music is null) return;
        fixedMusic.Show(song.music, color);
        // Needed when the member left the choice open: the row's title was WORD_ENTRUST until now.
        ForRowsOf(room.ShuffleChosenUserId, row => row.ShowDrawn(song.music));
        if (MultiLiveSong.FindVocal(song) is { } vocal) MusicSelectBGMController.Instance.PlayPreview(vocal);
    }
}
