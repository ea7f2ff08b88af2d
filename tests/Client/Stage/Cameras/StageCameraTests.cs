/*
 * Checks how cameras of a stage, and what hangs before them, are placed in a frame. Each test
 * builds its own objects, sets their inputs, and lets Step apply them before it looks at the
 * transforms.
 */
namespace Velmo.Client.Tests;

public sealed class StageCameraTests : ClientTest
{
    [Theory]
    [InlineData(CameraAdjustment.Target.Character1, 0.1f)]
    [InlineData(CameraAdjustment.Target.Character3, 0)]
    [InlineData(CameraAdjustment.Target.None, 0)]
    public void A_camera_is_as_high_as_whom_it_follows(CameraAdjustment.Target who, float height)
    {
        SceneObject camera = CameraUtility.CreateSubCamera(null);
        // The height of 5 has to be replaced, not added to, while X and Z stay. The 0.1 expected
        // in the first row equals 1.7 minus 1.6.
        camera.Transform.LocalPosition = new Vector3(1, 5, 2);
        var adjustment = camera.GetComponent<CameraAdjustment>()!;
        adjustment.SetCharacterHeight([1.55f, 1.7f, 1.6f]);
        adjustment.Follows = who;
        Step();
        Assert.Equal(0, Vector3.Distance(new Vector3(1, height, 2), camera.Transform.LocalPosition), 0.0001f);
    }

    [Fact]
    public void The_monitors_camera_looks_at_its_target()
    {
        SubCamera camera = CameraUtility.CreateSubCamera(null).GetComponentInChildren<SubCamera>()!;
        (camera.ActiveTarget, camera.Target) = (true, new SceneObject("singer").Transform);
        camera.Target.Position = new Vector3(3, 4, -5);
        camera.Transform.Position = new Vector3(1, 1, 1);
        Step();
        // From (1, 1, 1) to (3, 4, -5) is (2, 3, -6), which is 7 long.
        Assert.Equal(0, Vector3.Distance(Vector3.Normalize(new Vector3(2, 3, -6)), camera.Transform.Forward), 0.0001f);
        // A level right axis means that the camera does not roll.
        Assert.Equal(0, camera.Transform.Right.Y, 0.0001f);

        // A frame without the target passes if it throws nothing.
        camera.Target.SceneObject.DestroyImmediate();
        Step();
    }

    /// <summary>Before a camera that shows 60° at 16:9 it covers as much of the width in every window.</summary>
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    public void A_decoration_sticks_to_the_camera(int width, int height)
    {
        Game.Display.SetSize(width, height);
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        camera.FieldOfView = VelmoCameraAspect.CalculateVerticalFov(60);
        var decoration = new SceneObject("flowers").AddComponent<CameraDecoration>();
        decoration.Setup(camera);
        Step();
        // At a distance of 0.15, half the height seen at 60° is 0.15 × tan 30° = 0.0866.
        Assert.Equal((new Vector3(0, 0, 0.15f), 0.0866f), (decoration.Transform.LocalPosition, MathF.Round(decoration.Transform.LocalScale.X, 4)));
    }
}
