/*
 * Breaks the connection at different points of a visit and checks what the user sees, where they
 * end up and what a friend in the same room notices. The constructor puts a relay between the game
 * and the server. BreakLine cuts it, and setting IsDown to false lets the line come back. Ann is a
 * second client whose Heard list records what reaches the others. She is invited once one's own
 * avatar stands, and tests clear her list when only later events matter.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Client.Tests;

/// <summary>The line breaks while somebody is on the square, and a friend watches.</summary>
[Trait(SharedTests.Lasts, "long")]
public sealed class SquareLineTests : ServedTest
{
    /// <summary>
    /// Set by ComeToSquare, or later by a test that calls Travel itself. Dispose therefore has to
    /// cope with null.
    /// </summary>
    private OtherGame? ann;

    /// <summary>
    /// Must be in place before a game is opened, as only what runs through the relay can be cut.
    /// </summary>
    public SquareLineTests() => Network = new Relay(ServerAddress);

    private static MultiplayManager Room => MultiplayManager.Instance;

    /// <summary>
    /// Null while no square or hall is there, and for a moment after a return. Hence the waits for
    /// its Avatar and not just for the room.
    /// </summary>
    private static VirtualLivePlayer? Me => (VirtualLivePlayer?)VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer;

    /// <summary>On the square itself, and before one of its stalls.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_loses_the_line_finds_their_place_again_and_the_others_see_them_stand_still(bool isShopping)
    {
        using PlayedGame game = ComeToSquare();
        Vector3 arrival = Me!.Transform.Position;
        // Away from the point of arrival, so that coming back to this place cannot be confused
        // with simply arriving anew.
        Me.MoveTo(new Vector3(-4.2f, 0, 1.3f));
        game.Wait(5);
        (int seat, Vector3 place) = ((int)Room.MyPlayer.Properties[POSITION_INDEX]!, Me.Transform.Position);
        Assert.True(Vector3.Distance(arrival, place) > 1, $"{place}");
        if (isShopping) OpenStall(game);
        // What Ann heard of the arrival does not count, only what she hears from the break on.
        ann!.Heard.Clear();

        BreakLine();
        game.Until(() => game.Sees("Connection lost"));
        double lost = game.Time;
        // Giving up is not offered at once, only after some seconds without success.
        Assert.False(game.Sees("Give up"));
        game.Until(() => game.Time > lost + 8);
        Assert.True(game.Sees("Give up"));
        Network!.IsDown = false;
        double back = game.Time;
        game.Until(static () => Room.InRoom);
        // Once the line is up again the next try must follow soon, within 1.5 seconds.
        Assert.InRange(game.Time - back, 0, 1.5);
        game.Until(() => Me?.Avatar is not null && !ScreenManager.Instance.HasDialog());
        game.Wait(0.5);
        Assert.Equal(seat, Room.MyPlayer.Properties[POSITION_INDEX]);
        Assert.True(Vector3.Distance(place, Me!.Transform.Position) < 0.1f, $"{Me.Transform.Position} instead of {place}");
        // For the others the player never left: nobody goes and no avatar vanishes, it merely
        // stands still.
        Assert.DoesNotContain(ann.Heard, static line => line.EndsWith("leaves") || line == "object gone");
    }

    /// <summary>As after half an hour of sleep: the friend has kept the room, but not the place.</summary>
    [Fact]
    public void Whoever_was_away_for_too_long_comes_in_anew()
    {
        using PlayedGame game = ComeToSquare();
        Room.CurrentRoom!.PlayerTtl = 1;
        // The new value counts only when the room has confirmed it. A break before that would
        // still meet the old waiting time.
        game.Until(static () => Room.CurrentRoom!.PlayerTtl == 1);
        string me = Room.MyPlayer.NickName;
        BreakLine(tellsServer: true);
        // The line stays down until the room has really given the player up. Otherwise this would
        // be an ordinary return. Ann hears of it, so her own line is not cut.
        game.Until(() => ann!.Heard.Contains($"{me} leaves"));
        ann!.Heard.Clear();
        Network!.IsDown = false;
        game.Until(static () => Me?.Avatar is not null && !ScreenManager.Instance.HasDialog());
        // A new avatar is made for the others, since the old one went with the player.
        game.Until(() => ann.Heard.Exists(static line => line.StartsWith(VirtualLivePlayerManager.PLAYER_PREFAB_PATH)));
        // One's own entry is counted too, so exactly one means that nobody else has the same
        // place.
        game.Until(static () => Room.CurrentRoom?.Players.Count(static it => Equals(it.Properties.GetValueOrDefault(POSITION_INDEX), Room.MyPlayer.Properties[POSITION_INDEX])) == 1);
        Assert.Equal((int)Place.VirtualLiveLobby, Room.MyPlayer.Properties[PLACE]);
    }

    [Fact]
    public void Whoever_loses_the_line_in_the_white_comes_to_the_square_all_the_same()
    {
        using PlayedGame game = Travel();
        // Makes sure that the break falls before the square has put anybody in place.
        Assert.Null(Me);
        BreakLine();
        game.UntilSeen("Connection lost");
        game.Wait(3);
        Network!.IsDown = false;
        game.Until(static () => Me?.Avatar is not null && !ScreenManager.Instance.HasDialog());
        game.Wait(1);
        // Invited only now, so she learns of the player from the state of the room and not from
        // having watched the arrival.
        ann = Invite(game, "Ann");
        Assert.Contains(ann.Room!.Players, static it => it.UserId == Room.MyPlayer.UserId && it.Properties[PLACE] is (int)Place.VirtualLiveLobby);
        Assert.Contains(ann.Heard, static line => line.StartsWith(VirtualLivePlayerManager.PLAYER_PREFAB_PATH));
    }

    /// <summary>In the white before the hall: one stays, and can go when the line is back.</summary>
    [Fact]
    public void Whoever_loses_the_line_at_the_door_stays_on_the_square()
    {
        using PlayedGame game = ComeToSquare();
        VirtualLiveLobbyController.Instance!.GoToLive();
        game.Wait(0.5);
        BreakLine();
        game.Until(() => game.Sees("Connection lost"));
        game.Wait(4);
        Network!.IsDown = false;
        game.Until(static () => Me?.Avatar is not null && !ScreenManager.Instance.HasDialog());
        // Long enough for a departure that is still pending to show itself, if the break had not
        // called it off.
        game.Wait(6);
        Assert.False(LiveTransitioner.Exists);
        Assert.Equal(nameof(SceneManager.Scene.VirtualLiveLobby), game.Scene);
        game.Press(Key.Escape);
        // That the question appears shows that the square listens to keys again.
        game.UntilSeen("Leave the square?");
    }

    /// <summary>Neither the square nor the hall is there just then.</summary>
    [Fact]
    public void Whoever_loses_the_line_between_square_and_hall_arrives_all_the_same()
    {
        ComeBeforeConcert(5);
        using PlayedGame game = ComeToSquare();
        VirtualLiveLobbyController.Instance!.GoToLive();
        BreakLineOnTheWay();
        VirtualLiveController? hall = null;
        // The hall can be on before the line is back, so both are required.
        game.Until(() => (hall = game.FindAll<VirtualLiveController>().SingleOrDefault()) is { IsOn: true } && Room.InRoom);
        Assert.Equal((int)Place.VirtualLive, Room.MyPlayer.Properties[PLACE]);
        game.Until(static () => Room.MyPlayer.Properties[STATUS_FLAG] is FLAG_START_API); // It has begun meanwhile: the server counts them.
        hall!.Exit();
        BreakLineOnTheWay();
        game.Until(static () => VirtualLiveLobbyController.Instance is not null && Me?.Avatar is not null && !ScreenManager.Instance.HasDialog());
        game.Until(static () => Room.MyPlayer.Properties[PLACE] is (int)Place.VirtualLiveLobby);
        Assert.NotEqual(LiveScheduleStatus.end, VirtualLiveLobbyController.Instance!.Field.CurrentStatus);

        void BreakLineOnTheWay()
        {
            // Messages are held back while one scene gives way to the next, which marks the moment
            // when neither square nor hall is there.
            game.Until(static () => !Room.IsReceiveMessage);
            BreakLine();
            // The game has to notice the loss first. With the line up again too early there would
            // be nothing to recover from.
            game.Until(static () => !Room.InRoom);
            Network!.IsDown = false;
        }
    }

    /// <summary>Something on the square is damaged, say.</summary>
    [Fact]
    public void Whoever_is_led_out_by_a_fault_is_in_the_room_no_more()
    {
        using PlayedGame game = ComeToSquare();
        // Read while still in the room, for the comparison with what Ann hears afterwards.
        string me = Room.MyPlayer.NickName;
        VirtualLiveLobbyController.Instance!.ErrorExit();
        game.Until(() => game.Scene == nameof(SceneManager.Scene.OutGame));
        game.Until(() => ann!.Heard.Contains($"{me} leaves"));
        Assert.Null(VirtualLiveMultiplayBase.Instance.OrNone());
    }

    /// <summary>No line comes back, or the server has begun anew and knows no room.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_there_is_no_way_back_one_is_told_once_and_led_out(bool isServerNew)
    {
        using PlayedGame game = ComeToSquare();
        double lost = game.Time;
        // A new server answers but knows nothing of the room, while a cut line gives no answer at
        // all. Both must end with the same message.
        if (isServerNew) StartServerWithContent(null);
        else BreakLine();
        game.UntilSeen("The connection broke off");
        // Without a line the game keeps trying for about a minute. A new server is not held to
        // this time.
        if (!isServerNew) Assert.InRange(game.Time - lost, 59, 62);
        game.Wait(0.5);
        // The failed tries together lead to one dialog, not one each.
        Assert.Single(game.FindAll<DialogBase>());
        Network!.IsDown = false;
        game.Tap("OK");
        game.Until(() => game.Scene == nameof(SceneManager.Scene.OutGame));
        // Neither the stored state nor the room's controller may outlive the way out, or the next
        // visit would start with them.
        Assert.False(VirtualLiveStorageCache.Exists());
        Assert.Null(VirtualLiveMultiplayBase.Instance.OrNone());
    }

    [Fact]
    public void Escape_asks_once_and_leaves_once_and_the_next_master_opens_the_doors()
    {
        using PlayedGame game = ComeToSquare(isPrivate: true);
        Assert.True(game.Sees("Open the doors"));
        game.Until(static () => Room.CurrentRoom!.Players.Count > 1);
        // Single relies on Ann being the only other player in this private room.
        Room.HandOver(Room.CurrentRoom!.Players.Single(static it => !it.IsLocal));
        game.Until(static () => !Room.IsMasterClient);
        game.Wait(0.2);
        Assert.False(game.Sees("Open the doors"));
        // When Ann goes, the role of master returns, and the button has to come back with it.
        ann!.Say(RoomHubCalls.Leave, false);
        game.Until(static () => Room.IsMasterClient);
        game.Wait(0.2);
        Assert.True(game.Sees("Open the doors"));

        // Two presses in a row, as from an impatient user. The second must not open another
        // dialog.
        game.Press(Key.Escape);
        game.Press(Key.Escape);
        game.UntilSeen("Leave the square?");
        game.Wait(0.5);
        Assert.Single(game.FindAll<DialogBase>());
        TakeLog();
        // Tapped twice for the same reason: leaving must run once, which the calls in the log
        // below confirm.
        game.Tap("Leave", times: 2);
        game.Until(() => game.Scene == nameof(SceneManager.Scene.OutGame));
        Assert.False(Room.IsConnected);
        // Gives a second leaving, if there were one, time to appear in the log.
        game.Wait(2);
        // The first menu of a run also asks for the version.
        Assert.Equal(["GET system"], TakeLog().Where(static call => !call.StartsWith("GET /") && !call.StartsWith("GET version")));
    }

    /// <summary>
    /// Ann and the relay both hang on the server, so they go before the base class clears up.
    /// </summary>
    public override void Dispose()
    {
        ann?.Dispose();
        Network?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// One's own avatar comes first and Ann second, so she joins a room that already has its player
    /// and is never its first master.
    /// </summary>
    private PlayedGame ComeToSquare(bool isPrivate = false)
    {
        PlayedGame game = Travel(isPrivate);
        game.Until(static () => Me?.Avatar is not null);
        ann = Invite(game, "Ann");
        game.Wait(1);
        game.ReadHelp();
        return game;
    }

    /// <summary>The small content has the names of the songs alone, which the hall misses.</summary>
    private PlayedGame Travel(bool isPrivate = false)
    {
        PlayedGame game = OpenScene(nameof(PlazaRoom), new() { ["private"] = $"{isPrivate}" });
        game.ForgivesErrors = true;
        return game;
    }

    private static void OpenStall(PlayedGame game)
    {
        // Calls the icon's own handler and needs no walking or aiming. The screen counts as open
        // only when it is the active one.
        VirtualLiveLobbyIcon shop = VirtualLiveLobbyController.Instance!.Field.Icons.Single(static it => it.IconData.IconType == VirtualLiveLobbyIcon.IconType.Shop);
        shop.OnClick!(shop);
        game.Until(static () => ScreenManager.Instance.IsActiveScreen(MenuScreenType.VirtualLiveShop));
    }

    private void BreakLine(bool tellsServer = false)
    {
        // Down first, then the cut. The other way round, a quick new try could get through between
        // the two.
        Network!.IsDown = true;
        Network.Cut(tellsServer);
    }
}
