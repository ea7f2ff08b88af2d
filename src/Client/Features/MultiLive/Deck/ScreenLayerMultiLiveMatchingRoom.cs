/*
 * Shows the seats of a party while it gathers, and moves on to the choice of a song once the party
 * is fixed. OnBoot points the matching controller's callbacks at this screen; changes of members,
 * of their status and of the window all end in ShowParty, which draws the seats afresh from one
 * party info and then sets music and buttons. OnFixedParty closes the ways back and starts the
 * announcement, whose end hands over to MultiLiveWay. OnExited takes back what was hooked into the
 * screen manager, which other screens use as well.
 */
using System.Collections;
using Velmo.Multiplay;
using static Velmo.Multiplay.MultiLivePlayerProperty;

namespace Velmo;

/// <summary>The deck on which a party gathers. Whoever comes brings a string; with two the room's master can start, with five it starts by itself.</summary>
public sealed partial class ScreenLayerMultiLiveMatchingRoom : ScreenLayerMultiLiveBase
{
    private const string Deck = "deck_dusk";
    private const float FirstIn = 0.1f, BetweenSeats = 0.05f, BeforeNextScreen = 0.25f, AnnouncementTime = 1.2f, JoinTime = 0.8f;

    /// <summary>How high a seat is: its string hangs on the lower edge.</summary>
    private const float TakenSeat = 536, FreeSeat = 450;

    /// <summary>The share of a tall window's room that makes the cards higher.</summary>
    private const float Growing = 0.45f;

    /// <summary>
    /// ShowParty reads playerCells, stampRects, deckDanceFormationCells and strings with the same
    /// seat index, so they need the same order, and none of the others may be shorter than
    /// playerCells.
    /// </summary>
    [Part] private readonly MultiLiveMatchingRoomPlayerCell[] playerCells = null!;
    [Part] private readonly RectTransform[] stampRects = null!;
    [Part] private readonly RectTransform[] deckDanceFormationCells = null!;
    [Part] private readonly Line[] strings = null!;
    [Part] private readonly BandStrings band = null!;
    [Part] private readonly SceneObject announceDecidedMember = null!;
    /// <summary>
    /// Null again once the player has gone back; OnChangeScreenSize checks for that.
    /// </summary>
    private MultiLiveMatchingController? matchingController;
    private ScreenLayerStamp stampScreen = null!;
    /// <summary>
    /// Not null from the moment a fixed party is handled, which keeps OnFixedParty from running
    /// twice.
    /// </summary>
    private Routine? announcement;
    /// <summary>
    /// Where the mix stands right now. A new tween starts from here, so the music does not jump
    /// when somebody comes while the last one still runs.
    /// </summary>
    private float instruments;
    /// <summary>
    /// The growth that has already been applied. Grow moves the places only by the difference to
    /// it.
    /// </summary>
    private float extraHeight;

    private static string Me => $"{UserDataManager.Instance.RegistrationId}";

    private static bool IsMaster => MultiplayManager.Instance.IsMasterClient;

    /// <summary>Has the picture of the deck ready for whoever is about to board.</summary>
    public static void Prepare() => AssetManager.Instance.LoadAssetBundleAndDownload(
        AssetBundleNames.GetScenarioBackgroundName(Deck), Deck, doCache: true, showDLIndicator: false, null, AssetManager.QueuePriority.Last);

