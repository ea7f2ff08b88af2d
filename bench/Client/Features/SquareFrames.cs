/*
 * Measures one frame of the game with a crowd on the square. Begin opens the scene once, waits for
 * the player's own avatar, then adds the others and keeps the list of players. Before each
 * iteration Talk hands balloons and stamps to people from that list, or returns at once.
 */
using BenchmarkDotNet.Attributes;
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// Fifteen people on the square before a concert: what a frame costs the main thread, beside being drawn. Needs built content.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(10)]
[MemoryDiagnoser]
[InvocationCount(120, 1)]
public class SquareFrames : GalleryGame
{
    private const int Others = 14;
    private IVirtualLivePlayer[] people = [];

    /// <summary>Five speak, and four have sent a stamp.</summary>
    [Params(false, true)]
    public bool AreTalking { get; set; }

    [GlobalSetup]
    public void Begin()
    {
        OpenScene(nameof(Plaza), new() { ["people"] = "0", ["minutes"] = "25" });
        Until(static () => VirtualLivePlayerManager.Instance?.MyPlayer?.Avatar is not null);
        // The spots of all groups become one flat list at height 0. Each added player takes the
        // spot with its own index, so the plan must hold at least 14.
        Vector3[] places = [.. SquarePlan.Instance.Spots.SelectMany(static it => it).Select(static it => new Vector3(it.X, 0, it.Y))];
        for (int i = 0; i < Others; i++)
        {
            var player = new RoomPlayer { UserId = $"{i}", NickName = $"Number {i}" };
            player.Properties[PLACE] = (int)Place.VirtualLiveLobby;
            VirtualLivePlayer body = Templates.Create(VirtualLivePlayerManager.PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!;
            body.Activate(player);
            body.Transform.Position = places[i];
        }

        people = [.. VirtualLivePlayerManager.Instance!.Players];
        Until(() => people.All(static it => it.Avatar is not null));
        for (int i = 0; i < 120; i++) Step();
    }

    /// <summary>Nobody writes while the time is taken.</summary>
    [IterationSetup]
    public void Talk()
    {
        if (!AreTalking) return;
        ScreenLayerVirtualLiveLobbyHUD hud = VirtualLiveLobbyController.Instance!.LayerHUD!;
        int stamp = MasterDataManager.Instance.GetMasterStampMap()!.Keys.First();
        // Indices 0 to 4 speak and 5 to 8 send the stamp, so nobody does both, and the list must
        // hold at least nine players.
        for (int i = 0; i < 5; i++) hud.ShowChatBalloon(people[i], "Look, the crane is holding a moon again!");
        for (int i = 5; i < 9; i++) hud.ShowStamp(people[i], stamp);
        for (int i = 0; i < 40; i++) Until(static () => true);
        for (int i = 0; i < 30; i++) Step();
    }

    [Benchmark]
    public void Frame() => Step();
}
