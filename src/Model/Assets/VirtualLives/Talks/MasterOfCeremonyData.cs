namespace Velmo;

/// <summary>What happens in a talk between two songs. It lies in a bundle of its name, written as JSON.</summary>
public sealed class MasterOfCeremonyData
{
    /// <summary>The bundle of its voices has this name as well.</summary>
    public string? Id;

    public CharacterSpawnEvent[]? characterSpawnEvents;
    public CharacterUnspawnEvent[]? characterUnspawnEvents;
    public CharacterMoveEvent[]? characterMoveEvents;
    public CharacterRotateEvent[]? characterRotateEvents;
    public CharacterMotionEvent[]? characterMotionEvents;
    public CharacterTalkEvent[]? characterTalkEvents;
    public CharacterIntaractionEvent[]? characterIntaractionEvents;
    public EffectMCEvent[]? effectMCEvents;
    public LightEvent[]? lightEvents;
    public SoundEvent[]? soundEvents;
    public BGMEvent[]? bgmEvents;
    public AudienceEvent[]? audienceEvents;
    public StageObjectSpawnEvent[]? stageObjectSpawnEvents;
    public GlobalSpotlightEvent[]? globalSpotlightEvents;
    public AisacEvent[]? aisacEvents;

    /// <summary>All of it in the order in which it happens. At the same moment ids count, then that of the kinds above.</summary>
    public BaseEvent[] GetEventArray()
    {
        IEnumerable<BaseEvent>?[] kinds =
        [
            characterSpawnEvents, characterUnspawnEvents, characterMoveEvents, characterRotateEvents, characterMotionEvents, characterTalkEvents,
            characterIntaractionEvents, effectMCEvents, lightEvents, soundEvents, bgmEvents, audienceEvents, stageObjectSpawnEvents, globalSpotlightEvents,
            aisacEvents,
        ];
        return [.. kinds.SelectMany(static kind => kind ?? []).OfType<BaseEvent>().OrderBy(static it => it.Time).ThenBy(static it => it.Id)];
    }
}
