/*
 * Maps category, type and result of a note to the effects that play when it is hit. Load() fills
 * the table once while loading, and Play only looks up and starts what is there. Effects are kept
 * by name, so looks that name the same light share one instance and its limited number of places.
 */
using static Velmo.LiveEffectDefine;
using static Velmo.NoteCategory;
using static Velmo.NoteResult;
using static Velmo.NoteType;

namespace Velmo;

/// <summary>Which lights a note gives off when it is hit.</summary>
/// <param name="root">Holds them.</param>
internal sealed class HitEffects(SceneObject root)
{
    /// <summary>
    /// Holds null for a name whose template is missing, so that it is not looked for again.
    /// </summary>
    private readonly Dictionary<string, HitEffect?> effects = [];
    private readonly Dictionary<(NoteCategory, NoteType, NoteResult), HitEffect[]> looks = [];

    /// <summary>For the time of loading.</summary>
    public void Load()
    {
        // Only plain taps have entries for Great and Good. The others rely on Play falling back to
        // Perfect. A second call would throw, as the keys are already in the table.
        Add(Normal, Default, Perfect, FX_LANE_DEFAULT, FX_NORMAL_PERFECT_AURA, FX_NORMAL_PERFECT_GEN);
        Add(Normal, Default, Great, FX_LANE_DEFAULT, FX_NORMAL_GREAT_AURA, FX_NORMAL_GREAT_GEN);
        Add(Normal, Default, Good, FX_LANE_DEFAULT, FX_NORMAL_GOOD_AURA, FX_NORMAL_GOOD_GEN);
        Add(Normal, Critical, Perfect, FX_LANE_CRITICAL, FX_CRITICAL_AURA, FX_CRITICAL_GEN);
        Add(Flick, Default, Perfect, FX_LANE_DEFAULT_FLICK, FX_FLICK_AURA, FX_FLICK_GEN, FX_FLICK_FLASH);
        Add(Flick, Critical, Perfect, FX_LANE_CRITICAL_FLICK, FX_CRITICAL_FLICK_AURA, FX_CRITICAL_FLICK_GEN, FX_CRITICAL_FLICK_FLASH);
        Add(Long, Default, Perfect, FX_LANE_DEFAULT, FX_LONG_AURA, FX_LONG_GEN);
        Add(Long, Critical, Perfect, FX_LANE_CRITICAL, FX_CRITICAL_LONG_AURA, FX_CRITICAL_LONG_GEN);
        Add(Connection, Default, Perfect, FX_CONNECT_AURA);
        Add(Connection, Critical, Perfect, FX_CRITICAL_CONNECT_AURA);
    }

    /// <summary>None when its template is missing: then the live does without it.</summary>
    public HitEffect? Load(string name)
    {
        if (effects.TryGetValue(name, out HitEffect? known)) return known;
        return effects[name] = LiveAssets.LoadTemplate(LiveConfig.EffectBundleName, name)?.Create(root).GetComponent<HitEffect>();
    }

    /// <summary>A result without lights of its own has those of the best.</summary>
    public void Play(INote note)
    {
        // A critical tap judged Great finds no entry and takes the Perfect one, yet its LaneHit
        // still says Great, so a HitLight paints at most three strings. A category without any
        // entry gives off nothing.
        if (!looks.TryGetValue((note.Category, note.Type, note.Result), out HitEffect[]? look)
            && !looks.TryGetValue((note.Category, note.Type, Perfect), out look)) return;
        foreach (HitEffect effect in look) effect.Play(LaneHit.Of(note));
    }

    public void Clear()
    {
        // Goes through the effects and not the looks, which reaches a shared one once and also
        // those loaded only by name.
        foreach (HitEffect? effect in effects.Values) effect?.Clear();
    }

    /// <summary>
    /// OfType drops the nulls of missing templates, so Play meets none.
    /// </summary>
    private void Add(NoteCategory category, NoteType type, NoteResult result, params string[] names) =>
        looks.Add((category, type, result), [.. names.Select(Load).OfType<HitEffect>()]);
}
