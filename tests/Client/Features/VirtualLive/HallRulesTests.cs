/*
 * Checks the arithmetic of the hall with hand-picked numbers: the sway of the crowd, the flight
 * and landing of thrown things, jump heights, standing places, the camera and the touch areas. The
 * camera test sets up a manager from its template, gives it a target, and steps the game after
 * each turn or switch before it reads where the camera looks or stands. The other tests call a
 * static rule or a fresh object directly and need no scene.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>What is thrown, who jumps, and where one looks in the hall.</summary>
public sealed class HallRulesTests : ClientTest
{
    [Fact]
    public void Each_of_the_crowd_is_a_little_before_or_behind_the_bars()
    {
        var sway = new AvatarEvent(8, 0, 6, loopBars: 2, offset: 0.3f);
        // From bar 8 to the middle of bar 11 are 3.5 bars. The last argument is 1/3, which the
        // offset of 0.3 scales to 0.1 bars. 3.6 bars in loops of 2 leave 1.6, and 1.6 / 2 = 0.8.
        Assert.Equal(0.8f, AvatarModel.ProgressOf(sway, new MusicScoreInfo { bar = 11, barProgress = 0.5f }, 2 * (4 / 6f) - 1), 0.0001f);
    }

    [Theory]
    [InlineData(8, 1.3f, 0, 1.53f)]
    [InlineData(10, 1, 0, 1.64f)]
    [InlineData(0, 2, 0, 0.63f)]
    [InlineData(0, 1, 1, 0)]
    [InlineData(2, 0, 3, 0.36f)] // Higher than it would ever rise: straight.
    public void Things_fly_as_long_as_their_way_asks_for(float far, float from, float to, float seconds) =>
        Assert.Equal(seconds, ItemBall.GetFlight(new Vector3(0, from, 0), new Vector3(far, to, 0), 30).Seconds, 0.01f);

    [Fact]
    public void Things_land_on_the_edge_of_the_stage_or_are_not_thrown()
    {
        var stage = new VirtualLiveStageSettings { itemSpawnOffset = -2, itemSpawnAreaSize = new Vector2(5, 1.5f) };
        for (int i = 0; i < 20; i++)
        {
            // From x = 1 and z = -8 this direction crosses z = -2 at x = 1 + 6 * 0.75 = 5.5, a
            // little beyond the stage's 5, so the point is drawn in to the edge.
            Vector3 aside = ItemThrowCalculator.GetSpawnPoint(new(1, 0.5f, -8), new(0.6f, 0, 0.8f), stage)!.Value;
            Assert.Equal(5, aside.X);
            // Z may lie anywhere within half of 1.5 around the offset of -2, hence twenty tries
            // and a range instead of one number.
            Assert.InRange(aside.Z, -2.75f, -1.25f);
        }

        Assert.Null(ItemThrowCalculator.GetSpawnPoint(new(1, 0.5f, -8), -Vector3.UnitZ, stage));
        // Parallel to the edge of the stage, so the line never meets it.
        Assert.Null(ItemThrowCalculator.GetSpawnPoint(new(1, 0.5f, -8), Vector3.UnitX, stage));
        // This one does run towards the stage, but crosses z = -2 only at x = 1 + 6 * 3 = 19, too
        // far out to be drawn in to 5.
        Assert.Null(ItemThrowCalculator.GetSpawnPoint(new(1, 0.5f, -8), Vector3.Normalize(new(3, 0, 1)), stage)); // Past the hall.
    }

    [Fact]
    public void One_jumps_from_the_ground_while_the_show_lets_one_and_others_always()
    {
        var jump = new PlayerJumpSimulator();
        jump.Activate(maxHeight: 1, powerMin: 2, powerMax: 4, gravity: 9.8f, isInfinite: false);
        // The strength is held between 0 and 1 and then spread from powerMin to powerMax: -1
        // counts as 0 and gives 2, 0.5 gives 3, 7 counts as 1 and gives 4.
        Assert.Equal((2, 3, 4), (PlayerJumpSimulator.GetJumpPower(-1), PlayerJumpSimulator.GetJumpPower(0.5f), PlayerJumpSimulator.GetJumpPower(7)));
        Assert.True(jump.Jump(1, isForce: false));
        float highest = 0;
        // Full strength sets out at 4. After ten frames, a sixth of a second, that is about 4 / 6
        // - 4.9 / 36 = 0.53, so the jump is still in the air for the refusal below.
        for (int frame = 0; frame < 10; frame++) highest = MathF.Max(highest, jump.UpdateJump(1 / 60f));
        Assert.InRange(highest, 0.4f, 1);
        Assert.False(jump.Jump(1, isForce: false));
        // Up and down again takes 2 * 4 / 9.8 = 0.82 seconds. Two seconds are ample, and the
        // height must then be exactly 0 and not sink below the floor.
        for (int frame = 0; frame < 120; frame++) jump.UpdateJump(1 / 60f);
        Assert.Equal(0, jump.UpdateJump(1 / 60f));

        jump.Inactivate();
        Assert.False(jump.Jump(1, isForce: false));
        Assert.True(jump.Jump(1, isForce: true));
    }

    [Fact]
    public void A_whole_room_finds_places_of_its_own()
    {
        Vector3[] places = [.. Enumerable.Range(0, VirtualLiveMultiplayConst.MAX_PLAYER).Select(HallPlan.PlaceOf)];
        Assert.All(places, static place => Assert.True(HallPlan.Floor.IsFree(new Vector2(place.X, place.Z))));
        // Each place finds itself in this search, so a single match means that nobody else stands
        // within 0.9.
        Assert.All(places, place => Assert.Single(places, other => Vector3.Distance(place, other) < 0.9f));
    }

    [Fact]
    public void Drags_turn_the_look_and_fingers_that_spread_come_nearer()
    {
        VirtualLiveCameraManager eyes = Templates.Create<VirtualLiveCameraManager>();
        eyes.Setup();
        var place = new SceneObject("eyes") { Transform = { Position = new Vector3(2, 1.5f, -8) } };
        eyes.SetTarget(place);
        Game.Step();
        // Into the faces of whoever stands in the middle of the stage.
        AssertLook(-10.6f, -14);
        Assert.False(((GyroCamera)eyes.VirtualLiveCamera!).IsAstray);

        // One centimetre of finger turns the look by 15 degrees, here from -14 to 1. Going through
        // DegreesOf keeps the test independent of the density of the screen.
        eyes.VirtualLiveCamera!.RotateCamera(VirtualLiveCameraRotater.DegreesOf(new Vector2(VirtualLiveCameraRotater.PixelsPerCentimetre, 0)));
        Game.Step();
        AssertLook(-10.6f, 1);
        // Far more than the look can rise: the pitch stops at -80, short of the zenith where the
        // yaw would lose its meaning, and the yaw stays as it was.
        eyes.VirtualLiveCamera.RotateCamera(new Vector2(0, 300));
        Game.Step();
        AssertLook(-80, 1);

        var gyro = (GyroCamera)eyes.VirtualLiveCamera!;
        Assert.True(gyro.IsAstray);
        gyro.OnPinchScale(2 / 5f);
        Assert.Equal(46, eyes.Camera.FieldOfView, 0.01f);
        gyro.OnPinchScale(3);
        Assert.Equal(25, eyes.Camera.FieldOfView);

        eyes.SwitchCameraType(VirtualLiveCameraType.ThirdPerson);
        Game.Step();
        Assert.Equal(3, Vector3.Distance(eyes.Camera.Transform.Position, place.Transform.Position), 0.001f);
        eyes.SwitchCameraType(VirtualLiveCameraType.FirstPerson);
        Game.Step();
        Assert.Equal(place.Transform.Position, eyes.Camera.Transform.Position);

        void AssertLook(float pitch, float yaw)
        {
            // Read from the camera's real direction and not from the angles that were put in, so
            // limits and the target count too. Pitch is negative upwards; yaw is 0 along +Z and
            // grows towards +X. From x = 2, z = -8 to the middle that is atan(-2 / 8) = -14
            // degrees.
            Vector3 ahead = eyes.Camera.Transform.Forward;
            Assert.Equal(pitch, float.RadiansToDegrees(-MathF.Asin(ahead.Y)), 0.05f);
            Assert.Equal(yaw, float.RadiansToDegrees(MathF.Atan2(ahead.X, ahead.Z)), 0.05f);
        }
    }

    [Theory]
    [InlineData(0.1f, 0.2f, GestureAreaTag.Joystick)]
    [InlineData(0.5f, 0.5f, GestureAreaTag.Action)]
    [InlineData(0.6f, 0.5f, GestureAreaTag.Action)]
    [InlineData(0.9f, 0.9f, GestureAreaTag.None)]
    public void A_finger_does_what_belongs_to_where_it_goes_down(float x, float y, GestureAreaTag tag)
    {
        // Areas overlap and are asked in this order, so the first that holds the finger wins:
        // (0.1, 0.2) lies in all three and is the joystick's. The edge belongs to the area, as 0.6
        // shows for Action.
        var areas = new GestureAreaLayer(new(GestureAreaTag.Joystick, Vector2.Zero, new(0.4f)), new(GestureAreaTag.Action, Vector2.Zero, new(0.6f)), new(GestureAreaTag.Camera, Vector2.Zero, new(0.5f)));
        Assert.Equal(tag, areas.GetAreaTag(new Vector2(x * Screen.Width, y * Screen.Height)));
    }
}
