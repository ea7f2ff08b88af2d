using System.Collections;
using System.Globalization;
using System.Text;

namespace Velmo;

/// <summary>
/// Up to five people dance a step, or what a timeline says. As a strip it shows one picture every so many beats: how a dance reads from the last row.
/// "./play content look models" makes the people.
/// </summary>
[Scene("People dance: --set steps=point,wave --set people=21,1,9 --set pictures=8 --set angle=90 --set items=guitar; film=DIR with --frames; --set file=some.timeline --set at=45")]
public sealed class DanceFloor : DrawnScene
{
    private readonly List<Bundle> bundles = [];
    private readonly List<RenderTexture> pictures = [];
    private TimelineDirector? director;
    private Camera camera = null!;
    private SceneFilm? filming;
    private int taken;

    /// <summary>With commas between steps, and a stroke between what different people dance.</summary>
    public string Steps { get; set; } = "point";

    /// <summary>What each of them plays, such as "guitar".</summary>
    public string[] Items { get; set; } = [];

    public int[] People { get; set; } = [21];

    /// <summary>In centimetres, one for each person or one for all.</summary>
    public int[] Heights { get; set; } = [160];

    public string Formation { get; set; } = "vee";

    public float Tempo { get; set; } = 126;

    public float Verve { get; set; } = 1;

    /// <summary>A strip of so many pictures; 0 plays.</summary>
    public int Pictures { get; set; }

    public int Columns { get; set; } = 4;

    /// <summary>Beats between two pictures of a strip.</summary>
    public float Every { get; set; } = 1;

    /// <summary>Seconds at which it begins.</summary>
    public float At { get; set; }

    /// <summary>From where the camera looks, in degrees; 0 is the crowd.</summary>
    public float Angle { get; set; }

    /// <summary>Metres that the picture is high.</summary>
    public float High { get; set; } = 2.3f;

    /// <summary>A timeline with tracks of dances, in place of steps.</summary>
    public string File { get; set; } = "";

    /// <summary>Where a film goes, with --frames.</summary>
    public string Film { get; set; } = "";

    protected override void OnCreated()
    {
        SceneObject root = AddCanvas(new Gradient(Color.Parse("#FFD9E8"), Color.Parse("#FFF3F7")));
        string[] files = Array.ConvertAll(People, static person => string.Create(CultureInfo.InvariantCulture, $"data/look/models/{person:00}.bundle"));
        if (!files.All(System.IO.File.Exists))
        {
            Text help = Place<Text>(root, default, new Vector2(1200, 80));
            (help.Content, help.FontSize, help.Color) = ("./play content look models", 48, Ink);
            return;
        }

        var stage = new SceneObject("stage");
        director = stage.AddComponent<TimelineDirector>();
        foreach (string file in files) bundles.Add(Bundle.Open(file)!);
        for (int i = 0; i < files.Length; i++)
        {
            director.Bind($"Character{i}", Assemble(i).SceneObject);
        }

        DressedPerson.AddLights();
        director.Timeline = TimelineFile.Read(bundles[0], "dance", File.Length > 0 ? System.IO.File.ReadAllBytes(File) : Encoding.UTF8.GetBytes(Write()));
        (director.End, director.Time) = (TimelineEnd.Loop, At);
        director.Play();
        AddCamera();
        AddPictures(root);
        if (Film.Length > 0) StartRoutine(TakeFilm());
    }

    protected override void OnUpdate()
    {
        if (director is null || Pictures == 0 || taken > Pictures) return;
        // Each frame is one picture of the strip.
        director.Pause();
        director.Time = At + Math.Min(taken, Pictures - 1) * Every * 60 / Tempo;
        director.Evaluate();
        camera.Target = pictures[Math.Min(taken++, Pictures - 1)];
    }

    protected override void OnDestroyed()
    {
        filming?.Dispose();
        foreach (RenderTexture picture in pictures) picture.DestroyImmediate();
        foreach (Bundle bundle in bundles) bundle.Close(withAssets: true);
    }

    private IEnumerator TakeFilm()
    {
        filming = new SceneFilm(Film, 15);
        while (true) yield return filming.TakeFrame();
    }

    private CharacterModel Assemble(int i)
    {
        string item = Items.ElementAtOrDefault(i) ?? "";
        string clothes = item switch { "guitar" or "bass" => "guitar_body", "keyboard" or "drums" => "sit_body", _ => "body" };
        CharacterModel model = DressedPerson.Assemble(bundles[i], bundles[i], clothes, Heights[Math.Min(i, Heights.Length - 1)] * 0.01f, i);
        if (item.Length == 0 || Bundle.Open($"data/look/models/items/{item}.bundle") is not { } things) return model;
        bundles.Add(things);
        MusicItemModel thing = things.Load<Template>("item")!.Create().AddComponent<MusicItemModel>();
        thing.Setup(model.Height, model.HeelOffset);
        thing.Follow(model);
        return model;
    }

    private string Write()
    {
        string[] dances = Steps.Split('/');
        int beats = dances.Max(static dance => dance.Split(',').Length) * 8;
        double length = beats * 60 / Tempo;
        var text = new StringBuilder($"length {Number(length)}\n");
        for (int i = 0; i < People.Length; i++)
        {
            Vector2 place = Velmo.Formation.Place(Formation, i, People.Length);
            text.Append(CultureInfo.InvariantCulture, $"dance Character{i}\n  0 {Number(length)} {dances[i % dances.Length]} beats {beats} verve {Number(Verve)} at {Number(place.X)},{Number(place.Y)}\n");
            text.Append(CultureInfo.InvariantCulture, $"sing Character{i}\n");
            if (i > 0) continue;
            for (int beat = 0; beat < beats; beat++) text.Append(CultureInfo.InvariantCulture, $"  {Number(beat * 60 / Tempo)} {Number(50 / Tempo)} {"ka mi su ne to".Split(' ')[beat % 5]}\n");
        }

        return text.ToString();

        static string Number(double number) => number.ToString("0.###", CultureInfo.InvariantCulture);
    }

    private void AddCamera()
    {
        camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.Order, camera.BackgroundColor) = (-1, Color.Clear);
        (camera.IsOrthographic, camera.FieldOfView, camera.Near, camera.Layers) = (false, 14, 0.1f, RenderLayers.Mask("Default"));
        camera.Transform.LocalEulerAngles = new Vector3(4, 180 + Angle, 0);
        camera.Transform.LocalPosition = new Vector3(0, High * 0.42f, 0.4f) - camera.Transform.Forward * (High / 2 / MathF.Tan(float.DegreesToRadians(7)));
    }

    private void AddPictures(SceneObject root)
    {
        int count = Math.Max(1, Pictures), columns = Math.Min(count, Columns), rows = (count + columns - 1) / columns;
        var size = new Vector2(1920f / columns, 1080f / rows);
        for (int i = 0; i < count; i++)
        {
            pictures.Add(new RenderTexture((int)size.X, (int)size.Y) { Samples = 4 });
            var middle = new Vector2((i % columns + 0.5f) * size.X - 960, 540 - (i / columns + 0.5f) * size.Y);
            Place<RawImage>(root, middle, size).Texture = pictures[i];
        }

        camera.Target = pictures[0];
    }
}
