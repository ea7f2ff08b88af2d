using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>An evening in a room, in front of the real server, from its square into the hall and back.</summary>
public sealed class HallRoomTests : ServedTest
{
    private const int HalfAnHour = 30 * 60;

    /// <summary>Whoever sets out now is there for the first word.</summary>
    private const int Before = 30;

    public HallRoomTests() => Clock = new GameClock(DateTimeOffset.FromUnixTimeSeconds((DateTimeOffset.UtcNow.ToUnixTimeSeconds() / HalfAnHour + 1) * HalfAnHour - Before));

    private static IVirtualLivePlayer? Me => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer;

    [Fact]
    public void A_room_goes_from_its_square_into_the_hall_and_back()
    {
        using PlayedGame game = OpenScene(nameof(PlazaRoom), new() { ["private"] = "true" });
        game.ForgivesErrors = true; // The small content knows of the songs the names alone.
        AwaitSquare(game);
        Vector2 ring = SquarePlan.Instance.Ring;
        Me!.MoveTo(new Vector3(ring.X, 0, ring.Y));
        game.UntilSeen("Go to the hall now?");
        game.Tap("Go");
        game.UntilSeen("Good evening, harbour!");
        Assert.True(Me!.Avatar!.RightPenlight.SceneObject.ActiveInHierarchy);
        int coins = UserDataManager.Instance.CurrentVirtualCoin;
        VirtualLiveController hall = game.FindAll<VirtualLiveController>().Single();
        MasterVirtualItem item = MasterDataManager.Instance.GetMasterVirtualItemList()![0];
        hall.VirtualLiveFrontView.OnItemAction!(item.id, "");
        game.Until(() => UserDataManager.Instance.CurrentVirtualCoin == coins - item.costVirtualCoin);
        Assert.Equal(hall.VirtualCoinCache, UserDataManager.Instance.CurrentVirtualCoin);

        game.Press(Key.Escape);
        AwaitSquare(game);
        string[] reports = [.. TakeLog().Where(static call => call.Contains("/schedule/")).Select(static call => call.Split('/')[0])];
        Assert.Equal("POST user", reports[0]);
        Assert.All(reports[1..], static report => Assert.Equal("PUT user", report));
    }

    /// <summary>One stands there, and nothing covers the picture.</summary>
    private static void AwaitSquare(PlayedGame game)
    {
        game.Until(() => VirtualLiveLobbyController.Instance is not null && Me is { Avatar: not null, State.CurrentPlace: VirtualLivePlayerProperty.Place.VirtualLiveLobby } && !LiveTransitioner.Exists);
        game.ReadHelp();
    }
}
