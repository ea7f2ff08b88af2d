/*
 * Builds the stage with its camera and lights, and moves them by sliders, fingers and keys.
 * CreateStage must run before the rest, which uses what it makes. Angles, zoom and colours live in
 * the controls, while the height of the camera lives in cameraRoot. Each frame OnUpdate changes
 * those values and Place carries them to the camera and lights; OnLateUpdate then fits the picture
 * to the screen and draws the guide lines.
 */
namespace Velmo;

/// <summary>The camera, which fingers and keys turn, and three lights.</summary>
public sealed partial class FittingRoomController
{
    /// <summary>Degrees a second.</summary>
    private const float CameraRotateSpeed = 100, DirectionalLightRotateSpeed = 100;

    private const float HighestRoot = 1.8f, Distance = 2.65f;

    /// <summary>Lines are seen by every camera: here that of the interface does not look.</summary>
    private const float FarAway = 200;

    /// <summary>
    /// Heights above the stage's origin; OnLateUpdate draws a level line at each while guideLine is
    /// on.
    /// </summary>
    private static readonly float[] GuideHeights = [0, 1.4f, 1.5f, 1.6f, 1.7f, 1.8f];
    private static readonly Color GuideColour = new(0.4f, 0.4f, 0.4f), LightColour = Color.Parse("#FF0000");

    [Part] private readonly RawImage characterImage = null!;
    [Part] private readonly FittingSlider cameraRotateX = null!;
    [Part] private readonly FittingSlider cameraRotateY = null!;
    [Part] private readonly FittingSlider cameraZoom = null!;
    [Part] private readonly CustomToggle guideLine = null!;
    [Part] private readonly CustomToggle cameraAutoRotate = null!;
    [Part] private readonly CustomToggle lightAutoRotate = null!;
    [Part] private readonly FittingSlider directionalRotateX = null!;
    [Part] private readonly FittingSlider directionalRotateY = null!;
    [Part] private readonly FittingSlider rimRotateX = null!;
    [Part] private readonly FittingSlider rimRotateY = null!;
    [Part] private readonly FittingColour ambientColour = null!;
    [Part] private readonly FittingColour rimColour = null!;
    [Part] private readonly SceneObject directionalPanel = null!;
    [Part] private readonly SceneObject rimPanel = null!;

    /// <summary>
    /// The character's model is hung under it too, so CreateStage has to come before Load.
    /// </summary>
    private SceneObject stage = null!;
    private Transform cameraRoot = null!;
    private Camera camera = null!;
    private RenderTexture? cameraTexture;
    private VelmoDirectionalLight directionalLight = null!;
    private VelmoCharacterAmbientLight ambientLight = null!;
    private VelmoCharacterRimLight rimLight = null!;

    /// <summary>
    /// Needs cameraRoot, so CreateStage calls it only after making that. Zoom, projection and the
    /// toggles stay as they are. ChangeMotion returns at once while the motion list has no caption.
    /// </summary>
    public void OnClickReset()
    {
        (cameraRotateX.Value, cameraRotateY.Value) = (10, Yaw);
        (directionalRotateX.Value, directionalRotateY.Value) = (45, -60);
        (rimRotateX.Value, rimRotateY.Value) = (0, 0);
        (ambientColour.Colour, rimColour.Colour) = (new Color(0.5f, 0.5f, 0.5f), Color.Black);
        cameraRoot.LocalPosition = new Vector3(0, 0.8f, 0);
        motionSelector.Choose("");
        ChangeMotion();
    }

    public void OnChangeProjection(bool isOrthographic)
    {
        camera.IsOrthographic = isOrthographic;
        // Looks straight from the front when perspective is switched off. Switching it on again
        // does not bring the former angles back.
        if (isOrthographic) (cameraRotateX.Value, cameraRotateY.Value) = (0, 0);
    }

    public void TurnCamera(PointerGestureData data)
    {
        // Both directions are measured by the width, so a finger's way counts the same on tall and
        // wide screens. On a width of 1000, a drag of 250 sideways turns by 90 degrees, and one of
        // 250 along Y changes the tilt by −22.5.
        Vector2 share = data.DragDelta[0] / Screen.Width;
        cameraRotateX.Value += share.Y * -90;
        // Around keeps the angle within the half circles on both sides of zero: 190 becomes (190 +
        // 540) % 360 − 180 = −170.
        cameraRotateY.Value = Around(cameraRotateY.Value + share.X * 360);
    }

    public void ZoomCamera(PointerGestureData data)
    {
        cameraZoom.Value += data.DeltaScale / Screen.Width;
        // Takes the mean way of two fingers, so the gesture must bring two drags. On a width of
        // 1000, +100 from both gives 200 / −2 / 1000, which lowers the camera by 0.1.
        Lift((data.DragDelta[0].Y + data.DragDelta[1].Y) / -2 / Screen.Width);
    }

