using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>The end of a concert, and who comes back to the square.</summary>
public sealed class AfterConcertTests : ServedTest
{
    /// <summary>During the last song.</summary>
    public AfterConcertTests() => ComeBeforeConcert(-9 * 60 - 20);

    private static VirtualLivePlayerManager? People => VirtualLivePlayerManager.Instance.OrNone();

    [Fact]
    public void All_come_back_to_places_of_their_own_and_walk_about()
    {
        using PlayedGame game = OpenScene(nameof(PlazaRoom), []);
        game.ForgivesErrors = true; // The small content knows of the songs the names alone.
        AwaitSquare(game);
        VirtualLiveLobbyController.Instance!.GoToLive();
        game.Until(() => game.FindAll<VirtualLiveController>().Any());
        for (int i = 0; i < 240 && VirtualLiveLobbyController.Instance is null; i++) game.Wait(1);
        AwaitSquare(game);
        game.Wait(1);
        CheckPlace();
        game.Until(static () => Look().Count > 4);
        Dictionary<string, Vector3> before = Look();
        game.Until(() => Look().Count(it => before.TryGetValue(it.Key, out Vector3 place) && Vector3.Distance(place, it.Value) > 0.5f) > 2);
        game.Until(static () => Look() is var now && !now.Any(it => now.Any(other => other.Key != it.Key && Vector3.Distance(other.Value, it.Value) < 0.15f))); // Some pass each other.

        // The door of the hall turns back whoever comes too late.
        VirtualLiveLobbyController square = VirtualLiveLobbyController.Instance!;
        square.GoToLive();
        game.Until(() => VirtualLiveLobbyController.Instance is { } now && now != square);
        AwaitSquare(game);
        game.Wait(1);
        CheckPlace();

        // Somebody has seen the last song through, and the performance has time left.
        VirtualLiveMultiplayBase.Instance!.UpdateRoomFlag(VirtualLiveRoomProperty.FLAG_FINISH_LIVE);
        DateTimeOffset now = Clock.Now;
        ComeBeforeConcert(0);
        (string next, Clock.Now) = (Dates.Time(Clock.Now.ToUnixTimeMilliseconds()), now);
        game.UntilSeen($"The next one begins at {next}");
    }

    /// <summary>One's own, with the camera behind.</summary>
    private static void CheckPlace()
    {
        Vector3 place = People!.MyPlayer!.Transform.Position;
        Assert.InRange(Vector3.Distance(place, VirtualLiveLobbyController.ArrivalOf(VirtualLiveMultiplayBase.Instance!.MyPositionIndex)), 0, 0.1f);
        Assert.InRange(Vector3.Distance(place, VirtualLiveLobbyController.Instance!.LobbyCamera.ViewCamera.Transform.Position), 1, 5);
    }

    private static Dictionary<string, Vector3> Look() => People!.Players.Where(static it => it.State.CurrentPlace == VirtualLivePlayerProperty.Place.VirtualLiveLobby)
        .ToDictionary(static it => it.UserId, static it => it.Transform.Position);

    private static void AwaitSquare(PlayedGame game)
    {
        game.Until(static () => VirtualLiveLobbyController.Instance is not null && People?.MyPlayer is { Avatar: not null } && !LiveTransitioner.Exists);
        game.ReadHelp();
    }
}
