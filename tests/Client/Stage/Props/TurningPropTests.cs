/*
 * Draws a prop with a real graphics device into small offscreen textures, and checks what depends
 * on the camera that looks at it. The constructor opens a hidden window, creates the device from
 * it, and sets up the prop and a front camera 10 units ahead. Each test adds one component to the
 * prop, moves the cameras, lets frames pass and reads the shader values or the prop's angles.
 */
namespace Velmo.Client.Tests;

/// <summary>These really draw, without a display.</summary>
public sealed class TurningPropTests : ClientTest
{
    private readonly Window window = new("Props", 8, 8, offscreen: true);
    private readonly GraphicsDevice device;
    private readonly SceneObject prop;
    private readonly MeshRenderer renderer;
    private readonly Camera front;

    public TurningPropTests()
    {
        Game.Graphics.Device = device = new GraphicsDevice(window.FindFunction);
        prop = new SceneObject("prop");
        renderer = prop.AddComponent<MeshRenderer>();
        renderer.Values = new ShaderValues();
        front = AddCamera(new Vector3(0, 0, 10));
    }

    public override void Dispose()
    {
        // The device got its functions from the window, so it is disposed before the window.
        base.Dispose();
        device.Dispose();
        window.Dispose();
    }

    [Fact]
    public void A_flare_fades_for_the_camera_from_which_something_hides_it()
    {
        var flare = prop.AddComponent<LiveLightFlare>();
        prop.AddComponent<SphereCollider>().Radius = 0.1f;
        Camera aside = AddCamera(new Vector3(10, 0, 0));
        Dictionary<Camera, float> seen = [];
        front.Drawn += Look;
        aside.Drawn += Look;
        // The wall stands halfway between the flare and the front camera. The camera aside looks
        // along the x axis and keeps its full 1.
        SceneObject wall = new("wall") { Transform = { LocalPosition = new Vector3(0, 0, 5) } };
        wall.AddComponent<BoxCollider>();

        Show(0.9f);
        Show(0.81f);
        // Hidden, the flare keeps 0.9 of its value at a time: 0.9, 0.81, 0.729. The two short
        // frames and the full one after them bring a single such step together.
        Step(2, 1 / 240.0); // Many frames in a second fade no faster.
        Show(0.729f);
        wall.SetActive(false);
        // Visible again, it regains a tenth of what is missing: 0.729 + 0.1 * 0.271 = 0.7561.
        Show(0.7561f);
        flare.Scale = 0.5f;
        Step();
        // The front value was still recovering, yet both cameras read 0.5, so the scale is not
        // multiplied by the fade.
        Assert.Equal((0.5f, 0.5f), (seen[front], seen[aside]));

        // Both cameras draw with the same shader values, so the number is taken as soon as each
        // has drawn, before the other changes it.
        void Look(Camera camera) => seen[camera] = renderer.Values!.Float(ShaderPropertyID.SCALE_ID);

        void Show(float expected)
        {
            Step();
            Assert.Equal((expected, 1), (MathF.Round(seen[front], 4), seen[aside]));
        }
    }

    [Theory]
    [InlineData(LookAtAxis.Axis.X, 315, 0)]
    [InlineData(LookAtAxis.Axis.Y, 0, 90)]
    [InlineData(LookAtAxis.Axis.Z, 0, 0)]
    public void A_thing_turns_about_one_axis_alone(LookAtAxis.Axis axis, float x, float y)
    {
        SceneObject turned = new("turned") { Transform = { LocalEulerAngles = new Vector3(0, 90, 0) } };
        // Without keepWorld the prop takes over its parent's quarter turn, and the expected angles
        // are local to that parent.
        prop.SetParent(turned, keepWorld: false);
        prop.AddComponent<LookAtAxis>().Around = axis;
        // The camera is as far below as it is ahead, which makes 45 degrees about X, read back as
        // 360 - 45 = 315.
        front.Transform.Position = new Vector3(0, -10, 10);
        Step();
        Vector3 angles = prop.Transform.LocalEulerAngles;
        Assert.Equal((x, y, 0), (MathF.Round(angles.X), MathF.Round(angles.Y), MathF.Round(angles.Z)));
    }

    [Fact]
    public void A_billboard_looks_at_the_camera()
    {
        prop.AddComponent<BillboardView>();
        front.Transform.Position = new Vector3(3, 4, 0);
        Step();
        // The camera is 5 away, so the direction to it is (3/5, 4/5, 0).
        Assert.Equal(0, Vector3.Distance(new Vector3(0.6f, 0.8f, 0), prop.Transform.Forward), 0.0001f);
    }

    private static Camera AddCamera(Vector3 place)
    {
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.Target, camera.Transform.Position) = (new RenderTexture(8, 8), place);
        return camera;
    }
}
