/*
 * Shows people side by side in a grid, each a model of its own that its own camera draws into a
 * texture. OnCreated picks the bundle files, fits the grid to the canvas, and then has Assemble
 * build and pose each model and Film place and light-independently frame it. Bundles and textures
 * are listed as they are made, and OnDestroyed releases both. Without any file, a line of help is
 * all that appears.
 */
using System.Text;

namespace Velmo;

/// <summary>People as models, put together and lit as on a stage. "./play content look models" makes their files.</summary>
[Scene("People as models: --set folder=data/look/models/day --set people=21,3 --set angle=180 --set close=true --set face=smile,blinkLeft --set body=12 (all in the clothes of one) --set pose=sit --set item=drums --set step=jump --set beat=3")]
public sealed class DressedPeople : DrawnScene
{
    /// <summary>By so many degrees arms hang lower than they were modelled.</summary>
    private const float ArmsDown = 12;

    /// <summary>Whoever is filmed stands so far from the others.</summary>
    private const float Apart = 50;

    private readonly List<Bundle> bundles = [];
    private readonly List<RenderTexture> pictures = [];

    public string Folder { get; set; } = "data/look/models";

    /// <summary>By their numbers; without any, everybody.</summary>
    public int[] People { get; set; } = [];

    /// <summary>The file of the clothes that all of them wear; empty lets each have their own.</summary>
    public string Body { get; set; } = "";

    /// <summary>"sit" or "guitar": with the bodies made for that.</summary>
    public string Pose { get; set; } = "";

    /// <summary>A step that all of them dance, held on one beat.</summary>
    public string Step { get; set; } = "";

    /// <summary>
    /// Counts only with a Step. The dance runs from 0 to 8 with 8 beats, so this number serves
    /// directly as the director's time.
    /// </summary>
    public float Beat { get; set; }

    /// <summary>What they play.</summary>
    public string Item { get; set; } = "";

    /// <summary>How far people have turned, in degrees; 0 looks at the camera.</summary>
    public float Angle { get; set; }

    /// <summary>Shows heads alone.</summary>
    public bool Close { get; set; }

    /// <summary>The forms that faces take on.</summary>
    public string[] Face { get; set; } = [];

    protected override void OnCreated()
    {
        SceneObject root = AddCanvas(new Gradient(Color.Parse("#C2F5EA"), Color.Parse("#E9FFFA")));
        // A missing folder gives an empty list, which ends in the help text, where GetFiles alone
        // would throw.
        string[] files = Directory.Exists(Folder) ? [.. Directory.GetFiles(Folder, "*.bundle").Order()] : [];
        // Numbers replace the list from the folder and keep the order given; 3 becomes
        // "03.bundle", 21 becomes "21.bundle".
        if (People.Length > 0) files = [.. People.Select(static person => FormattableString.Invariant($"{person:00}")).Select(FileOf)];
        if (files.Length == 0)
        {
            Text help = Place<Text>(root, default, new Vector2(1200, 80));
            (help.Content, help.FontSize, help.Color) = ("./play content look models", 48, Ink);
            return;
        }

        DressedPerson.AddLights();
        Bundle? clothes = Body.Length > 0 ? Open(FileOf(Body)) : null;
        // Width divided by height of one picture: square for heads, narrow for whole bodies.
        float shape = Close ? 1 : 0.42f;
        // Fit takes the widest picture that width and height both allow. Two bodies in a room of
        // 1920 by 1080 get 226.8 each in one column (540 × 0.42) but 453.6 in two (1080 × 0.42),
        // so two columns win. On a tie the fewer columns stay.
        Vector2 room = ((RectTransform)root.Transform).Size;
        (int columns, float width) = Fit(files.Length, shape, room);
        Template? item = Item.Length > 0 ? Open(FileOf($"items/{Item}"))?.Load<Template>("item") : null;
        for (int i = 0; i < files.Length; i++)
        {
            Bundle head = Open(files[i])!;
            RawImage film = Place<RawImage>(root, Vector2.Zero, new Vector2(width, width / shape) * 0.98f);
            // Rounded up, so a last row that is not full counts too: 7 people in 3 columns make 3
            // rows.
            int rows = (files.Length + columns - 1) / columns;
            // Centres the grid on the canvas. Three columns lie at -1, 0 and 1 widths, two rows at
            // 0.5 and -0.5 heights; i / columns has to remain a whole-number division, since it is
            // the row.
            film.RectTransform.AnchoredPosition = new Vector2((i % columns - (columns - 1) / 2f) * width, ((rows - 1) / 2f - i / columns) * width / shape);
            SceneObject person = Assemble(head, clothes ?? head);
            item?.Create().AddComponent<MusicItemModel>().Follow(person.GetComponent<CharacterModel>()!);
            // The factor turns canvas units into screen pixels, so the texture has about as many
            // pixels as its place on the screen.
            film.Texture = Film(person, new Vector3(i * Apart, 0, 0), film.RectTransform.SizeOffset * (Screen.Height / room.Y));
        }
    }