    protected override void OnBoot()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Deck), Deck);
        stampScreen = ScreenLayerStamp.Add(ScreenLayerStamp.StampSetMode.OnThePlayerCell, MultiLiveStamp.StampSize.SizeL, buttonX: 56);
        Manager.OnChangeScreenSize += OnChangeScreenSize;
        matchingController = MultiLiveMatchingController.Instance;
        // Must come before the assignments below, or it would wipe them too.
        matchingController.ClearCallbacks();
        matchingController.OnErrorDisconnected = MultiLiveWay.TellDisconnected;
        matchingController.OnDisconnect = static () => MultiLiveWay.TellDisconnected();
        matchingController.OnFixedParty = OnFixedParty;
        // The arguments are not needed: the whole party is read anew, so this takes the same path
        // as OnUpdateParty.
        matchingController.OnPlayerStatusChanged = (_, _) => ShowParty(matchingController.GetPartyInfo());
        matchingController.OnUpdateParty = ShowParty;
        Manager.OnBackUIScreenOverride = OnBackUIScreenOverride;
        // A status of Result means that the player comes back from a live. The callbacks are set
        // by now, so whatever this sets off reaches this screen.
        if (matchingController.GetPlayerStatus(Me) == Status.Result) matchingController.ContinueMatching();
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        MultiLiveMatchingController room = matchingController!;
        announceDecidedMember.SetActive(false);
        Header?.SetScreenSubName("WORD_FARMAT_MACHING", [MasterDataManager.Instance.GetMasterMultiLiveLobby(room.GetMasterMultiLobbyId())?.name ?? ""]);
        Header?.EnableMenu = false;
        Header?.EnableBackUIScreen = true;
        OutGameController.PlayBgm(OutGameBgmType.MultiLiveMatching);
        // IsInRoom has already opened the dialog when it answers false; there is no party to draw
        // then.
        if (!MultiLiveWay.IsInRoom()) return;
        SetupPrivateRoom();
        ShowParty(room.GetPartyInfo());

        // The party may have been complete before this screen could listen. After a live the room still tells for a moment of the last one.
        if (room.HasFlag(MultiLiveRoomProperty.FLAG_FIXED_PARTY) && !room.HasFlag(MultiLiveRoomProperty.FLAG_LIVE_START)) OnFixedParty();
    }

    protected override void OnScreenStart()
    {
        // The seats come one after the other: the one with i = 4 starts after 0.1 + 4 * 0.05 = 0.3
        // seconds.
        for (int i = 0; i < playerCells.Length; i++) playerCells[i].PlayScreenInTween(FirstIn + i * BetweenSeats);
    }

    protected override void OnExitStart()
    {
        // On the way to the choice of a song the menu stays off, and OnExited likewise leaves the
        // music as it is. Other ways out restore both.
        if (Manager.GetNextUIScreenType() != MenuScreenType.MultiLiveMusicSelect) Header?.EnableMenu = true;
        MultiLiveUtility.RemoveStampScreen();
    }

    protected override void OnExited()
    {
        Manager.OnBackUIScreenOverride = null;
        Manager.OnChangeScreenSize -= OnChangeScreenSize;
        StopRoutine(announcement);
        announcement = null;
        CloseConfirmation();
        Header?.EnableBackUIScreen = true;
        if (Manager.GetNextUIScreenType() != MenuScreenType.MultiLiveMusicSelect) OutGameController.PlayBgm(OutGameBgmType.Area);
    }

    /// <summary>Whoever goes back leaves the room.</summary>
    private void OnBackUIScreenOverride(bool isWaitExitAnimation)
    {
        // Cleared before BackUIScreen is called, so that this call cannot lead back into this
        // method.
        Manager.OnBackUIScreenOverride = null;
        Manager.BackUIScreen();
        if (MultiLiveMatchingController.ExistsInstance) MultiLiveMatchingController.Instance.Destroy();
        // The screen may still change its size while it goes out; with null here no party is drawn
        // any more.
        matchingController = null;
    }

    private void OnChangeScreenSize(ScreenSize size)
    {
        if (matchingController is not null) ShowParty(matchingController.GetPartyInfo());
    }

    /// <summary>Seats hang from their upper edge, and stay in the middle.</summary>
    private void Grow()
    {
        // With an ExtraHeight of 200 the seats grow by 90 and their places move up by 45. A second
        // call at the same size gives up = 0, so ShowParty can call this as often as it likes; a
        // smaller window gives a negative value and moves them back.
        float grown = Manager.ExtraHeight * Growing, up = (grown - extraHeight) / 2;
        extraHeight = grown;
        foreach (RectTransform place in deckDanceFormationCells.Concat(stampRects)) place.AnchoredPosition += new Vector2(0, up);
    }

    private void ShowParty(MultiLivePartyInfo party)
    {
        // First, because the cells and the seat sizes below use the extraHeight that it sets.
        Grow();
        MultiLivePartyMember[] members = party.Members ?? [];
        // A wrong count is only logged. The loop stops at the smaller one, and cells beyond it
        // keep what they showed.
        if (members.Length != playerCells.Length) LogUtility.LogError("プレイヤー情報の数が表示と合わない. データ数.{0} 表示数.{1}", members.Length, playerCells.Length);
        for (int i = 0; i < Math.Min(members.Length, playerCells.Length); i++)
        {
            bool isTaken = !string.IsNullOrEmpty(members[i].UserId);
            if (playerCells[i].Setup(members[i], ScreenLayerState == State.Playing, extraHeight)) band.Pluck();
            strings[i].Color = isTaken ? ColorUtility.GetMultiLivePlayerColor(i) : Color.White.WithAlpha(0.5f);
            strings[i].Thickness = isTaken ? 6 : 4;
            // Set from the constants and not added to the old size, so repeated calls do not pile
            // up. With 90 of extra height a taken seat is 626 high, a free one 540.
            deckDanceFormationCells[i].Size = deckDanceFormationCells[i].Size with { Y = (isTaken ? TakenSeat : FreeSeat) + extraHeight };
            if (isTaken) stampScreen.RegisterRect(i, stampRects[i]);
        }

        TuneUp(party.MemberCount);
        UpdateButtons();
    }

    /// <summary>The music has one instrument for each who is on deck.</summary>
    private void TuneUp(int players)
    {
        // The old tween has to end first, or two would write to instruments at once. The target is
        // one less than the players: 0 for one player or none, 4 for five.
        Motion.KillAll(band);
        Motion.To(() => instruments, joined => SoundManager.Instance.SetJoinedBGM(instruments = joined), Math.Max(0, players - 1), JoinTime).Named(band).On(this);
    }

    /// <summary>Whoever is on the way out may still hear of it.</summary>
    private void OnFixedParty()
    {
        // Both the callback and OnInitComponent can lead here for the same party; only the first
        // call counts. From then on a party that breaks up is told as a dissolution, and
        // OnDisconnect no longer opens a dialog of its own.
        if (announcement is not null || !SceneObject.ActiveInHierarchy) return;
        (matchingController!.OnDissolutionParty, matchingController.OnDisconnect) = (MultiLiveWay.TellDissolution, null);
        // The party is decided, so the ways back close until the next screen: the handler, the
        // button, the header and a confirmation that may be open.
        Manager.OnBackUIScreenOverride = null;
        decideCurrentMemberButton.Enabled = false;
        Header?.EnableBackUIScreen = false;
        CloseConfirmation();
        announcement = StartRoutine(AnnounceDecidedMember());
    }

    private IEnumerator AnnounceDecidedMember()
    {
        announceDecidedMember.SetActive(true);
        SoundManager.Instance.PlaySEOneShot("SE_MULTILIVE_MEMBER_DECIDE");
        band.Pluck();
        yield return Wait.Seconds(AnnouncementTime);
        // The seats leave in a row: the one with i = 4 starts after 0.2 seconds, shortly before
        // the wait of 0.25 seconds ends.
        for (int i = 0; i < playerCells.Length; i++) playerCells[i].PlayScreenOutTween(i * BetweenSeats);
        yield return Wait.Seconds(BeforeNextScreen);
        // GoOn waits until no other screen change is running, and does nothing if the room has
        // ended meanwhile.
        MultiLiveWay.GoOn(this, MenuScreenType.MultiLiveMusicSelect);
    }
}
