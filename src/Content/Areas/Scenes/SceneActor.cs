using System.Globalization;
using System.Text.RegularExpressions;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Scenes;

/// <summary>Somebody of a scene: reads what they shall do, one thing after the other, and knows when and where they do it.</summary>
internal sealed partial class SceneActor(Traits person, AreaGround ground, Vector2 start)
{
    private const float TicksPerSecond = 2, Breath = 0.3f;

    /// <summary>Seconds to read a line, and to write a letter of it.</summary>
    private const float LeastReading = 2.5f, ReadingOfLetter = 0.15f, WritingOfLetter = 0.075f;

    /// <summary>Nobody is gone for less.</summary>
    private const double ShortestExit = 5;

    private readonly List<SceneStep> steps = [];

    public Traits Person => person;

    public Vector2 Start { get; } = start;

    public Vector2 Here { get; private set; } = start;

    /// <summary>When all that they were told is done.</summary>
    public double Now { get; private set; }

    public int Shop { get; private set; }

    public IReadOnlyList<SceneStep> Steps => steps;

    private bool IsGone => steps is [.., { IsSeen: false }];

    /// <param name="others">By their first names.</param>
    /// <exception cref="InvalidDataException">Says what cannot be done.</exception>
    public void Do(string words, IReadOnlyDictionary<string, SceneActor> others)
    {
        if (Walk().Match(words) is { Success: true } walk) Go(Cell(walk.Groups[2].Value, walk.Groups[3].Value), walk.Groups[1].Value == "runs");
        else if (words.StartsWith("says ", StringComparison.Ordinal)) Say(words[5..].Trim('"', ' '));
        else if (words.StartsWith("keeps shop ", StringComparison.Ordinal)) Shop = int.Parse(words[11..], CultureInfo.InvariantCulture);
        else if (words == "leaves") Add(ActionSetPath.ActionType.Exit, ShortestExit);
        else if (Away().Match(words) is { Success: true } away) Add(ActionSetPath.ActionType.HideStay, Seconds(away.Groups[1].Value) * TicksPerSecond);
        else if (SceneAct.Find(words, out string rest) is { } act) Act(act, rest, others);
        else throw new InvalidDataException($"nobody can do \"{words}\"; what people do is: walks to 12 2, runs to 12 2, says \"…\", leaves, is away 20 s, keeps shop 4, {SceneAct.Names}");
    }

    /// <summary>Back to where they began, so that the scene can begin again.</summary>
    public void GoHome()
    {
        if (Here == Start) return;
        if (IsGone) throw new InvalidDataException($"{person.FirstName} leaves at {Here.X} {Here.Y} but comes back at {Start.X} {Start.Y}: who leaves comes back in the same cell");
        Go(Start, isRunning: false);
    }

    /// <summary>Goes on with nothing until then, so that everybody begins again at once.</summary>
    public void WaitUntil(double end) => Add(IsGone ? ActionSetPath.ActionType.HideStay : ActionSetPath.ActionType.Stay, end - Now, SceneAct.Wait.Motion);

    /// <summary>
    /// Each step drops the time by which it ran over. Whoever meets again and again therefore needs as many steps as the other: the longest
    /// stay becomes several.
    /// </summary>
    public void MakeSteps(int count)
    {
        int missing = count - steps.Count;
        if (missing <= 0) return;
        int longest = steps.IndexOf(steps.Where(static step => step.Type is not ActionSetPath.ActionType.Move).MaxBy(static step => step.Length)!);
        SceneStep whole = steps[longest];
        double part = whole.Length / (missing + 1);
        steps.RemoveAt(longest);
        steps.InsertRange(longest, Enumerable.Range(0, missing + 1).Select(i => i == 0
            ? whole with { Length = part }
            : whole with { Start = whole.Start + i * part, Length = part, Says = "", Thing = null }));
    }

    /// <summary>Where they are seen at a time; none while they are away.</summary>
    public Vector2? At(double time) => steps.Find(step => time < step.End) is { IsSeen: true } now ? now.At(time) : null;

    private static float Seconds(string number) => float.Parse(number, CultureInfo.InvariantCulture);

    private static Vector2 Cell(string x, string y) => new(Seconds(x), Seconds(y));

    private void Go(Vector2 to, bool isRunning)
    {
        if (!ground.Has(to)) throw new InvalidDataException(ground.Lacks(to));
        if (to == Here) return;
        steps.Add(new SceneStep(ActionSetPath.ActionType.Move, Now, ground.SecondsBetween(Here, to, isRunning) * TicksPerSecond, Here, to) { Motion = isRunning ? Small.Manner.Run : "" });
        (Here, Now) = (to, steps[^1].End);
    }

    /// <summary>Lips move while the line is written; then they wait until it has been read.</summary>
    private void Say(string line)
    {
        double reading = (LeastReading + ReadingOfLetter * line.Length) * TicksPerSecond, talking = Math.Min(reading, (WritingOfLetter * line.Length + Breath) * TicksPerSecond);
        Add(ActionSetPath.ActionType.Stay, talking, SceneAct.Talk.Motion);
        steps[^1] = steps[^1] with { Says = line };
        Add(ActionSetPath.ActionType.Stay, reading - talking + Breath, SceneAct.Wait.Motion);
    }

    private void Act(SceneAct act, string rest, IReadOnlyDictionary<string, SceneActor> others)
    {
        Match how = How().Match(rest);
        if (!how.Success) throw new InvalidDataException($"\"{rest}\" says neither for how long (9 s), nor until whom (until Finn), nor which way (left), nor on what (on areaitem_03 \"play\")");
        double length = (how.Groups["seconds"].Success ? Seconds(how.Groups["seconds"].Value) : act.Seconds) * TicksPerSecond;
        if (how.Groups["until"].Success)
        {
            string name = how.Groups["until"].Value;
            length = (others.GetValueOrDefault(name) ?? throw new InvalidDataException($"{name} is not in this scene")).Now - Now;
        }

        if (length <= 0) return;
        Add(ActionSetPath.ActionType.Stay, length, act.Motion);
        steps[^1] = steps[^1] with
        {
            Looks = how.Groups["looks"].Success ? how.Groups["looks"].Value : null,
            Thing = how.Groups["thing"].Success ? SceneThings.Of(how.Groups["thing"].Value) : null,
        };
    }

    private void Add(ActionSetPath.ActionType type, double length, string motion = "")
    {
        if (length <= 0) return;
        steps.Add(new SceneStep(type, Now, length, Here, Here) { Motion = motion });
        Now += length;
    }

    [GeneratedRegex(@"^(walks|runs) to (\S+) (\S+)$")]
    private static partial Regex Walk();

    [GeneratedRegex(@"^is away (\S+) s$")]
    private static partial Regex Away();

    [GeneratedRegex("""^((?<seconds>[\d.]+) s)? ?((until|for) (?<until>\w+))? ?(?<looks>away left|away right|away|left|right)? ?(on (?<thing>\w+) "play")?$""", RegexOptions.ExplicitCapture)]
    private static partial Regex How();
}
