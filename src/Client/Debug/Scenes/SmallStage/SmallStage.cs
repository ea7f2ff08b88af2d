/*
 * Builds a small concert stage out of generated meshes and moves it to a steady beat. OnCreated
 * sets up lights, floor, singers, lamps, screens and crowd, then a main camera that draws into a
 * texture shown on a canvas, and a close camera for the side screens. OnUpdate derives all
 * movement from the time since the scene was loaded: it swings the singers and sets the two
 * animation keys of the crowd, so both keep the same beat. Most things seen are made through Show,
 * which gives each renderer its own material.
 */
using Velmo.Live;

namespace Velmo;

/// <summary>
/// A stage in front of a crowd. People swing their lights in the colours of those who sing, screens show the middle singer, lamps fade when
/// somebody stands before them, and feet have shadows. The lights next to us are single ones, each with a movement of its own.
/// </summary>
[Scene("A stage with penlights, screens, flares and shadows")]
public sealed class SmallStage : DrawnScene
{
    /// <summary>
    /// Beat is in seconds, so there are 120 beats a minute. StageHeight is how far the crowd's
    /// ground lies below the stage, whose surface is at height 0.
    /// </summary>
    private const float Beat = 0.5f, StageHeight = 1.1f;

    private static readonly Color[] Colors = [Color.Parse("#FF5C96"), Color.Parse("#4AB8FF"), Color.Parse("#FFC94A")];

    private readonly List<SceneObject> singers = [];
    private RenderTexture picture = null!;
    private PenlightParameter crowd = null!;

    /// <summary>How many of the crowd have their light on.</summary>
    public float Lights { get; set; } = 1;

    protected override void OnCreated()
    {
        GraphicsUtility.CreateGlobalSettings(SceneObject);
        GraphicsUtility.CreateAmbientLight(SceneObject);
        GraphicsUtility.CreateDirectionalLight(SceneObject).Transform.LocalEulerAngles = new Vector3(50, 150, 0);
        AddFloor();
        AddSingers();
        // Five lamps stand from x = -3 to 3 along the back of the stage.
        for (int i = 0; i < 5; i++) AddLamp(new Vector3((i - 2) * 1.5f, 1.15f, -1.9f));
        AddScreen(new Vector3(0, 3.6f, -2.4f), 4.2f, LiveMonitor.ImageType.AnimationSheet);
        AddScreen(new Vector3(-4.4f, 2.7f, -2.1f), 3.2f, LiveMonitor.ImageType.SubCamera);
        AddScreen(new Vector3(4.4f, 2.7f, -2.1f), 3.2f, LiveMonitor.ImageType.SubCamera);
        AddCrowd();
        AddFriends();

        SceneObject root = AddCanvas(new Gradient(Color.Black, Color.Black));
        RawImage film = Place<RawImage>(root, default, default);
        film.RectTransform.Stretch();
        // The main camera draws into this picture and the canvas shows it, so it must exist before
        // AddMainCamera hands it on.
        film.Texture = picture = new RenderTexture(Screen.Width, Screen.Height);
        AddMainCamera(new Vector3(0, 2.3f, 12.5f), new Vector3(0, 2, 0), 34);
        // Aims at the middle singer, who sways but does not hop and so stays in view.
        Camera close = AddCamera(new Vector3(0.4f, 1.3f, 2.4f), new Vector3(0, 1.2f, 0), 28, -2);
        close.BackgroundColor = Color.Parse("#33336B");
        close.SceneObject.AddComponent<MonitorCamera>();
    }

