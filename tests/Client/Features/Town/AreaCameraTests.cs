/*
 * Drives an AreaCamera over an area of 3500 by 2635 and checks where it stands after jumps, pushes
 * and queued focus moves, and which taps get through. Places are given in the area's coordinates,
 * where y grows downward; WorldOf turns them into world points for focus targets and objects. Do
 * and Step let frames pass, and the expected places depend on their number: at the usual 60 frames
 * a second, Step(30) is half a second.
 */
namespace Velmo.Client.Tests;

public class AreaCameraTests : ScreenTest
{
    private static readonly Vector2 Size = new(3500, 2635);
    private readonly AreaCamera camera;

    public AreaCameraTests()
    {
        camera = Templates.Create<AreaCamera>(Manager.SceneObject);
        camera.Setup(AreaViewType.quarter_view, Size / 2, Vector2.Zero, Size);
    }

    /// <summary>
    /// Half the view is 960 by 540 at size 1, so the middle can go from 960 to 3500 - 960 = 2540;
    /// at 0.85 the half is 816 by 459.
    /// </summary>
    [Theory]
    [InlineData(1, 960, 540, 2540, 2095)]
    [InlineData(0.85f, 816, 459, 2684, 2176)]
    public void Nothing_beyond_the_edges_is_seen(float size, float left, float top, float right, float bottom)
    {
        camera.SetPosition(Vector2.Zero, size);
        AssertNear(new Vector2(left, top), camera.Position);
        // Without a size the call keeps the one set just before.
        camera.SetPosition(Size);
        AssertNear(new Vector2(right, bottom), camera.Position);
        Assert.Equal(Size.X / 1920, camera.CalcScrollLimitOrthoSize(), 0.001f);
    }

