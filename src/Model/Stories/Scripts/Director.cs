using Side = Velmo.ScenarioCharacterLayout.Side;

namespace Velmo;

/// <summary>
/// Makes a scene of a page, and directs what nobody wants to write: who turns to whom, who makes room, how a laugh ends. It names whatever cannot
/// happen, such as somebody who speaks while away.
/// </summary>
public sealed partial class Director
{
    /// <summary>The face of whoever feels nothing in particular.</summary>
    internal const string Calm = "calm";

    /// <summary>Leaves a face as it is.</summary>
    private const string SameFace = "default";

    /// <summary>Seconds that the picture stays when a story ends with music: about the first line of a chorus.</summary>
    private const float LastMusicTime = 8, LastFade = 1;

    private readonly string scenario;
    private readonly ScriptPage page;
    private readonly ScriptWords words;
    private readonly SceneTables scene = new();
    private readonly List<Actor> present = [];
    private readonly List<ScriptFault> faults;
    private readonly List<ScriptMoment> moments = [];
    private readonly List<ScenarioCharacterResourceSet> needed = [];
    private string place, music;
    private ScriptMoment? still;
    private string stillLook = "";

    private Director(string scenario, ScriptPage page, ScriptWords words)
    {
        (this.scenario, this.page, this.words, place, music) = (scenario, page, words, page.Place, page.Music);
        faults = [.. page.Faults];
    }

    public static string FaceOf(string face) => $"face_{face}";

    /// <param name="asksName">Else the player has told it already, and nobody asks.</param>
    public static DirectedScene Direct(string scenario, ScriptPage page, ScriptWords words, bool asksName = true) => new Director(scenario, page, words).Direct(asksName);

    private DirectedScene Direct(bool asksName)
    {
        var data = new ScenarioSceneData { ScenarioId = scenario, FirstBackground = place, FirstBgm = music };
        Seat(page.Opening);
        foreach (ActStep entrance in page.Opening) foreach (ScriptPerson person in entrance.People) Enter(entrance, person, isOpening: true);
        foreach (Actor actor in present.Where(static actor => actor.Pose.Length == 0)) TowardOthers(actor);
        data.FirstLayout = [.. present.Select(static actor => actor.Now.Layout)];

        IGrouping<int, ScriptStep>[] lines = [.. page.Steps.Where(step => asksName || step is not AskNameStep).GroupBy(static step => step.Line)];
        for (int i = 0; i < lines.Length; i++)
        {
            moments.Add(MomentOf(lines[i].Key));
            ActStep[] acts = [.. lines[i].OfType<ActStep>()];
            Seat(acts);
            foreach (ScriptStep step in lines[i]) Play(step, isSilentAfter: IsSilent(lines.Skip(i + 1)));
            if (acts.Length > 0) MakeRoom();
        }

        if (page.Steps.LastOrDefault() is SoundStep { Sound.Bgm: { Length: > 0 } and not ScriptReader.Silence }) SingTogether();
        (data.AppearCharacters, data.NeedBundleNames) = ([.. needed], [.. Bundles().Distinct()]);
        scene.WriteTo(data);
        return new DirectedScene
        {
            Data = data, Moments = moments, Calls = calls, Still = still ?? MomentOf(lines.LastOrDefault()?.Key ?? 0), StillLook = stillLook,
            Faults = [.. faults.Distinct().OrderBy(static fault => fault.Line)],
        };
    }

    private ScriptMoment MomentOf(int line) => new(line, scene.Count, place, music, [.. present.Select(static actor => actor.Now)]);

    private void Play(ScriptStep step, bool isSilentAfter)
    {
        switch (step)
        {
            case SpokenStep said: Say(said, isSilentAfter); break;
            case PauseStep pause: scene.AddPause(pause.Seconds); break;
            case ActStep act: Act(act); break;
            case SoundStep { Sound: var sound }:
                if (sound.Bgm.Length > 0) music = sound.Bgm;
                scene.Add(sound);
                break;
            case EffectStep { Effect: var effect } shown:
                if (effect.EffectType == ScenarioSnippetSpecialEffect.SpecialEffectType.ChangeBackground) place = effect.StringVal;
                scene.Add(effect, shown.HoldsUp);
                break;
            case AskNameStep: scene.AddQuestionOfName(); break;
            case StillStep best: (still, stillLook) = (MomentOf(step.Line), best.Look); break;
        }
    }

    /// <summary>A story that ends with music ends with whoever is there singing, and goes with all that is in the air. People of the town listen.</summary>
    private void SingTogether()
    {
        float delay = 0;
        foreach (Actor actor in present.Where(static actor => !actor.IsAsleep))
        {
            ScriptCue last = actor.Person.IsExtra ? new(0) { Face = "smile" } : new(0) { Gesture = words.FindGesture("sing", "") };
            ScenarioSnippetTalkMotion shown = Shown(actor, last);
            scene.AddMotion(MotionFor(actor, shown.MotionName, shown.FacialName), delay += NextTurn);
        }

        scene.AddPause(LastMusicTime);
        scene.Add(new ScenarioSnippetSpecialEffect { EffectType = ScenarioSnippetSpecialEffect.SpecialEffectType.BlackOut, Duration = LastFade }, holdsUp: true);
    }

    /// <summary>Whether something is seen or waited for before the next line, so that the words go away.</summary>
    private static bool IsSilent(IEnumerable<IEnumerable<ScriptStep>> next)
    {
        ScriptStep[] between = [.. next.SelectMany(static line => line).TakeWhile(static step => step is not SpokenStep)];
        return between.Any(static step => step is PauseStep or EffectStep { HoldsUp: true } or AskNameStep)
            || !next.SelectMany(static line => line).Any(static step => step is SpokenStep);
    }

    /// <summary>What the scene needs besides its places, people and sounds.</summary>
    private IEnumerable<string> Bundles()
    {
        foreach (ScenarioSnippetSpecialEffect effect in scene.Effects)
        {
            if (effect.EffectType == ScenarioSnippetSpecialEffect.SpecialEffectType.Movie) yield return AssetBundleNames.GetScenarioMovieName(effect.StringVal);
            else if (effect.StringValSub.StartsWith(AssetBundleNames.GetScenarioEffectName(""), StringComparison.Ordinal)) yield return effect.StringValSub;
        }
    }

    private Actor? Find(int line, ScriptPerson person, string does)
    {
        Actor? actor = present.Find(it => it.Person == person);
        if (actor is null) faults.Add(new ScriptFault(line, $"{person.Name} {does}, but is not there"));
        return actor;
    }

    private void Need(Actor actor)
    {
        var model = new ScenarioCharacterResourceSet(actor.Person.Id, actor.Person.ModelIn(actor.Clothes));
        if (!needed.Contains(model)) needed.Add(model);
    }
}
