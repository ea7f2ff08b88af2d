/*
 * Takes a player from the square into the hall and back against a running server, and checks what
 * the room, the log and the memory hold afterwards. Each test begins with Arrive, which opens the
 * square and waits until one's own avatar stands there; from there it goes in by the ring or by
 * GoToLive. AwaitSquare marks the end of a way back and has to come before anything is counted or
 * another visit begins. Other people come from a public room, or from a second game that sends raw
 * calls.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>An evening in a room, in front of the real server, from its square into the hall and back.</summary>
[Trait(SharedTests.Lasts, "long")]
public sealed class HallRoomTests : ServedTest
{
    /// <summary>Whoever sets out now is there for the first word.</summary>
    public HallRoomTests() => ComeBeforeConcert(30);

    /// <summary>
    /// Null while there is no manager or no player yet. It is read anew each time, as square and
    /// hall need not share one player object.
    /// </summary>
    private static IVirtualLivePlayer? Me => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer;

    [Fact]
    public void A_room_goes_from_its_square_into_the_hall_and_back()
    {
        using PlayedGame game = Arrive();
        Vector2 ring = SquarePlan.Instance.Ring;
        // The plan of the square is flat, so its Y becomes Z in the scene. Standing in the ring is
        // what brings up the question.
        Me!.MoveTo(new Vector3(ring.X, 0, ring.Y));
        game.UntilSeen("Go to the hall now?");
        game.Tap("Go");
        game.UntilSeen("Good evening, harbour!");
        Assert.True(Me!.Avatar!.RightPenlight.SceneObject.ActiveInHierarchy);
        // Taken before the throw, to compare with the price of the item afterwards.
        int coins = UserDataManager.Instance.CurrentVirtualCoin;
        VirtualLiveController hall = game.FindAll<VirtualLiveController>().Single();
        Touch("itemButton");
        VirtualLiveItemCell cell = game.FindAll<VirtualLiveItemCell>().First();
        MasterVirtualItem item = MasterDataManager.Instance.GetMasterVirtualItemList()![0];
        game.TapAt(Canvas.PlaceOf(cell.GetComponent<CustomButton>()!.RectTransform), PointerDevice.Finger);
        game.Until(() => UserDataManager.Instance.CurrentVirtualCoin == coins - item.costVirtualCoin);
        // The hall keeps a count of its own, which has to agree with the user's data after a
        // purchase.
        Assert.Equal(hall.VirtualCoinCache, UserDataManager.Instance.CurrentVirtualCoin);
        game.TapAt(Canvas.PlaceOf(game.FindAll<VirtualLiveItemCell>().ElementAt(1).GetComponent<CustomButton>()!.RectTransform), PointerDevice.Finger);
        game.Tap("Recent");
        // Two different items were thrown, so two are listed as recent.
        Assert.Equal(2, game.FindAll<VirtualLiveItemCell>().Count());

        game.Press(Key.Escape); // It closes what is open first.
        game.Wait(0.5);
        Vector3 place = Me.Transform.Position;
        // Walking works again once the list of items is closed.
        game.Hold(0.5, Key.Left);
        Assert.NotEqual(place, Me.Transform.Position);
        Touch("stampButton");
        game.TapAt(Canvas.PlaceOf(game.FindAll<VirtualLiveStampCell>().First().GetComponent<CustomButton>()!.RectTransform), PointerDevice.Finger);
        game.Wait(0.5);
        // After the stamp one Escape leads out of the hall; the wait that follows would not end
        // otherwise.
        game.Press(Key.Escape);
        AwaitSquare(game);
        // Read from storage, so the one stamp sent has to have been written there and not only
        // remembered.
        Assert.Single(UsageHistoryData.LoadFromStorage().StampHistories!);
        // Keeps the text before the first slash, the method and the first word of the path: a
        // visit is created by one POST and then brought up to date by PUTs.
        string[] reports = [.. TakeLog().Where(static call => call.Contains("/schedule/")).Select(static call => call.Split('/')[0])];
        Assert.Equal("POST user", reports[0]);
        Assert.All(reports[1..], static report => Assert.Equal("PUT user", report));

        // Finds a button by the name of its scene object, since these are not told apart by a
        // text, and leaves time for what it opens.
        void Touch(string button)
        {
            game.TapAt(Canvas.PlaceOf(game.FindAll<CustomButton>().Single(it => it.SceneObject.Name == button).RectTransform), PointerDevice.Finger);
            game.Wait(0.5);
        }
    }

    /// <summary>
    /// The loop is paused once the hall is on and before the first word, and it resumes later. The
    /// report that goes with the first word must still be sent, though no frame ran in between.
    /// </summary>
    [Fact]
    public void Whoever_looks_elsewhere_until_the_first_word_is_reported_with_it()
    {
        using PlayedGame game = Arrive();
        VirtualLiveLobbyController.Instance!.GoToLive();
        game.Until(() => game.FindAll<VirtualLiveController>().SingleOrDefault() is { IsOn: true });
        GameLoop.Current.Pause();
        game.Wait(20);
        GameLoop.Current.Resume();
        game.UntilSeen("Good evening, harbour!");
        Assert.Contains(TakeLog(), static call => call.StartsWith("POST") && call.Contains("/schedule/"));
    }

    /// <summary>They went in first, and whoever stands still tells nothing more.</summary>
    [Fact]
    public void Those_who_are_in_the_hall_already_are_seen_there_and_what_they_threw_long_ago_is_not()
    {
        using PlayedGame game = Arrive(isPrivate: false);
        // Others have to be in the hall before one goes in, or the test would only see them
        // arrive.
        game.Until(() => Inside().Count() > 2);
        VirtualLiveLobbyController.Instance!.GoToLive();
        game.UntilSeen("Good evening, harbour!");
        game.Until(() => Inside().All(static it => it.Avatar is not null));
        // Their avatars were made while one was still in the square, so their layer has to be
        // right for the hall too.
        Assert.All(Inside(), static it => Assert.Equal(RenderLayers.Default, it.Avatar!.SceneObject.Layer));

        // People of the town were there first, but cannot speak for the room.
        game.Until(static () => MultiplayManager.Instance.Chat.IsConnected);
        Assert.Equal(MultiplayManager.Instance.MyPlayer.UserId, MultiplayUtility.GetRoomCustomProperties<string>(VirtualLiveRoomProperty.CHAT_USER_ID));

        // A window that was minimised hears at once what they have thrown since.
        MasterVirtualItem thrown = MasterDataManager.Instance.GetMasterVirtualItemList()!.First(static it => it.EffectExpressionType != EffectExpressionType.flash_effect);
        // An item thrown 40,000 before the server's present time makes no ball, one thrown just
        // now makes one.
        Assert.Equal([0, 1], ((int[])[40_000, 0]).Select(age =>
        {
            // Others may be throwing as well, so the balls already there are counted first and
            // taken off.
            int flying = game.FindAll<ItemBall>().Count();
            var info = new CallInfo(Inside().First().RoomPlayer!, MultiplayManager.Instance.ServerTimestamp - age, null!);
            game.FindAll<VirtualLiveController>().Single().OnReceiveItem(info, thrown.id, default, "");
            return game.FindAll<ItemBall>().Count() - flying;
        }));

        // A query and not a list: each call looks at the players as they are at that moment.
        static IEnumerable<IVirtualLivePlayer> Inside() =>
            VirtualLivePlayerManager.Instance!.Players.Where(static it => it is { IsMine: false, State.CurrentPlace: VirtualLivePlayerProperty.Place.VirtualLive });
    }

    /// <summary>Every second one is left while its hall is still being built. At last one sets out and does not get there.</summary>
    [Fact]
    public void Evenings_leave_nothing_behind()
    {
        using PlayedGame game = Arrive();
        var alive = new AliveThings[10];
        // Even rounds wait until the hall is on and stay a while; odd ones leave as soon as its
        // controller exists, in the middle of the building.
        for (int i = 0; i < alive.Length; i++)
        {
            VirtualLiveLobbyController.Instance!.GoToLive();
            VirtualLiveController? hall = null;
            game.Until(() => (hall = game.FindAll<VirtualLiveController>().SingleOrDefault()) is not null && (i % 2 == 1 || hall.IsOn));
            game.Wait(i % 2 == 1 ? 0.1 : 3);
            hall!.Exit();
            // Counted only back in the square, when the hall has had its time to go.
            AwaitSquare(game);
            alive[i] = AliveThings.In(game);
        }

        // The first round is left out, so what a first visit loads and keeps does not pass for
        // growth.
        AliveThings.CheckNoGrowth(alive[1..]);
        VirtualLiveBootData boot = UserDataManager.Instance.VirtualLiveBootData!;
        boot.ReadAhead();
        Assert.Contains(boot.SoundBundles, AssetManager.Instance.Exists);
        Task gone = boot.LetGo();
        // The game has to go on running while the bundles are let go, so the task is polled
        // between frames instead of being waited for.
        game.Until(() => gone.IsCompleted);
        Assert.DoesNotContain(boot.SoundBundles, AssetManager.Instance.Exists);
        Assert.DoesNotContain(game.TakeErrors(), static line => line.Contains("Exception: "));
    }

    /// <summary>Others can send anything. It stops nothing, and each kind of it is one line in the log.</summary>
    [Fact]
    public void Whatever_strangers_send_the_evening_goes_on()
    {
        using PlayedGame game = Arrive();
        VirtualLiveLobbyController.Instance!.GoToLive();
        game.UntilSeen("Good evening, harbour!");
        using OtherGame stranger = Invite(game, "Stranger");
        // Empties the log of errors, so that the count at the end covers only what the stranger
        // causes.
        game.TakeErrors();
        int item = MasterDataManager.Instance.GetMasterVirtualItemList()![0].id, passedOn = 0;
        VirtualLiveMultiplayController.GetOrCreateInstance()!.OnRecvOtherRoomAction += (_, _, _) => passedOn++;
        // Sent before the stranger holds the line to other rooms, so it must not be counted.
        PassOn(default);

        // Somebody is in the hall, and their game still tells of the square.
        stranger.Me.SetCustomProperties(new() { [VirtualLivePlayerProperty.PLACE] = (int)VirtualLivePlayerProperty.Place.VirtualLive, [VirtualLivePlayerProperty.POSITION_INDEX] = 3 });
        // The object carries a position from the square, at Z 7, though its owner is said to be in
        // the hall.
        stranger.Say(RoomHubCalls.MakeObject, stranger.Me.ActorNumber * 1000 + 1, VirtualLivePlayerManager.PLAYER_PREFAB_PATH, Square(new(0, 0, 7)));
        game.Until(() => Find() is not null);

        // Only whoever holds the line to other rooms speaks for them.
        Assert.Equal(0, passedOn);
        MultiplayManager.Instance.CurrentRoom!.SetCustomProperties(new() { [VirtualLiveRoomProperty.CHAT_USER_ID] = stranger.Me.UserId });
        game.Until(() => MultiplayUtility.GetRoomCustomProperties<string>(VirtualLiveRoomProperty.CHAT_USER_ID) == stranger.Me.UserId);
        // A negative stamp, an action type that is not defined, a jump that is not a number and a
        // penlight far out of range.
        foreach (ActionParam odd in (ActionParam[])[new(ActionType.Stamp, -5), new((ActionType)99, 1), new(ActionType.Jump, 0, float.NaN), new(ActionType.LeftPenlight, int.MaxValue)]) Act(odd);
        // A flood of valid actions, which must neither stop the evening nor fill the log.
        for (int i = 0; i < 500; i++) Act(new ActionParam(ActionType.Stamp, 1));
        foreach (Vector3 place in (Vector3[])[new(float.NaN), new(1e30f)])
        {
            stranger.Call(RemoteCallNames.VirtualLiveItem, CallTarget.Others, item, place, "Hello");
            PassOn(place);
        }

        // A text where the item's number belongs, and the other arguments left out.
        stranger.Call(RemoteCallNames.VirtualLiveItem, CallTarget.Others, "no number");
        // One for each of the two places in the loop. The early call is not among them, or this
        // would be 3.
        game.Until(() => stranger.Room is not null && passedOn == 2);
        game.Wait(3);
        Assert.True(game.FindAll<VirtualLiveController>().Single().IsOn);
        // The listeners' side of the hall has negative Z, so the 7 that was sent must have been
        // replaced by a place among them.
        Assert.True(Find()!.Transform.Position.Z < -HallPlan.Front, "A stranger stands on the stage");
        Assert.InRange(game.TakeErrors().Count(static line => !line.Contains("first_light") && !line.Contains("performer/")), 0, 2);

        IVirtualLivePlayer? Find() => VirtualLivePlayerManager.Instance!.Players.SingleOrDefault(it => it.UserId == stranger.Me.UserId);

        // Position first, then rotation: the stream holds bare values without names, so the order
        // is the only thing that tells them apart.
        static byte[] Square(Vector3 place)
        {
            var numbers = new NetworkStream();
            numbers.Write(place);
            numbers.Write(Quaternion.Identity);
            return numbers.Written.ToArray();
        }

        // The sender's name carries markup, and the place is whatever the caller wants to try.
        void PassOn(Vector3 place) =>
            stranger.Call(RemoteCallNames.VirtualLiveOtherRoomAction, CallTarget.Others, "<size=200> is a long name", "7", new ActionParam(ActionType.Item, item, 0, place));

        void Act(ActionParam action) => stranger.Call(RemoteCallNames.VirtualLiveAction, CallTarget.Others, action);
    }

    /// <summary>
    /// The room is private unless asked otherwise, so that strangers do not disturb the counts. The
    /// caller owns the game and disposes of it.
    /// </summary>
    private PlayedGame Arrive(bool isPrivate = true)
    {
        PlayedGame game = OpenScene(nameof(PlazaRoom), new() { ["private"] = $"{isPrivate}" });
        game.ForgivesErrors = true; // The small content knows of the songs the names alone.
        AwaitSquare(game);
        return game;
    }

    /// <summary>One stands there, and nothing covers the picture.</summary>
    private static void AwaitSquare(PlayedGame game)
    {
        // An avatar arrives later than its player, and the place is told by the player's state, so
        // both are asked for along with the scene.
        game.Until(() => VirtualLiveLobbyController.Instance is not null && Me is { Avatar: not null, State.CurrentPlace: VirtualLivePlayerProperty.Place.VirtualLiveLobby } && !LiveTransitioner.Exists);
        game.ReadHelp();
    }
}