    protected override void OnUpdate()
    {
        // One unit of beat is half a second. The swing takes four beats for a full cycle: 0 at the
        // start, 1 after 0.5 s, 0 after 1 s, -1 after 1.5 s. The hit is its absolute value and so
        // peaks on every second beat.
        float time = (float)Time.SinceSceneLoad, beat = time / Beat, swing = MathF.Sin(beat * MathF.PI / 2), hit = MathF.Abs(MathF.Sin(beat * MathF.PI / 2));
        LiveMonitor.MusicTime = time;
        crowd.ViewThreshold = Lights;
        PenlightAnimationKey sway = Key("Anim_00"), punch = Key("Anim_01");
        sway.ArmRoll = swing * 0.28f;
        sway.HandRoll = swing * 0.12f;
        // The arm's pitch runs from 0.45 between hits down to 0.05 at a hit.
        punch.ArmPitch = 0.45f - hit * 0.4f;
        for (int i = 0; i < singers.Count; i++)
        {
            // Each hop cycle lasts six beats, and only its positive half lifts the singer, by up
            // to 0.2. The first singer is up during beats 0 to 3, the third during beats 2 to 5,
            // and the middle one stays on the ground.
            float hop = MathF.Max(0, MathF.Sin((beat + i * 2) * MathF.PI / 3)) * (i == 1 ? 0 : 0.2f);
            singers[i].Transform.LocalPosition = new Vector3((i - 1) * 1.7f + swing * 0.35f, hop, 0);
            // Both arms turn by the same amount in the same direction: at full swing the left one
            // is at -120 and the right one at 40 degrees.
            singers[i].FindDeep("Left_Arm")!.Transform.LocalEulerAngles = new Vector3(0, 0, -80 - 40 * swing);
            singers[i].FindDeep("Right_Arm")!.Transform.LocalEulerAngles = new Vector3(0, 0, 80 - 40 * swing);
        }
    }

    /// <summary>
    /// The scene made this texture itself and has to release it.
    /// </summary>
    protected override void OnDestroyed() => picture.DestroyImmediate();

    /// <summary>
    /// Looks below the crowd's object, so it works only after AddCrowd has assigned and initialized
    /// the crowd.
    /// </summary>
    private PenlightAnimationKey Key(string name) => crowd.SceneObject.FindDeep(name)!.GetComponent<PenlightAnimationKey>()!;

    private void AddMainCamera(Vector3 place, Vector3 target, float angle)
    {
        SceneObject main = CameraUtility.CreateMainCamera(SceneObject);
        main.SetLayer(RenderLayers.Default);
        main.GetComponent<MainCamera>()!.Setup(picture);
        PostEffect lens = main.GetComponentInChildren<PostEffect>()!;
        (lens.Quality, lens.TransitionRange) = (RenderingQuality.High, 12);
        lens.GetComponent<Camera>()!.Layers = RenderLayers.Mask("Default");
        lens.Transform.LocalPosition = place;
        // The direction depends on the position, so the position is set first.
        lens.Transform.LookAt(target);
        // Angle and distance are passed on through a transform: an angle of 34 becomes z = 0.34,
        // and the distance to the target, about 12.5 here, becomes the x scale.
        Transform parameters = main.FindDeep("parameterTransform")!.Transform;
        (parameters.LocalPosition, parameters.LocalScale) = (new Vector3(0, 0, angle / 100), new Vector3(Vector3.Distance(place, target), 0, 0));
    }

