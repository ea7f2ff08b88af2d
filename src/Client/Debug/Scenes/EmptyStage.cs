/*
 * Draws a stage through the main camera into a texture that fills the canvas, with people, a crowd
 * and props if wanted. OnCreated sets up light and people, then stage and props, and last the
 * cameras, which need the texture. From then on OnUpdate gives the monitors their time and swings
 * the lights of the crowd. Bundles stay open until OnDestroyed, and one that cannot be opened
 * leaves its part of the scene out.
 */
using Velmo.Live;

namespace Velmo;

/// <summary>A stage of songs by itself, or with some people on it. "./play content look stages" makes its file.</summary>
[Scene("A stage: --set file=data/look/stages/festival.bundle --set time=30 --set wonder=1 --set cast=21,1 --set eye='0 1.4 7.5' --set at='0 1.3 0'")]
public sealed class EmptyStage : DrawnScene
{
    private const float Beat = 0.5f;

    /// <summary>
    /// X and Z on the floor. The first stands in the middle, the others alternate between the sides
    /// and step back; the length of this list limits the cast to five.
    /// </summary>
    private static readonly Vector2[] Places = [new(0, 1), new(1.25f, 0.35f), new(-1.25f, 0.35f), new(2.35f, -0.45f), new(-2.35f, -0.45f)];

    private readonly List<Bundle> bundles = [];
    private RenderTexture picture = null!;
    /// <summary>
    /// Null if the file or its template is missing; OnUpdate then leaves the crowd alone.
    /// </summary>
    private SceneObject? stage, crowd;

    public string File { get; set; } = "data/look/stages/festival.bundle";

    /// <summary>The second of the song that stands still. Below 0 it runs.</summary>
    public float Time { get; set; } = -1;

    /// <summary>How much there is of what only this stage has, and of paper.</summary>
    public float Wonder { get; set; } = 1;

    /// <summary>Further files beside the stage's: balloons, lanterns, flowers, stars; blossoms, bulbs, drops.</summary>
    public string[] Props { get; set; } = [];

    public LiveMonitor.ImageType Screens { get; set; } = LiveMonitor.ImageType.SubCamera;

    /// <summary>Who stands there, by "./play content look models".</summary>
    public int[] Cast { get; set; } = [];

    public Vector3 Eye { get; set; } = new(0, 1.35f, 7.4f);

    public Vector3 At { get; set; } = new(0, 1.55f, 0);

    /// <summary>
    /// Reaches the main camera divided by 100, as the Z of its parameterTransform: 37 becomes 0.37.
    /// </summary>
    public float Angle { get; set; } = 37;

    /// <summary>The light of the air, as songs set it.</summary>
    public Color Air { get; set; } = new(0.86f, 0.83f, 0.9f);

    public GraphicsQuality Quality { get; set; } = GraphicsQuality.High;

    protected override void OnCreated()
    {
        GraphicsUtility.CreateGlobalSettings(SceneObject).Quality = Quality;
        GraphicsUtility.CreateAmbientLight(SceneObject).AmbientColor = Air;
        GraphicsUtility.CreateDirectionalLight(SceneObject).Transform.LocalEulerAngles = new Vector3(38, 150, 0);
        for (int i = 0; i < Math.Min(Cast.Length, Places.Length); i++) AddPerson(i);
        if (Open(File) is { } file)
        {
            stage = file.Load<Template>("stage")?.Create(SceneObject);
            crowd = file.Load<Template>("penlight")?.Create(SceneObject);
            // Props are created further down, so this and the next line do not reach them.
            foreach (LiveMonitor it in SceneObject.GetComponentsInChildren<LiveMonitor>()) it.Image = Screens;
            foreach (StageWonder it in SceneObject.GetComponentsInChildren<StageWonder>()) it.Amount = Wonder;
            if (crowd is not null) AddLights(crowd.GetComponent<PenlightParameter>()!);
        }

        // Looks in the folder of File, so "lanterns" beside festival.bundle is lanterns.bundle.
        // What does not open or has no "decoration" drops out through OfType.
        SceneObject[] props = [.. Props.Select(prop => Open(Path.Join(Path.GetDirectoryName(File), $"{prop}.bundle"))?.Load<Template>("decoration")?.Create(SceneObject)).OfType<SceneObject>()];
        SceneObject root = AddCanvas(new Gradient(Color.Black, Color.Black));
        RawImage film = Place<RawImage>(root, default, default);
        film.RectTransform.Stretch();
        // Has to exist before the main camera is set up, which takes it as its target.
        film.Texture = picture = new RenderTexture(Screen.Width, Screen.Height);
        SceneObject main = CameraUtility.CreateMainCamera(SceneObject);
        main.SetLayer(RenderLayers.Default);
        main.GetComponent<MainCamera>()!.Setup(picture);
        PostEffect lens = main.GetComponentInChildren<PostEffect>()!;
        (lens.Quality, lens.TransitionRange) = (RenderingQuality.High, 14);
        lens.GetComponent<Camera>()!.Layers = RenderLayers.Mask("Default");
        lens.Transform.LocalPosition = Eye;
        lens.Transform.LookAt(At);
        // What is no part of the stage hangs before the lens.
        foreach (SceneObject prop in props.Where(static prop => prop.Children.Count > 0)) prop.AddComponent<CameraDecoration>().Setup(lens.GetComponent<Camera>()!);
        // These values travel in a transform: the angle in its position, the distance Eye.Z in its
        // scale.
        Transform parameters = main.FindDeep("parameterTransform")!.Transform;
        (parameters.LocalPosition, parameters.LocalScale) = (new Vector3(0, 0, Angle / 100), new Vector3(Eye.Z, 0, 0));
        Film();
    }

