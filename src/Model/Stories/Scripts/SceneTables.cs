/*
 * Collects the steps of one scene in the order they are added. Each step is a snippet that names
 * an action and, where it needs data, points by index into the table of lines, layouts, effects or
 * sounds. Director adds steps while it plays a page, reads Count to mark its moments, and calls
 * WriteTo at the end. The private Add carries one flag from each step to the next; AddBesideTalk
 * goes around it and leaves that flag alone.
 */
namespace Velmo;

/// <summary>The steps of a scene while it is written, and what they refer to.</summary>
internal sealed class SceneTables
{
    private readonly List<ScenarioSnippet> snippets = [];
    private readonly List<ScenarioSnippetTalk> talks = [];
    private readonly List<ScenarioSnippetCharacterLayout> layouts = [];
    private readonly List<ScenarioSnippetSpecialEffect> effects = [];
    private readonly List<ScenarioSnippetSound> sounds = [];

    /// <summary>What was added last has to end before anything else begins.</summary>
    private bool isHeldUp;

    /// <summary>
    /// Doubles as the index of the next step, which Director stores as the Sequence of a moment.
    /// </summary>
    public int Count => snippets.Count;

    public IEnumerable<ScenarioSnippetSpecialEffect> Effects => effects;

    public void Add(ScenarioSnippetTalk talk) => Add(ScenarioSnippet.ActionType.Talk, Put(talks, talk), waits: true, holdsUp: true);

    public void Add(ScenarioSnippetCharacterLayout layout, bool waits = false) => Add(ScenarioSnippet.ActionType.CharacerLayout, Put(layouts, layout), waits: waits);

    public void Add(ScenarioSnippetSpecialEffect effect, bool holdsUp) => Add(ScenarioSnippet.ActionType.SpecialEffect, Put(effects, effect), waits: holdsUp, holdsUp: holdsUp);

    public void Add(ScenarioSnippetSound sound) => Add(ScenarioSnippet.ActionType.Sound, Put(sounds, sound));

    public void AddMotion(ScenarioSnippetCharacterLayout motion, float delay = 0) => Add(ScenarioSnippet.ActionType.CharacterMotion, Put(layouts, motion), delay);

    /// <summary>While a line is said, which was added before.</summary>
    public void AddBesideTalk(ScenarioSnippetCharacterLayout motion, float delay) => snippets.Add(new ScenarioSnippet
    {
        Action = ScenarioSnippet.ActionType.CharacterMotion, ReferenceIndex = Put(layouts, motion), Delay = delay,
    });

    /// <summary>
    /// Refers to no table, so the index is a mere 0; the length travels as the delay of the step.
    /// </summary>
    public void AddPause(float seconds) => Add(ScenarioSnippet.ActionType.None, 0, seconds, waits: true, holdsUp: true);

    public void AddQuestionOfName() => Add(ScenarioSnippet.ActionType.InputName, 0, waits: true, holdsUp: true);

    /// <returns>Where a line finds it.</returns>
    public int AddToTalk(ScenarioSnippetSpecialEffect effect) => Put(effects, effect);

    /// <inheritdoc cref="AddToTalk(ScenarioSnippetSpecialEffect)"/>
    public int AddToTalk(ScenarioSnippetSound sound) => Put(sounds, sound);

    public void WriteTo(ScenarioSceneData scene) => (scene.Snippets, scene.TalkData, scene.LayoutData, scene.SpecialEffectData, scene.SoundData) =
        ([.. snippets], [.. talks], [.. layouts], [.. effects], [.. sounds]);

    private void Add(ScenarioSnippet.ActionType action, int index, float delay = 0, bool waits = false, bool holdsUp = false)
    {
        // Here isHeldUp still tells of the step before: a sound right after a talk gets
        // WaitFinished though it asks for no wait, and a second sound after it gets Now.
        snippets.Add(new ScenarioSnippet
        {
            Action = action, ReferenceIndex = index, Delay = delay,
            ProgressBehavior = waits || isHeldUp ? ScenarioSnippet.ProgressType.WaitFinished : ScenarioSnippet.ProgressType.Now,
        });
        // Replaced, not accumulated, so a hold reaches one step only.
        isHeldUp = holdsUp;
    }

    private static int Put<T>(List<T> list, T item)
    {
        // Items are only ever appended, so an index handed out stays right.
        list.Add(item);
        return list.Count - 1;
    }
}
