/*
 * Builds a small stage and films it into a render texture, which a stretched image on a black
 * canvas then shows. OnCreated sets up lights, singers, lamps and floor, then the picture, and
 * last the camera and its PostEffect, which need the picture and the chosen settings. Lens, Focus
 * and Quality are read only there, so they must be set before it runs. The picture, the model and
 * the meshes go into a shared list, which OnDestroyed empties of life.
 */
namespace Velmo;

/// <summary>Three paper singers, one behind the other, between strings of lamps, as the camera of a stage films them.</summary>
[Scene("Near and far through the lens of a stage: focus, glow and light over the picture")]
public sealed class StageLens : DrawnScene
{
    private static readonly Color[] LampColors = [Color.Parse("#FFD166"), Color.Parse("#FF7AA8"), Color.Parse("#6FE3E1")];

    private readonly List<EngineObject> owned = [];

    /// <summary>Off: neither blur nor glow nor tint.</summary>
    public bool Lens { get; set; } = true;

    /// <summary>In metres: the singers stand at 3, 6 and 12.</summary>
    public float Focus { get; set; } = 3;

    public RenderingQuality Quality { get; set; } = RenderingQuality.High;

    protected override void OnCreated()
    {
        var stage = new SceneObject("stage");
        AddLights(stage);
        AddSingers(stage);
        AddLamps(stage);
        AddFloor(stage);

        RawImage film = Place<RawImage>(AddCanvas(new Gradient(Color.Black, Color.Black)), default, default);
        film.RectTransform.Stretch();
        // Takes the screen's size once; nothing here makes it anew when the window changes.
        var picture = new RenderTexture(Screen.Width, Screen.Height);
        film.Texture = picture;
        owned.Add(picture);

        SceneObject camera = CameraUtility.CreateMainCamera(stage);
        // The singers stand at negative Z, so the camera is turned half round to face them.
        camera.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
        camera.FindDeep("Camera")!.Transform.LocalPosition = new Vector3(0, 0.95f, 0);
        camera.FindDeep("parameterTransform")!.Transform.LocalPosition = new Vector3(0, 0, 0.36f);
        // This scale is no size: its X carries the focus distance to the lens.
        camera.FindDeep("parameterTransform")!.Transform.LocalScale = new Vector3(Focus, 0, 0);
        camera.GetComponent<MainCamera>()!.Setup(picture);
        camera.GetComponent<MainCamera>()!.Quality = Quality;
        PostEffect effect = camera.GetComponentInChildren<PostEffect>()!;
        (effect.FocalRegion, effect.TransitionRange) = (1, Lens ? 4 : 0);
        effect.Intensity = Lens ? 0.5f : 0;
        // With Lens off the colours stay as the camera was created with them, and the zeros above
        // switch the effect down.
        if (Lens) (effect.DarkColor, effect.BrightColor, effect.BrightPosition) = (Color.Parse("#74709A"), Color.Parse("#8C8480"), Vector2.One);
        stage.SetLayer(RenderLayers.Find("LiveMV"));
    }

    protected override void OnDestroyed()
    {
        foreach (EngineObject it in owned) it.DestroyImmediate();
    }

    private static void AddLights(SceneObject stage)
    {
        GraphicsUtility.CreateDirectionalLight(stage).Transform.LocalEulerAngles = new Vector3(45, 160, 0);
        GraphicsUtility.CreateAmbientLight(stage).AmbientColor = Color.Parse("#B4B0E0");
        // Fog begins at 8, so the singers at 3 and 6 stand clear of it and the one at 12 stands in
        // it.
        VelmoGlobalSettings settings = GraphicsUtility.CreateGlobalSettings(stage);
        (settings.FogColor, settings.FogStart, settings.FogEnd) = (Color.Parse("#1B1B44"), 8, 40);
    }

    private void AddSingers(SceneObject stage)
    {
        ModelAsset model = PaperSingerModel.Create(PaperSingerModel.Print(), "Velmo/StageModel");
        owned.Add(model);
        foreach ((float x, float distance) in ((float, float)[])[(0.55f, 3), (-0.6f, 6), (-4.2f, 12)])
            model.Create(stage).Transform.LocalPosition = new Vector3(x, 0, -distance);
    }

    private void AddLamps(SceneObject stage)
    {
        // One mesh per colour, shared by all lamps of that colour: a ball of radius 0.05.
        Mesh[] lamps = Array.ConvertAll(LampColors, static color => Sweep("lamp", 12, color, static (u, v) => Ball(u * MathF.Tau, v * MathF.PI) * 0.05f));
        for (int i = 0; i < 45; i++)
        {
            // Three rows of 15; the division i / 15 is whole and gives the row, while along runs
            // from -1 to 1 within it. Lamp 22 is the middle of row 1, at (0, 2.25, -7.1); lamp 44
            // ends row 2, at (8, 3.25, -10.6). The square of along lifts the ends by 0.5, so each
            // string sags. The rows lie at 3.6, 7.1 and 10.6, between the singers' distances.
            float along = i % 15 / 14f * 2 - 1;
            var place = new Vector3(along * (3 + i / 15 * 2.5f), 1.75f + i / 15 * 0.5f + along * along * 0.5f, -3.6f - i / 15 * 3.5f);
            Add(stage, lamps[i % lamps.Length], shine: 1).LocalPosition = place;
        }
    }

    private void AddFloor(SceneObject stage) =>
        Add(stage, Sweep("floor", 1, Color.Parse("#4A4A86"), static (u, v) => new Vector3(u * 40 - 20, 0, 1 - v * 40)), shine: 0);

    private static Mesh Sweep(string name, int steps, Color color, Func<float, float, Vector3> place)
    {
        var surface = new PaperSurface();
        surface.Sweep(steps, steps, color, static _ => default, place);
        return surface.ToMesh(name, []);
    }

    /// <summary>
    /// Each call makes a material of its own, since shine differs between lamps and floor. The
    /// texture is plain white, as the colour was already given to the mesh.
    /// </summary>
    private Transform Add(SceneObject stage, Mesh mesh, float shine)
    {
        owned.Add(mesh);
        var material = new Material(Shader.Find("Velmo/StageModel"));
        material.Values.Set(ShaderPropertyID.MAIN_TEX_ID, Texture.White);
        material.Values.Set(ShaderPropertyID.SHINE_ID, shine);
        var shown = new SceneObject(mesh.Name, stage).AddComponent<MeshRenderer>();
        (shown.Mesh, shown.SharedMaterial) = (mesh, material);
        return shown.Transform;
    }

    /// <summary>
    /// A point on the unit ball: up goes from 0 at the bottom to π at the top, around once about
    /// the Y axis.
    /// </summary>
    private static Vector3 Ball(float around, float up) =>
        new(MathF.Sin(around) * MathF.Sin(up), -MathF.Cos(up), MathF.Cos(around) * MathF.Sin(up));
}