    protected override void OnDestroyed()
    {
        // Both lists hold just what this scene made or opened itself.
        pictures.ForEach(static picture => picture.DestroyImmediate());
        bundles.ForEach(static bundle => bundle.Close(withAssets: true));
    }

    /// <summary>
    /// A name may contain a folder: "items/drums" leads to items/drums.bundle below Folder.
    /// </summary>
    private string FileOf(string name) => Path.Combine(Folder, $"{name}.bundle");

    private Bundle? Open(string file)
    {
        Bundle? bundle = Bundle.Open(file);
        if (bundle is not null) bundles.Add(bundle);
        return bundle;
    }

    /// <summary>As many in a row as make all of them largest.</summary>
    private static (int Columns, float Width) Fit(int count, float shape, Vector2 room) => Enumerable.Range(1, count)
        .Select(columns => (columns, MathF.Min(room.X / columns, room.Y / ((count + columns - 1) / columns) * shape)))
        .MaxBy(static it => it.Item2);

    private SceneObject Assemble(Bundle head, Bundle clothes)
    {
        // The pose picks the template, "guitar" giving "guitar_body". All have height 1 and place
        // 0, so the lights of place 0 serve everybody.
        SceneObject body = DressedPerson.Assemble(head, clothes, Pose.Length > 0 ? $"{Pose}_body" : "body", 1, 0).SceneObject;
        var face = body.FindDeep("Face")!.GetComponent<SkinnedMeshRenderer>()!;
        foreach (string form in Face) face.SetMorph(face.FindMorph(form), 1);
        // Other poses change the template alone; this one bends the legs as well.
        if (Pose == "sit") Sit(body);
        if (Step.Length > 0)
        {
            // Returns before the arms are lowered, which would overwrite the arms of the step.
            Dance(head, body);
            return body;
        }

        body.FindDeep("upperArm.left")!.Transform.LocalEulerAngles = new Vector3(0, 0, ArmsDown);
        body.FindDeep("upperArm.right")!.Transform.LocalEulerAngles = new Vector3(0, 0, -ArmsDown);
        return body;
    }

    private void Dance(Bundle bundle, SceneObject body)
    {
        TimelineDirector director = new SceneObject("dance").AddComponent<TimelineDirector>();
        director.Bind("Character0", body);
        // The timeline is written here as text, with one dancer under the name bound above.
        director.Timeline = TimelineFile.Read(bundle, "dance", Encoding.UTF8.GetBytes($"length 8\ndance Character0\n  0 8 {Step} beats 8 verve 1 at 0,0\n"));
        director.Play();
        director.Pause();
        // Set after the pause, so the dance stays on this beat; Evaluate then puts the body into
        // that position.
        director.Time = Beat;
        director.Evaluate();
    }

    private static void Sit(SceneObject body)
    {
        // The shin turns relative to the thigh: -88 and 84 add up to -4 degrees, so the lower legs
        // hang almost straight down.
        foreach (string side in (string[])["left", "right"])
        {
            body.FindDeep($"thigh.{side}")!.Transform.LocalEulerAngles = new Vector3(-88, 0, 0);
            body.FindDeep($"shin.{side}")!.Transform.LocalEulerAngles = new Vector3(84, 0, 0);
        }
    }

    private RenderTexture Film(SceneObject person, Vector3 place, Vector2 size)
    {
        (person.Transform.LocalPosition, person.Transform.LocalEulerAngles) = (place, new Vector3(0, Angle, 0));
        // Follows the move and the turn, so that hair and cloth do not swing from the jump to the
        // new place.
        person.GetComponent<CharacterModel>()!.ResetSpringBone();
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Target = new RenderTexture((int)size.X, (int)size.Y) { Samples = 4 };
        pictures.Add(camera.Target);
        (camera.Order, camera.BackgroundColor, camera.IsOrthographic, camera.Layers) = (-1, Color.Clear, false, RenderLayers.Mask("Default"));
        (camera.FieldOfView, camera.Near, camera.Far) = (Close ? 6 : 20, 0.1f, 10);
        // Neighbours stand 50 apart and the camera sees no farther than 10, so nobody else gets
        // into the picture.
        camera.Transform.LocalEulerAngles = new Vector3(0, 180, 0);
        // The head is looked up after the person was placed. Otherwise 0.53 aims near the middle
        // of a body of height 1.
        float height = Close ? person.FindDeep("Head")!.Transform.Position.Y + 0.05f : 0.53f;
        // Turned by 180 degrees, the camera looks along negative Z; going back 3.4 against that
        // puts it in front of the person.
        camera.Transform.LocalPosition = place + new Vector3(0, height, 0) - camera.Transform.Forward * 3.4f;
        return camera.Target;
    }
}
