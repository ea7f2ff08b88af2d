/*
 * Reads one scene from the lines of its page and makes it fit to be played over and over. The
 * constructor sends the lines before "talk" through Tell, which puts people on the ground and has
 * them act, and those after it through Direct, which accepts only these people as speakers. Close
 * then brings everybody to the same last tick. The order counts: the talk's name needs the Id,
 * Direct needs the actors, and Close needs all that they do.
 */
using System.Globalization;
using Velmo.Content.Drawing;
using Velmo.Content.Small;
using Velmo.Content.Stories;

namespace Velmo.Content.Areas.Scenes;

/// <summary>A short scene of the town as its page tells it: who is where, what they do, and what they say to a player who taps them.</summary>
internal sealed class TownScene
{
    private const string TalkBegins = "talk";

    /// <summary>
    /// Shared by all scenes and built when a name is first looked up. ToDictionary throws on a
    /// double key, so a first name may occur only once in both lists together.
    /// </summary>
    private static readonly Lazy<Dictionary<string, Traits>> People = new(static () =>
        TraitsReader.All.Values.Concat(TraitsReader.Townspeople.Values).ToDictionary(static person => person.FirstName));

    private readonly Dictionary<string, SceneActor> actors = [];

    /// <param name="head">"scene 12 Ninety-two".</param>
    /// <exception cref="InvalidDataException">Names the scene and the line.</exception>
    public TownScene(MasterArea area, AreaGround ground, string head, IReadOnlyList<(int Number, string Text)> lines)
    {
        const int range = AssetBundleNames.ACTIONSET_ASSETBUNDLE_GROUP_RANGE;
        // Split stops at three pieces, so a title may hold blanks. Numbers from 1 to range - 1
        // keep the ids of different areas apart, as each area has a whole range to itself.
        if (head.Split(' ', 3) is not [_, var digits, var title] || !int.TryParse(digits, out int number) || number is <= 0 or >= range)
            throw new InvalidDataException($"{area.assetbundleName}: \"{head}\" begins no scene; \"scene 12 Its title\" does, with a number below {range}.");
        (AreaId, AreaName, Title, Id) = (area.id, area.assetbundleName!, title, area.id * range + number);
        foreach ((_, string line) in lines.TakeWhile(static it => it.Text != TalkBegins))
        {
            try
            {
                Tell(ground, line.Trim());
            }
            catch (Exception fault) when (fault is InvalidDataException or FormatException)
            {
                // The inner message loses its full stop because one is added here.
                throw new InvalidDataException($"{AreaName}, scene \"{Title}\", \"{line}\": {fault.Message.TrimEnd('.')}.", fault);
            }
        }

        (int Number, string Text)[] talk = [.. lines.SkipWhile(static it => it.Text != TalkBegins).Skip(1)];
        // A bare "talk" with nothing after it leaves Talk null, as if it were not there.
        if (talk.Length > 0) Talk = Direct(talk);
        Close();
    }

    /// <summary>For ever: players keep by it what they have heard.</summary>
    public int Id { get; }

    public int AreaId { get; }

    public string AreaName { get; }

    public string Title { get; }

    public string Script => FormattableString.Invariant($"scene{Id}");

    /// <summary>Empty when nobody has anything to tell.</summary>
    public string Scenario => Talk is null ? "" : ScenarioName;

    /// <summary>What a player hears who taps on somebody.</summary>
    public DirectedScene? Talk { get; }

    public IReadOnlyCollection<SceneActor> Actors => actors.Values;

    /// <summary>What somebody uses there, by its number. None when it does not matter.</summary>
    public int? Thing => Talk is null ? actors.Values.SelectMany(static actor => actor.Steps).FirstOrDefault(static step => step.Thing is not null)?.Thing?.id : null;

    /// <summary>Scenes without a singer do: they keep the shops open.</summary>
    public bool AlwaysTakesPlace => actors.Values.All(static actor => !TraitsReader.All.ContainsKey(actor.Person.Id));

    /// <summary>Ticks until it begins again.</summary>
    public double Length { get; private set; }

    /// <summary>
    /// Direct needs this name while Talk is still null, when Scenario would be empty.
    /// </summary>
    private string ScenarioName => FormattableString.Invariant($"areatalk_{Id}");

    /// <summary>
    /// The first word is the name. Whoever is new must begin with a place, as in "name at 4 2, …",
    /// which has to be on the ground; that part is then taken off, and the rest is done like the
    /// line of somebody known.
    /// </summary>
    private void Tell(AreaGround ground, string line)
    {
        string name = line.Split(' ')[0];
        List<string> parts = [.. ScriptText.Parts(line[name.Length..], ',')];
        if (!actors.TryGetValue(name, out SceneActor? actor))
        {
            Traits person = People.Value.GetValueOrDefault(name) ?? throw new InvalidDataException($"there is nobody called {name}");
            if (parts is not [var first, ..] || first.Split(' ') is not ["at", _, _] at) throw new InvalidDataException($"where is {name} at first? \"{name} at 4 2, …\"");
            var start = new Vector2(float.Parse(at[1], CultureInfo.InvariantCulture), float.Parse(at[2], CultureInfo.InvariantCulture));
            if (!ground.Has(start)) throw new InvalidDataException(ground.Lacks(start));
            actors.Add(name, actor = new SceneActor(person, ground, start));
            parts.RemoveAt(0);
        }
        else if (parts is [var again, ..] && again.StartsWith("at ", StringComparison.Ordinal))
        {
            throw new InvalidDataException($"{name} is at {actor.Start.X} {actor.Start.Y} already, and nobody is in two places at once");
        }

        // Do gets everybody introduced so far, this one included, but nobody from later lines.
        foreach (string part in parts) actor.Do(part, actors);
    }

    private DirectedScene Direct((int Number, string Text)[] lines)
    {
        DirectedScene talk = Director.Direct(ScenarioName, ScriptReader.ReadTalk(Title, lines, StoryWords.All), StoryWords.All);
        // Only the first fault is told. Direct runs outside the constructor's try, so it has to
        // name area and scene itself.
        if (talk.Faults.Count > 0) throw new InvalidDataException($"{AreaName}, line {talk.Faults[0].Line}, scene \"{Title}\": {talk.Faults[0].Text}.");
        foreach (int stranger in talk.People.Where(id => !actors.Values.Any(actor => actor.Person.Id == id)))
            throw new InvalidDataException($"{AreaName}, scene \"{Title}\": {TraitsReader.All.GetValueOrDefault(stranger)?.FirstName} talks, but is not in the scene.");
        return talk;
    }

    /// <summary>All scenes begin again and again, else the town would be empty by noon.</summary>
    private void Close()
    {
        if (actors.Count == 0) throw new InvalidDataException($"{AreaName}, scene \"{Title}\": nobody acts in it.");
        try
        {
            foreach (SceneActor actor in actors.Values) actor.GoHome();
        }
        catch (InvalidDataException fault)
        {
            throw new InvalidDataException($"{AreaName}, scene \"{Title}\": {fault.Message}.", fault);
        }

        // One tick after the last to finish: if two people are done at 14 and 20, both wait until
        // 21. The way home comes first, so that its time is counted here.
        Length = actors.Values.Max(static actor => actor.Now) + 1;
        foreach (SceneActor actor in actors.Values) actor.WaitUntil(Length);
        // Counted after the waiting, so that steps added by it are included.
        int steps = actors.Values.Max(static actor => actor.Steps.Count);
        foreach (SceneActor actor in actors.Values) actor.MakeSteps(steps);
    }
}