    /// <summary>Where it is after the push, and where it comes to rest.</summary>
    [Theory]
    [InlineData(AreaViewType.quarter_view, "press 100 100, move 80 130, release", 20, 30, 100, 150)]
    [InlineData(AreaViewType.side_view, "press 100 100, move 80 130, release", 20, 0, 100, 0)]
    [InlineData(AreaViewType.quarter_view, "press 0 0 + press2 100 0, move 50 50 + move2 150 50, release + release2", 0, 0, 0, 0)]
    public void A_push_carries_on(AreaViewType view, string script, float x, float y, float restX, float restY)
    {
        camera.Setup(view, Size / 2, Vector2.Zero, Size);
        string[] frames = script.Split(", ");
        Do(frames[0]);
        Do(frames[1]);
        AssertNear(Size / 2 + new Vector2(x, y), camera.Position);
        Do(frames[2]);
        Step(60);
        // The whole way is five times the push, 20 becoming 100, and in side view only along x.
        // Two fingers moving side by side do not scroll at all.
        AssertNear(Size / 2 + new Vector2(restX, restY), camera.Position);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void A_push_goes_equally_far_at_any_rate(int framesPerSecond)
    {
        Do("press 0 0");
        // The finger goes from the middle of the screen, 960, to 920, so the camera must move 40
        // in one frame, however long that frame is.
        Game.Devices.Move(new Vector2(920, 540), null, PointerDevice.Finger, 1);
        Step(1, 1.0 / framesPerSecond);
        Assert.Equal(40, camera.Position.X - Size.X / 2, 0.1f);
    }

    [Fact]
    public void It_goes_to_one_place_after_another()
    {
        List<string> reached = [];
        camera.BackupPosition();
        camera.FocusTarget(WorldOf(new Vector2(1200, 900)), 0.9f, 0.5f, 1, () => reached.Add($"{camera.Position:0} {camera.OrthoSize}"));
        camera.FocusBackup(0, 0.5f, () => reached.Add("back"));
        Assert.Equal(1, camera.FocusQueueCount);
        // The wait of 0.5 s takes 30 frames, so after 29 nothing has moved. The move of 1 s ends
        // near frame 90 and the way back near 120, within the 94 and 129 frames stepped below.
        Step(29);
        AssertNear(Size / 2, camera.Position);
        Step(65);
        Assert.Equal("<1200, 900> 0.9", Assert.Single(reached));
        Step(35);
        Assert.Equal((2, 1, AreaCamera.ScrollMode.FocusTarget), (reached.Count, camera.OrthoSize, camera.CurrentScrollMode));
        AssertNear(Size / 2, camera.Position);

        camera.FocusTarget(WorldOf(Vector2.Zero), 1, 5, 1, () => reached.Add("stopped"));
        camera.ForceStopFocus();
        // The second stop finds nothing to end and must not call back again, so the list stays at
        // three.
        camera.ForceStopFocus();
        Assert.Equal("stopped", reached[^1]);
        Assert.Equal(3, reached.Count);
    }

    [Fact]
    public void It_leaves_its_way_behind_with_the_area_and_does_not_leap_after_a_push()
    {
        bool isOver = false;
        camera.FocusTarget(WorldOf(Vector2.Zero), 1, 0.1f, 1, () => isOver = true);
        Step(30);
        // The camera is halfway when the area is set up anew. The callback must still come, or
        // whoever waits for it would be stuck.
        camera.Setup(AreaViewType.quarter_view, Size / 2, Vector2.Zero, Size);
        Step(60);
        Assert.True(isOver);
        AssertNear(Size / 2, camera.Position);

        camera.FocusTarget(WorldOf(Size / 2), 1, 0, 0.1f, camera.FreeScroll);
        // This push falls into a focus move; nothing of it may be left over when FreeScroll takes
        // over at the end.
        Do("press 100 100, move 80 130, release");
        Step(60);
        AssertNear(Size / 2, camera.Position);
    }

    [Fact]
    public void Whoever_stands_there_can_be_tapped()
    {
        int taps = 0;
        var somebody = new SceneObject("somebody", Manager.SceneObject).AddComponent<AreaObjectBase>();
        somebody.SceneObject.Layer = RenderLayers.Find("Area");
        somebody.Transform.Position = WorldOf(Size / 2);
        somebody.OnClick = _ => taps++;
        somebody.AddTapEvent(somebody.Transform, new Vector2(100, 200), new Vector2(0, 100));
        // The box is 100 wide and 200 high with its middle 100 up, so it spans x -50 to 50 and y 0
        // to 200: only the first tap hits.
        Do("press 30 150, release, press 30 -20, release, press 70 150, release");
        Assert.Equal(1, taps);

        somebody.RemoveTapEvent();
        Do("wait 1, press 30 150, release");
        // A box of 1 by 1 would not contain 30 150, yet the last tap below counts: what can be
        // touched is still the box of the first call.
        somebody.AddTapEvent(somebody.Transform, Vector2.One, Vector2.Zero);
        camera.EnabledInputEvent = false;
        Do("wait 1, press 30 150, release");
        Assert.Equal(1, taps);
        camera.EnabledInputEvent = true;
        Do("wait 1, press 30 150, release");
        Assert.Equal(2, taps);
    }

    [Fact]
    public void Layers_follow_in_the_same_frame()
    {
        var layer = new SceneObject("layer", Manager.SceneObject).AddComponent<PanoramaAreaMultiScroller>();
        layer.ScrollValue = 0.5f;
        layer.Setup(camera);
        camera.FocusTarget(WorldOf(new Vector2(2000, 900)), 1, 0, 1, null);
        Step(30);
        // Makes sure the camera is on its way, since the layer would also fit a camera that had
        // not moved.
        Assert.NotEqual(Size.X / 2, camera.Position.X);
        Assert.Equal(-camera.Position.X / 2, layer.Transform.LocalPosition.X);
    }

    private Vector3 WorldOf(Vector2 place) => Manager.Transform.TransformPoint(new Vector3(place.X, -place.Y, 0));

    private static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.1f, $"{expected} {actual}");
}
