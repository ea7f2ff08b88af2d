namespace Velmo;

/// <summary>Somebody's models, put together and lit as on a stage. "./play content look models/21" makes their file.</summary>
[Scene("Somebody as a model: --set file=data/look/models/21.bundle --set angle=180 --set close=true --set face=smile,blinkLeft")]
public sealed class DressedPerson : DrawnScene
{
    /// <summary>By so many degrees arms hang lower than they were modelled.</summary>
    private const float ArmsDown = 12;

    private Bundle? bundle;
    private RenderTexture? picture;

    public string File { get; set; } = "data/look/models/21.bundle";

    /// <summary>How far the person has turned, in degrees; 0 looks at the camera.</summary>
    public float Angle { get; set; }

    /// <summary>Shows the head alone.</summary>
    public bool Close { get; set; }

    /// <summary>The forms that the face takes on.</summary>
    public string[] Face { get; set; } = [];

    protected override void OnCreated()
    {
        SceneObject root = AddCanvas(new Gradient(Color.Parse("#C2F5EA"), Color.Parse("#E9FFFA")));
        if (!System.IO.File.Exists(File) || (bundle = Bundle.Open(File)) is null)
        {
            Text help = Place<Text>(root, default, new Vector2(1200, 80));
            (help.Content, help.FontSize, help.Color) = ("./play content look models", 48, Ink);
            return;
        }

        SceneObject person = Assemble(bundle, 1, 0).SceneObject;
        var face = person.FindDeep("Face")!.GetComponent<SkinnedMeshRenderer>()!;
        foreach (string form in Face) face.SetMorph(face.FindMorph(form), 1);
        person.FindDeep("upperArm.left")!.Transform.LocalEulerAngles = new Vector3(0, 0, ArmsDown);
        person.FindDeep("upperArm.right")!.Transform.LocalEulerAngles = new Vector3(0, 0, -ArmsDown);
        person.Transform.LocalEulerAngles = new Vector3(0, Angle, 0);
        person.GetComponent<CharacterModel>()!.ResetSpringBone();
        AddLights();

        RawImage film = Place<RawImage>(root, default, default);
        film.RectTransform.Stretch();
        film.Texture = picture = new RenderTexture(Screen.Width, Screen.Height) { Samples = 4 };
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.Target, camera.Order, camera.BackgroundColor) = (picture, -1, Color.Clear);
        (camera.IsOrthographic, camera.FieldOfView, camera.Near, camera.Layers) = (false, Close ? 6 : 20, 0.1f, RenderLayers.Mask("Default"));
        camera.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
        float height = Close ? person.FindDeep("Head")!.Transform.Position.Y + 0.05f : 0.53f;
        camera.Transform.LocalPosition = new Vector3(0, height, 0) - camera.Transform.Forward * 3.4f;
    }

    protected override void OnDestroyed()
    {
        picture?.DestroyImmediate();
        bundle?.Close(withAssets: true);
    }

    /// <param name="place">In the formation.</param>
    internal static CharacterModel Assemble(Bundle bundle, float height, int place)
    {
        var group = new CharacterModelPartsGroup();
        (group.Face.Prefab, group.Body.Prefab) = (bundle.Load<Template>("face"), bundle.Load<Template>("body"));
        CharacterModel model = ModelUtility.CombineChatacterModel(group, new LiveCharacterModelData(new MasterGameCharacter(), "", "", ""), height, null)!;
        // No table tells here what is worn on the head.
        if (bundle.Load<Template>("optional") is { } worn) worn.Create(model.SceneObject.FindDeep("Head"));
        model.SetupFormation(place);
        return model;
    }

    internal static void AddLights()
    {
        new SceneObject("sun").AddComponent<VelmoDirectionalLight>().Transform.LocalEulerAngles = new Vector3(33, 131, 0);
        new SceneObject("air").AddComponent<VelmoCharacterAmbientLight>();
        var lamp = new SceneObject("lamp").AddComponent<VelmoCharacterRimLight>();
        (lamp.Color, lamp.Transform.LocalEulerAngles) = (new Color(0.5f, 0.47f, 0.42f), new Vector3(20, -60, 0));
    }
}