    private static Camera AddCamera(Vector3 place, Vector3 target, float angle, int order)
    {
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.FieldOfView, camera.Near, camera.Order) = (false, angle, 0.1f, order);
        camera.Layers = RenderLayers.Mask("Default");
        camera.Transform.Position = place;
        camera.Transform.LookAt(target);
        return camera;
    }

    private void AddSingers()
    {
        // The model is printed once, and the three singers are created from it.
        ModelAsset model = PaperSingerModel.Create(PaperSingerModel.Print(), "Velmo/StageModel");
        for (int i = 0; i < 3; i++)
        {
            SceneObject singer = model.Create(SceneObject);
            // The toes are added before CharacterShadow.Create, so that it receives a singer who
            // has them.
            _ = new SceneObject("Left_Toe", singer) { Transform = { LocalPosition = new Vector3(-0.08f, 0, 0.06f) } };
            _ = new SceneObject("Right_Toe", singer) { Transform = { LocalPosition = new Vector3(0.08f, 0, 0.06f) } };
            CharacterShadow.Create(singer);
            // Reaches from the feet to a height of 1.5, which gives the singer a body that can
            // stand before a lamp.
            var body = singer.AddComponent<CapsuleCollider>();
            (body.Center, body.Radius, body.Height) = (new Vector3(0, 0.75f, 0), 0.2f, 1.5f);
            singers.Add(singer);
        }
    }

    private void AddFloor()
    {
        var floor = new PaperSurface();
        // The first sweep is the stage's surface, 13 wide and from z = 2 back to -3. The second is
        // its front wall at z = 2, from the crowd's ground up to 0.
        floor.Sweep(1, 1, Color.Parse("#6A5FA8"), static _ => new BoneWeights(0), static (u, v) => new Vector3((u - 0.5f) * 13, 0, 2 - v * 5));
        floor.Sweep(1, 1, Color.Parse("#2C2658"), static _ => new BoneWeights(0), static (u, v) => new Vector3((u - 0.5f) * 13, (v - 1) * StageHeight, 2));
        Show("floor", floor.ToMesh("floor", []), "Velmo/StageModel");
    }

    private void AddCrowd()
    {
        // A fixed seed places the crowd the same way in each run.
        var random = new RandomNumbers(7);
        var people = new Vector3[260];
        // Ten rows of 26 people: number 30 is in column 4 of row 1, at x = (4 - 12.5) * 0.46 =
        // -3.91 and z = 3.4 + 0.62 = 4.02, before the random shift.
        for (int i = 0; i < people.Length; i++)
            people[i] = new Vector3((i % 26 - 12.5f) * 0.46f + random.Range(-0.15f, 0.15f), -StageHeight, 3.4f + i / 26 * 0.62f + random.Range(-0.2f, 0.2f));
        MeshRenderer lights = Show("penlights", PenlightMesh.Create(people), "Velmo/Penlights");
        // Lamps have order 2, the crowd 3 and the single lights 4, which sorts them from the back
        // to the front.
        lights.SortingOrder = 3;
        crowd = lights.SceneObject.AddComponent<PenlightParameter>();
        crowd.Initialize();
        for (int i = 0; i < Colors.Length; i++)
        {
            // The middle singer's colour gets twice the weight of the others.
            PenlightColor color = crowd.SceneObject.FindDeep($"Color_0{i}")!.GetComponent<PenlightColor>()!;
            (color.Color, color.Weight) = (Colors[i], i == 1 ? 2 : 1);
        }

        // Swaying weighs three times as much as punching. OnUpdate moves these same two keys, so
        // the names must agree.
        foreach ((string name, float weight) in (ReadOnlySpan<(string, float)>)[("Anim_00", 3), ("Anim_01", 1)])
        {
            PenlightAnimationKey key = Key(name);
            (key.Weight, key.ArmLength, key.ElbowPosition) = (weight, 0.5f, new Vector3(0, 1.25f, 0));
            (key.ArmRandomness, key.HandRandomness, key.YawRandomness) = (new Vector2(0.12f, 0.1f), new Vector2(0.2f, 0.15f), 0.2f);
        }
    }

    private void AddFriends()
    {
        Mesh light = PenlightMesh.Create(Vector3.Zero);
        // One texel for each singer's colour, without smoothing, so that neighbouring colours do
        // not mix.
        var palette = new Texture(Colors.Length, 1) { IsSmooth = false };
        palette.Write([.. Colors.SelectMany(static it => (byte[])[(byte)(it.R * 255), (byte)(it.G * 255), (byte)(it.B * 255), 255])]);
        // Each curve of the two movements ends on the value it began with, so a repeat joins
        // without a jump.
        PenlightAnimation swing = PenlightAnimation.Parse("rotateZ 0:-0.6 0.25:0.6 0.5:-0.6 0.75:0.6 1:-0.6, offsetTime 0.1");
        PenlightAnimation wave = PenlightAnimation.Parse("rotateX 0:0.9 0.25:0 0.5:0.9 0.75:0 1:0.9, positionY 0:0 0.25:0.08 0.5:0 0.75:0.08 1:0");
        // The six lights stand at z = 9.4, between the last row of the crowd, at most 9.18, and
        // the camera at 12.5.
        for (int i = 0; i < 6; i++)
        {
            MeshRenderer renderer = Show("penlight", light, "Velmo/Penlight");
            (renderer.SortingOrder, renderer.Transform.LocalPosition) = (4, new Vector3((i - 2.5f) * 0.42f, 1.3f + i % 2 * 0.08f, 9.4f));
            renderer.SharedMaterial!.Values.Set(ModelAsset.MainTexture, palette);
            Penlight penlight = renderer.SceneObject.AddComponent<Penlight>();
            penlight.SetMotion(i % 2 == 0 ? swing : wave);
            // Points at the middle of a texel in the palette: 1/6, 1/2 or 5/6.
            penlight.SetColor((i % 3 + 0.5f) / 3);
        }
    }

    private void AddLamp(Vector3 place)
    {
        MeshRenderer glare = Show("lamp", CreatePanel(1.5f, 1.5f), "Velmo/Flare");
        (glare.SortingOrder, glare.Transform.LocalPosition) = (2, place);
        glare.SceneObject.AddComponent<SphereCollider>().Radius = 0.1f;
        glare.SceneObject.AddComponent<BillboardView>();
        glare.SceneObject.AddComponent<LiveLightFlare>().Color = Color.Parse("#FFE2A8");
    }

    private void AddScreen(Vector3 place, float width, LiveMonitor.ImageType image)
    {
        MeshRenderer screen = Show("screen", CreatePanel(width, width * 9 / 16), "Velmo/Monitor");
        screen.Transform.LocalPosition = place;
        // The sheet has 4 by 2 pictures, so 8 a second show it once through in a second. The tile
        // counts must match the columns and rows in CreateSheet.
        LiveMonitor monitor = screen.SceneObject.AddComponent<LiveMonitor>();
        (monitor.Image, monitor.TileX, monitor.TileY, monitor.Fps) = (image, 4, 2, 8);
        // Only the sheet is given a texture here. The other two screens are meant for the close
        // camera's picture.
        if (image == LiveMonitor.ImageType.AnimationSheet) screen.SharedMaterial!.Values.Set(ModelAsset.MainTexture, CreateSheet());
    }

    private MeshRenderer Show(string name, Mesh mesh, string shader)
    {
        // A new material each time lets a caller set values, such as the palette or the sheet,
        // without changing other renderers.
        MeshRenderer renderer = new SceneObject(name, SceneObject).AddComponent<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shader.Find(shader)));
        return renderer;
    }

    /// <summary>Faces the crowd, whose right is at −X.</summary>
    private static Mesh CreatePanel(float width, float height)
    {
        var mesh = new Mesh();
        // Begins at +X, the crowd's left, where u is 0. Thus u grows towards the crowd's right and
        // pictures are not mirrored.
        mesh.SetPositions([new(width / 2, -height / 2, 0), new(width / 2, height / 2, 0), new(-width / 2, height / 2, 0), new(-width / 2, -height / 2, 0)]);
        mesh.SetUv(0, [Vector2.Zero, Vector2.UnitY, Vector2.One, Vector2.UnitX]);
        mesh.SetTriangles([0, 1, 2, 0, 2, 3]);
        return mesh;
    }

    /// <summary>Eight pictures of rings that run outwards, in the colours of the singers.</summary>
    private static Texture CreateSheet()
    {
        const int width = 512, height = 144, columns = 4, rows = 2;
        byte[] pixels = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            (int x, int y) = (i % width, i / width);
            // Numbers run from left to right, and the rows with the highest y come first: the
            // pixel at (130, 100) is in column 1 and the first row, so it belongs to picture 1,
            // while y = 0 belongs to pictures 4 to 7.
            int number = x * columns / width + (rows - 1 - y * rows / height) * columns;
            // Measured from the centre of the pixel's own picture, which is 128 by 72.
            var at = new Vector2(x % (width / columns) - 63.5f, y % (height / rows) - 35.5f);
            // Rings are 14 pixels wide and move out by 3/8 of a ring per picture. After eight
            // pictures that makes three whole rings, one for each colour, so the loop closes.
            // Adding 30 keeps the value positive and, being a multiple of 3, leaves the colours as
            // they are.
            float ring = at.Length() / 14 - number * 3 / 8f + 30;
            // A ring has its full colour up to 0.15 from its middle and has faded into the
            // background at 0.4.
            Color color = Color.Lerp(Color.Parse("#1B1546"), Colors[(int)ring % 3], Math.Clamp(1.6f - MathF.Abs(ring % 1 - 0.5f) * 4, 0, 1));
            ((ReadOnlySpan<byte>)[(byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), 255]).CopyTo(pixels.AsSpan(i * 4));
        }

        var sheet = new Texture(width, height);
        sheet.Write(pixels);
        return sheet;
    }
}
