/*
 * Plays the steps of a talk against a clock and collects timed events, voice calls, gestures and
 * faults. Direct first places the opening cast, then takes the steps line by line: Play sends each
 * to its method, TakePlaces follows if somebody acted, and the clock moves on by the longest wait.
 * The lists and the clock belong to one talk, so each call of the static Direct makes a new
 * director. What cannot be done becomes a fault in the result, and the work goes on.
 */
using Side = Velmo.ScenarioCharacterLayout.Side;

namespace Velmo;

/// <summary>
/// Makes a talk of a page, and works out what nobody wants to write: where six people stand, how long a walk and a line take, who looks at whom. It names
/// whatever cannot happen.
/// </summary>
public sealed partial class TalkDirector
{
    /// <summary>Seconds until the light is there.</summary>
    private const float FirstLine = 1.8f;

    /// <summary>Seconds from one line to the next.</summary>
    private const float Breath = 0.35f, AfterQuestion = 0.55f;

    /// <summary>Nobody came for a speech.</summary>
    private const float LongestTalk = 45;

    private const int MostPeople = 6;

    /// <summary>Sounds and music are those of stories, but the hall has its own, since both may be known at once.</summary>
    public const string SoundStart = "SE_MC_", MusicStart = "mc_", OfStories = "SE_STORY_";

    private readonly string name;
    private readonly HallWords words;
    private readonly Func<ScriptPerson, string, float> lengthOf;
    /// <summary>
    /// In order of arrival, which PlaceOf uses to set people side by side.
    /// </summary>
    private readonly List<Performer> present = [];
    private readonly List<BaseEvent> events = [];
    private readonly List<ScriptCall> calls = [];
    private readonly List<ScriptFault> faults = [];
    private readonly Dictionary<string, (int, string)> gestures = [];
    /// <summary>
    /// Seconds into the talk, from which Add counts. Direct moves it on after each line, and Say
    /// may push it forward within one.
    /// </summary>
    private float time;

    private TalkDirector(string name, HallWords words, Func<ScriptPerson, string, float> lengthOf) => (this.name, this.words, this.lengthOf) = (name, words, lengthOf);

    /// <param name="name">Of the talk's bundles.</param>
    /// <param name="lengthOf">How many seconds somebody needs to say a line.</param>
    public static DirectedTalk Direct(string name, TalkPart talk, HallWords words, Func<ScriptPerson, string, float> lengthOf) =>
        new TalkDirector(name, words, lengthOf).Direct(talk);

    private DirectedTalk Direct(TalkPart talk)
    {
        // Everybody has to be on the list before the first place is worked out, since places
        // depend on how many share a side.
        foreach (ActStep entrance in talk.Opening) foreach (ScriptPerson person in entrance.People) present.Add(new Performer(person) { Side = entrance.Manner.Side });
        CheckPeople(talk.Line);
        foreach (Performer performer in present) (performer.Place, performer.Turn) = (PlaceOf(performer), TowardAudience(PlaceOf(performer)));
        foreach (Performer performer in present) Spawn(performer);
        // Steps of the same line happen together: a pause of 2 s beside an act that returns 0 lets
        // the page wait 2 s, not the sum.
        foreach (IGrouping<int, ScriptStep> line in talk.Steps.GroupBy(static step => step.Line))
        {
            float wait = 0;
            foreach (ScriptStep step in line) wait = Math.Max(wait, Play(step));
            // Only after all acts of the line, so that people walk once, to places that fit
            // everybody who came, left or moved.
            if (line.Any(static step => step is ActStep)) TakePlaces();
            time += wait;
        }

        // The last word is the crowd's.
        Add(new AisacEvent { AisacKey = AisacKey.gaya_normal, Volume = 0.3f, Duration = 1 });
        var data = new MasterOfCeremonyData
        {
            Id = name, characterSpawnEvents = All<CharacterSpawnEvent>(), characterUnspawnEvents = All<CharacterUnspawnEvent>(), characterMoveEvents = All<CharacterMoveEvent>(),
            characterRotateEvents = All<CharacterRotateEvent>(), characterMotionEvents = All<CharacterMotionEvent>(), characterTalkEvents = All<CharacterTalkEvent>(),
            lightEvents = All<LightEvent>(), soundEvents = All<SoundEvent>(), bgmEvents = All<BGMEvent>(), audienceEvents = All<AudienceEvent>(),
            globalSpotlightEvents = All<GlobalSpotlightEvent>(), aisacEvents = All<AisacEvent>(),
        };
        // The result shares the list of faults, so the one added below is still part of it.
        var directed = new DirectedTalk(data, calls, gestures, faults);
        // The length runs to the end of the last event, including the second of crowd noise added
        // above.
        if (directed.Length > LongestTalk) faults.Add(new ScriptFault(talk.Line, FormattableString.Invariant($"it takes {directed.Length:0} s; people listen for {LongestTalk:0}")));
        return directed;

        // Keeps the order in which events were added, which need not be that of their times, as
        // some are set for later.
        T[] All<T>() => [.. events.OfType<T>()];
    }