    protected override void OnUpdate()
    {
        // Engine.Time is written out because the property Time hides the class here.
        float time = Time >= 0 ? Time : (float)Engine.Time.SinceSceneLoad;
        LiveMonitor.MusicTime = time;
        if (crowd is null) return;
        // One swing to and fro takes four beats, or 2 seconds: at 0.5 the sine is 1 and ArmRoll
        // 0.28, at 1 both are 0, at 1.5 the arms are farthest on the other side.
        float swing = MathF.Sin(time / Beat * MathF.PI / 2);
        var key = crowd.FindDeep("Anim_00")!.GetComponent<PenlightAnimationKey>()!;
        (key.ArmRoll, key.HandRoll) = (swing * 0.28f, swing * 0.12f);
    }

    protected override void OnDestroyed()
    {
        picture.DestroyImmediate();
        bundles.ForEach(static bundle => bundle.Close(withAssets: true));
    }

    private Bundle? Open(string file)
    {
        // The property File hides the class, hence the full name. Callers get null after the
        // warning and go on without the bundle.
        Bundle? bundle = System.IO.File.Exists(file) ? Bundle.Open(file) : null;
        if (bundle is null) Log.Warning($"{file} is not there: ./play content look");
        else bundles.Add(bundle);
        return bundle;
    }

    private void AddPerson(int i)
    {
        // A person without a file leaves the place empty, since nobody moves up. The folder is
        // fixed and does not follow File.
        if (Open($"data/look/models/{Cast[i]:00}.bundle") is not { } bundle) return;
        // The index is the place in the formation too, and the two lights below must carry the
        // same number to belong to this model.
        CharacterModel model = DressedPerson.Assemble(bundle, 1.58f, i);
        model.SceneObject.SetParent(SceneObject);
        // Set after the parent, so it counts from the scene's object; the springs are reset once
        // the model stands there.
        model.Transform.LocalPosition = new Vector3(Places[i].X, 0, Places[i].Y);
        model.ResetSpringBone();
        GraphicsUtility.CreateCharacterAmbientLight(i, SceneObject).Color = Air;
        GraphicsUtility.CreateCharacterRimLight(i, SceneObject).Color = new Color(0.6f, 0.5f, 0.7f);
    }

    private static void AddLights(PenlightParameter crowd)
    {
        crowd.Initialize();
        // Three colours for Color_00 to Color_02, each with full weight; the list and the loop
        // must stay equally long.
        for (int i = 0; i < 3; i++)
        {
            PenlightColor color = crowd.SceneObject.FindDeep($"Color_0{i}")!.GetComponent<PenlightColor>()!;
            (color.Color, color.Weight) = (Color.Parse(((ReadOnlySpan<string>)["#FF5C96", "#4AB8FF", "#FFC94A"])[i]), 1);
        }

        // The same key that OnUpdate swings. Here it gets its weight and what stays constant,
        // there only the two rolls.
        var key = crowd.SceneObject.FindDeep("Anim_00")!.GetComponent<PenlightAnimationKey>()!;
        (key.Weight, key.ArmLength, key.ElbowPosition) = (1, 0.5f, new Vector3(0, 1.25f, 0));
        (key.ArmRandomness, key.HandRandomness, key.YawRandomness) = (new Vector2(0.12f, 0.1f), new Vector2(0.2f, 0.15f), 0.2f);
    }

    /// <summary>For the screens: whoever stands in the middle.</summary>
    private void Film()
    {
        Camera close = new SceneObject("close", SceneObject).AddComponent<Camera>();
        (close.IsOrthographic, close.FieldOfView, close.Near, close.Order, close.Layers) = (false, 24, 0.1f, -2, RenderLayers.Mask("Default"));
        close.Transform.Position = new Vector3(0.5f, 1.35f, 3.2f);
        // The first of Places has X 0 and Z 1, so this looks at whoever is first in Cast, from 2.2
        // in front and slightly to one side.
        close.Transform.LookAt(new Vector3(0, 1.32f, 1));
        close.SceneObject.AddComponent<MonitorCamera>();
    }
}
