/*
 * Checks that networked objects appear, move and vanish in all games of a room, and that movement
 * allocates nothing. The constructor registers a small template, connects and opens the room
 * "plaza", so each test starts inside it. A second game, driven by raw hub calls, plays the other
 * side: its Heard list shows what this game sends, and Others shows what this game makes of its
 * calls.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public sealed class NetworkObjectTests : RoomsTest
{
    private const string Walker = "TestWalker";

    public NetworkObjectTests()
    {
        // The template library is shared by the tests, so the template is added just once.
        if (!Templates.Library.Contains(Walker)) Templates.Library.Add($"{Walker}.xml", """<Part class="NetworkView VirtualLiveTransformView"/>""");
        Connect();
        Manager.CreateRoom("plaza", "L", new());
        Wait(() => Manager.InRoom);
    }

    /// <summary>
    /// Scans the scene roots on each access, so a condition that reads it sees objects come and go.
    /// Objects that this game owns are left out.
    /// </summary>
    private static VirtualLiveTransformView[] Others =>
        [.. GameLoop.Current.Scenes.Roots.Select(root => root.GetComponent<VirtualLiveTransformView>()).OfType<VirtualLiveTransformView>().Where(it => !it.SceneObject.GetComponent<NetworkView>()!.IsMine)];

    [Fact]
    public void An_object_stands_in_every_game_and_walks_there()
    {
        NetworkView mine = Manager.Instantiate(Walker, new Vector3(5, 0, 0), Quaternion.Identity);
        OtherGame ann = Play("Ann");
        ann.Join("plaza");
        Wait(() => ann.Heard.Contains($"{Walker} at 5"));
        mine.Transform.LocalPosition = new Vector3(6, 0, 0);
        Step(1, 0.2);
        Wait(() => ann.Heard.Contains("moved to 6"));

        // View numbers carry their owner: actor 2 gets 2001 for its first object and 2002 for the
        // next.
        int view = ann.Me.ActorNumber * 1000 + 1;
        ann.Say(RoomHubCalls.MakeObject, view, Walker, Place(1));
        ann.Say(RoomHubCalls.MakeObject, view + 1, "Common1ButtonDialog", Place(1));
        Wait(() => Others.Length == 1);
        Assert.Equal(1, Others[0].Transform.LocalPosition.X);
        ann.Say(RoomHubCalls.Move, view, Place(2));
        Wait(() => Others[0].Transform.LocalPosition.X == 2); // The first update is a fact, not a way.
        ann.Say(RoomHubCalls.Move, view, Place(3));
        // Stays 0 if the object jumps from 2 to 3 without a frame in between, and the range check
        // below then fails.
        float between = 0;
        Wait(() =>
        {
            float now = Others[0].Transform.LocalPosition.X;
            if (now is > 2 and < 3) between = now;
            return now == 3;
        });
        Assert.InRange(between, 2.0001f, 2.9999f);

        Manager.Destroy(mine);
        Wait(() => ann.Heard.Contains("object gone"));
        ann.Leave();
        // Ann never destroys her object; her leaving alone has to remove it.
        Wait(() => Others.Length == 0);
    }

    [Fact]
    public void Somebody_who_walks_makes_no_garbage()
    {
        var track = new PlaceTrack();
        // Steps of 100 reach int.MaxValue on the fifth round and wrap to int.MinValue + 99 on the
        // sixth, so the track has to compare times across the overflow.
        int time = int.MaxValue - 500; // The clock begins anew meanwhile.
        Assert.Equal(0, GarbageOf(() =>
        {
            for (int i = 0; i < 100; i++)
            {
                time += 100;
                track.Add(time, new Pose(new Vector3(i, 0, 0), Quaternion.Identity, Vector3.One), 500);
                track.At(time);
            }
        }));
        Manager.Instantiate(Walker, Vector3.Zero, Quaternion.Identity);
        // These steps run before the measurement, so what the first frames allocate does not
        // count.
        Step(10);
        Assert.Equal(0, GarbageOf(() => Step(60)));
    }

    /// <summary>
    /// The order is position, rotation, scale. OtherGame reads X from the front of these bytes, so
    /// position has to stay first.
    /// </summary>
    private static byte[] Place(float x)
    {
        var place = new NetworkStream();
        place.Write(new Vector3(x, 0, 0));
        place.Write(Quaternion.Identity);
        place.Write(Vector3.One);
        return place.Written.ToArray();
    }
}