    /// <returns>Seconds for which the rest of the page waits.</returns>
    private float Play(ScriptStep step)
    {
        switch (step)
        {
            case SpokenStep said: return Say(said);
            case PauseStep pause: return pause.Seconds;
            case ActStep act: Act(act); return 0;
            case CrowdStep crowd: return MoveCrowd(crowd);
            case SpotStep spot: MoveSpot(spot); return 0;
            case LampStep lamps: ChangeLight(lamps); return 0;
            // Music is looked at first; a sound step without it falls through to the next case as
            // a single sound.
            case SoundStep { Sound: { Bgm.Length: > 0 } music }:
                // The word for silence ends the music and carries no key.
                bool isOff = music.Bgm == ScriptReader.Silence;
                Add(new BGMEvent { BGMKey = isOff ? null : MusicStart + music.Bgm, Play = isOff ? BGMPlayState.OFF : BGMPlayState.ON });
                return 0;
            case SoundStep sound: Add(new SoundEvent { SoundKey = SoundOf(sound.Sound.Se) }); return 0;
            default: faults.Add(new ScriptFault(step.Line, "that happens in stories alone")); return 0;
        }
    }

    /// <summary>
    /// With a time given, the page waits until the crowd calms down; with 0 the mood stays and the
    /// page goes straight on.
    /// </summary>
    private float MoveCrowd(CrowdStep step)
    {
        // The word has to be in the table, or the lookup throws.
        HallWords.CrowdMood mood = words.Crowd[step.Does];
        Add(new AudienceEvent { MotionId = mood.Motion });
        Add(new AisacEvent { AisacKey = AisacKey.gaya_cheer, Volume = mood.Cheer, Duration = 0.4f });
        Add(new AisacEvent { AisacKey = AisacKey.gaya_normal, Volume = mood.Murmur, Duration = 0.4f });
        if (step.Seconds <= 0) return 0;
        // They calm down by themselves.
        Add(new AisacEvent { AisacKey = AisacKey.gaya_cheer, Volume = 0, Duration = 1.2f }, step.Seconds);
        // The first mood without cheering lends its movement for the calm; if there is none, the
        // crowd keeps moving as before.
        if (words.Crowd.Values.FirstOrDefault(static it => it.Cheer == 0) is { } calm) Add(new AudienceEvent { MotionId = calm.Motion }, step.Seconds);
        return step.Seconds;
    }

    private void MoveSpot(SpotStep step)
    {
        const float near = 0.9f, far = 2.6f, everywhere = 40;
        // Somebody who is not there gives a fault, and the narrow light falls on the middle of the
        // stage.
        Vector3 place = step.Person is { } person ? Find(step.Line, person, "is in the light")?.Place ?? default : default;
        // The stage's own measures are turned around.
        Add(new GlobalSpotlightEvent
        {
            CenterPosition = new Vector3(-place.X, 0, -place.Z), FadeStartRadius = step.Person is null ? everywhere : near, FadeEndRadius = step.Person is null ? everywhere + 1 : far,
            Duration = time == 0 ? 0 : 0.8f,
        });
    }

    private void ChangeLight(LampStep step)
    {
        // Before the clock has moved the light is simply there; later it changes over 1.2 s.
        float seconds = time == 0 ? 0 : 1.2f;
        // The stage takes on more of the colour than the people, whose own colours remain easier
        // to see.
        Color around = Color.Lerp(Color.One, step.Light, 0.55f), onPeople = Color.Lerp(Color.One, step.Light, 0.2f);
        // Strength 0 still leaves 0.25 on the stage and 0.8 on people; strength 1 gives 0.9 and 1.
        Add(new LightEvent { Target = TargetLight.Stage, LightColor = around, Intensity = 0.25f + 0.65f * step.Strength, Duration = seconds });
        foreach (Performer performer in present)
            Add(new LightEvent
            {
                Target = TargetLight.Character, Character3dId = performer.Person.Id, LightColor = onPeople, RimColor = step.Light, Intensity = 0.8f + 0.2f * step.Strength, Duration = seconds,
            });
    }

    /// <summary>
    /// "SE_STORY_BELL" becomes "SE_MC_BELL". The start is cut by its length alone, so the cue has
    /// to begin with OfStories.
    /// </summary>
    private static string SoundOf(string cue) => SoundStart + cue[OfStories.Length..];

    /// <summary>
    /// Too many people are only reported; all of them stay and get places.
    /// </summary>
    private void CheckPeople(int line)
    {
        if (present.Count > MostPeople) faults.Add(new ScriptFault(line, $"{present.Count} people stand there; {MostPeople} can"));
    }

    /// <summary>
    /// Gives null and notes a fault if the person is not present, so callers only have to skip. The
    /// words in does complete the sentence of that fault.
    /// </summary>
    private Performer? Find(int line, ScriptPerson person, string does)
    {
        Performer? performer = present.Find(it => it.Person == person);
        if (performer is null) faults.Add(new ScriptFault(line, $"{person.Name} {does}, but is not there"));
        return performer;
    }

    /// <param name="later">Seconds from now.</param>
    private void Add(BaseEvent it, float later = 0)
    {
        (it.Id, it.Time) = (events.Count + 1, time + later);
        // The number was taken from the count before this, so ids start at 1 and follow the order
        // of adding, whatever the time.
        events.Add(it);
    }
}
