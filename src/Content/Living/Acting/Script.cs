using System.Globalization;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>All clips of one person: the gestures that everybody knows, played in this person's way.</summary>
internal sealed class Script(int person, Stance stance)
{
    /// <summary>The component that clips speak to, and its operation for marks.</summary>
    private const string Component = "Puppet", Blink = "OnModel2DInvokeUserData";

    /// <summary>Arms need so long to change, and as long again to come to rest.</summary>
    private const float Change = 0.2f;

    private const float FaceChange = 0.22f;

    /// <summary>Faces say everything that a face can show, so that nothing of the last one stays. Only the eyes may follow the movement.</summary>
    private static readonly Ask[] Features =
        [.. Act.AllFaces.Values.SelectMany(face => face.Keys).Distinct().Except([Ask.GazeX, Ask.GazeY]).Order()];

    private readonly IReadOnlyDictionary<Ask, float> rests = stance.Rests;

    public Script(int person) : this(person, Stance.Of(person))
    {
    }

    /// <summary>All sets of arms, this person's own first.</summary>
    public IReadOnlyList<string> Arms { get; } = [.. Act.All.Select(act => act.Arms).OfType<string>().Prepend(stance.Arms).Distinct()];

    public Clip Idle
    {
        get
        {
            Act idle = Act.Idles.First(each => each.Name == stance.Idle);
            var clip = new Clip("idle", idle.Length / stance.Pace, loops: true);
            foreach (Movement movement in idle.Movements) Add(clip, movement, stance.Pace, stance.Reach);
            return clip;
        }
    }

    public IEnumerable<Clip> Movements => Act.All.Select(Play);

    /// <summary>From the arms that one movement ends with to those that another begins with.</summary>
    public IEnumerable<Clip> Links =>
        from before in Act.All
        from after in Act.All
        let arms = (From: HeldBy(before), To: HeldBy(after))
        where arms.From != arms.To
        select LinkOf(before, after, arms.From, arms.To);

    public IEnumerable<Clip> Faces =>
    [
        .. Act.AllFaces.Keys.Select(face => Show(FaceOf(face), 0.5f, [(face, 0)])),
        .. Act.All.Where(act => act.Faces.Count > 0).Select(act => Show($"{NameOf(act)}_f", act.Length / PaceOfActs, act.Faces)),
    ];

    /// <summary>People differ less in what they do than in how they wait.</summary>
    private float PaceOfActs => MathF.Sqrt(stance.Pace);

    public string NameOf(Act act) => NameOf(person, act.Name);

    /// <summary>Movements of men begin with "m", all others with "w".</summary>
    public static string NameOf(int person, string act) => $"{(TraitsReader.Of(person).Gender == "male" ? 'm' : 'w')}-{act}01";

    public static string FaceOf(string face) => $"face_{face}";

    private string HeldBy(Act act) => act.HoldsArms ? act.Arms! : stance.Arms;

    private Clip Play(Act act)
    {
        float pace = PaceOfActs;
        var clip = new Clip(NameOf(act), act.Length / pace, act.Loops);
        foreach (Movement movement in act.Movements) Add(clip, movement, pace, MathF.Sqrt(stance.Reach));
        if (act is { Span: { } span, Arms: { } arms } && arms != stance.Arms) Exchange(clip, stance.Arms, arms, span.From / pace, span.Until / pace);
        else Hold(clip, HeldBy(act));
        foreach (float blink in act.Blinks) clip.Events.Add(new ClipEvent(blink / pace, Blink, "eveblink,0.06,0.02,0.12"));
        return clip;
    }

    private Clip LinkOf(Act before, Act after, string from, string to)
    {
        var clip = new Clip($"{NameOf(before)}_to_{NameOf(after)}", Change * 1.5f);
        Exchange(clip, from, to, 0, null);
        return clip;
    }

    private Clip Show(string name, float length, IReadOnlyList<(string Face, float At)> faces)
    {
        var clip = new Clip(name, length);
        foreach (Ask feature in Features.Concat(faces.SelectMany(face => Act.AllFaces[face.Face].Keys)).Distinct())
        {
            var keys = new List<(float, float)> { (0, ValueOf(faces[0].Face, feature)) };
            for (int i = 1; i < faces.Count; i++)
            {
                float at = faces[i].At / PaceOfActs;
                keys.AddRange([(at, ValueOf(faces[i - 1].Face, feature)), (at + FaceChange, ValueOf(faces[i].Face, feature))]);
            }

            Add(clip, feature.Id(), keys);
        }

        return clip;

        static float ValueOf(string face, Ask feature) => Act.AllFaces[face].TryGetValue(feature, out float value) ? value : feature.Range().Rest;
    }

    private void Add(Clip clip, Movement movement, float pace, float reach)
    {
        float rest = rests.GetValueOrDefault(movement.Ask);
        Add(clip, movement.Ask.Id(), movement.Keys.Select(key => (key.Time / pace, rest + key.Value * reach)));
    }

    private void Hold(Clip clip, string held)
    {
        foreach (string arms in Arms) Add(clip, PullBook.ArmsId(arms), [(0, arms == held ? 1 : 0)]);
    }

    /// <summary>Halfway both are whole. The new ones go a little too far and come back.</summary>
    /// <param name="until">When they change back.</param>
    private void Exchange(Clip clip, string from, string to, float at, float? until)
    {
        foreach (string arms in Arms)
        {
            Add(clip, PullBook.ArmsId(arms), arms == from ? [.. Go(at), .. until is { } back ? Come(back) : []]
                : arms == to ? [.. Come(at), .. until is { } leave ? Go(leave) : []]
                : [(0, 0)]);
        }

        static (float, float)[] Go(float at) => [(at, 1), (at + Change, 0)];

        static (float, float)[] Come(float at) => [(at, 0), (at + Change, 1.14f), (at + 1.8f * Change, 1)];
    }

    private static void Add(Clip clip, string parameter, IEnumerable<(float Time, float Value)> keys)
    {
        string curve = string.Join(' ', keys.Select(key => string.Create(CultureInfo.InvariantCulture, $"{key.Time:0.###}:{key.Value:0.###}")));
        clip.Tracks.Add(new ClipTrack("", Component, parameter, [Curve.Parse(curve)]));
    }
}
