/*
 * Checks the way between screen and world and the order in which cameras draw. No graphics device
 * is attached, so the tests look at returned places and at the cameras' events instead of pixels.
 */
namespace Velmo.Engine.Tests;

public class CameraTests : GameTest
{
    [Theory]
    [InlineData(true, 960, 540, 7, 0, 0, 7)]
    [InlineData(true, 1920, 1080, 7, 8.888889, 5, 7)] // Half the height is 5 units.
    [InlineData(false, 960, 540, 7, 0, 0, 7)]
    [InlineData(false, 960, 1080, 10, 0, 10, 10)] // 90° up and down: as high as far.
    public void Screen_and_world_lead_to_each_other(
        bool isOrthographic, float x, float y, float depth, float worldX, float worldY, float worldZ)
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.FieldOfView) = (isOrthographic, 90);
        AssertNear(new Vector3(worldX, worldY, worldZ), camera.ScreenToWorld(new Vector3(x, y, depth)));

        // Looking to the right, from elsewhere: what was ahead lies to the right of the place.
        camera.Transform.LocalEulerAngles = new Vector3(0, 90, 0);
        camera.Transform.LocalPosition = new Vector3(1, 2, 3);
        // A quarter turn about y sends ahead to +x and right to -z: the second row's (8.888889, 5,
        // 7) becomes (8, 7, -5.888889).
        var turned = new Vector3(1 + worldZ, 2 + worldY, 3 - worldX);
        AssertNear(turned, camera.ScreenToWorld(new Vector3(x, y, depth)));
        // These are pixels up to 1920, where neighbouring floats lie further apart than the
        // default tolerance.
        AssertNear(new Vector3(x, y, depth), camera.WorldToScreen(turned), 0.01f);
    }

    [Fact]
    public void Cameras_draw_in_order_while_they_are_on()
    {
        List<string> drawn = [];
        Camera[] cameras = [.. new[] { 5, -1, 0 }.Select(order =>
        {
            var camera = new SceneObject($"Camera {order}").AddComponent<Camera>();
            camera.Order = order;
            camera.Drawn += it => drawn.Add(it.Name);
            return camera;
        })];
        // The camera of order 0 switches off the one of order 5 before its turn comes, so that one
        // is missing from the frame.
        cameras[2].Drawing += _ => cameras[0].Enabled = false;
        Step();
        Assert.Equal(["Camera -1", "Camera 0"], drawn);
        // Draw works on a camera that is off, and still raises Drawn.
        cameras[0].Draw();
        Assert.Equal("Camera 5", drawn[^1]);
    }

    [Fact]
    public void Without_a_device_cameras_run_and_effects_wait()
    {
        var camera = new SceneObject("Camera").AddComponent<Camera>();
        // A throw here fails the test even if the engine catches and logs it, since Dispose
        // rejects error lines.
        camera.ImageEffect = (_, _) => Assert.Fail("There is no picture");
        Step();
    }

    private static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-4f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"Expected {expected}, got {actual}");
}