    protected override void OnUpdate()
    {
        if (cameraAutoRotate.IsOn) cameraRotateY.Value = Around(cameraRotateY.Value + Time.DeltaTime * CameraRotateSpeed);
        if (lightAutoRotate.IsOn) directionalRotateY.Value = Around(directionalRotateY.Value + Time.DeltaTime * DirectionalLightRotateSpeed);
        // Times DeltaTime, so that a held key zooms equally fast at any frame rate.
        cameraZoom.Value += Input.Axes.X * Time.DeltaTime;
        Lift(Input.Axes.Y * Time.DeltaTime);
        Place();
    }

    protected override void OnLateUpdate()
    {
        cameraTexture!.Resize(Screen.Width, Screen.Height);
        // Without its height and brought back to length one, the camera's right keeps the guide
        // lines level and one unit long to each side, however the camera is tilted.
        Vector3 right = Vector3.Normalize(camera.Transform.Right * new Vector3(1, 0, 1)), root = cameraRoot.Position, origin = stage.Transform.Position;
        Graphics graphics = GameLoop.Current.Graphics;
        foreach (float height in guideLine.IsOn ? GuideHeights : [])
            graphics.DrawLine(origin + new Vector3(0, height, 0) - right, origin + new Vector3(0, height, 0) + right, GuideColour);
        // Runs one unit from the camera's root against the light's direction, thus towards where
        // it comes from, and is drawn only while its panel is seen.
        if (directionalPanel.ActiveInHierarchy) graphics.DrawLine(root, root - directionalLight.Transform.Forward, LightColour);
        if (rimPanel.ActiveInHierarchy) graphics.DrawLine(root, root - rimLight.Transform.Forward, LightColour);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // The texture is made here and so must be freed here. It is null if the scene ends before
        // CreateStage.
        cameraTexture?.DestroyImmediate();
    }

    /// <summary>From −180 to 180 degrees.</summary>
    private static float Around(float degrees) => (degrees + 540) % 360 - 180;

    /// <summary>
    /// Stops at the floor and at HighestRoot: from 1.7, a lift of 0.3 ends at 1.8. X and Z are set
    /// to zero each time.
    /// </summary>
    private void Lift(float by) => cameraRoot.LocalPosition = new Vector3(0, Math.Clamp(cameraRoot.LocalPosition.Y + by, 0, HighestRoot), 0);

    private void CreateStage()
    {
        stage = new SceneObject("stage") { Transform = { LocalPosition = new Vector3(FarAway, 0, 0) } };
        GraphicsUtility.CreateGlobalSettings(stage);
        GraphicsUtility.CreateGlobalSpotLight(stage).Transform.LocalPosition = default;
        directionalLight = GraphicsUtility.CreateDirectionalLight(stage);
        ambientLight = GraphicsUtility.CreateCharacterAmbientLight(0, stage);
        ambientLight.Intensity = ModelRenderStudioBase.NeutralIntensity;
        GraphicsUtility.CreateAmbientLight(stage);
        rimLight = GraphicsUtility.CreateCharacterRimLight(0, stage);

        // The camera hangs at Distance from this root and is turned by 180 degrees to look back at
        // it. Turning the root therefore swings the camera around the person.
        cameraRoot = new SceneObject("cameraRoot", stage).Transform;
        camera = new SceneObject("camera", cameraRoot.SceneObject).AddComponent<Camera>();
        (camera.Transform.LocalPosition, camera.Transform.LocalEulerAngles) = (new Vector3(0, 0, Distance), new Vector3(0, 180, 0));
        // One texture serves as the camera's target and as the image on screen, so both must be
        // set together if it is ever replaced.
        characterImage.Texture = camera.Target = cameraTexture = new RenderTexture(Screen.Width, Screen.Height) { Samples = 4 };
        (camera.IsOrthographic, camera.Near, camera.Order, camera.BackgroundColor) = (false, 0.1f, -100, Color.Clear);
        // The camera takes in this layer alone, and the stage is put on it next. The two names
        // must agree, or the stage would not be seen.
        camera.Layers = RenderLayers.Mask("ModelStudio");
        stage.SetLayer(RenderLayers.Find("ModelStudio"));
        OnClickReset();
        Place();
    }

    /// <summary>
    /// Sets the values for both projections, so OnChangeProjection need only switch. Zoom 0 gives a
    /// field of view of 50 and a half height of 1.2; zoom 1 gives 50 / 4 = 12.5 and 0.5.
    /// </summary>
    private void Place()
    {
        cameraRoot.LocalEulerAngles = new Vector3(-cameraRotateX.Value, cameraRotateY.Value, 0);
        (camera.FieldOfView, camera.HalfHeight) = (50 / (cameraZoom.Value * 3 + 1), 1.2f - 0.7f * cameraZoom.Value);
        // Its values say where the light comes from.
        directionalLight.Transform.LocalEulerAngles = new Vector3(directionalRotateX.Value, 180 - directionalRotateY.Value, 0);
        rimLight.Transform.LocalEulerAngles = new Vector3(-rimRotateX.Value, rimRotateY.Value, 0);
        (ambientLight.Color, rimLight.Color) = (ambientColour.Colour, rimColour.Colour);
    }
}
