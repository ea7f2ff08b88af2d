namespace Velmo;

/// <summary>What happens in the hall during a song. It lies in a bundle of its name, written as JSON.</summary>
public sealed class LivePerformanceData
{
    public string id = "";
    public AvatarEvent[]? avatarEvents;
    public PenlightEvent[]? penlightEvents;
    public SoundEffectEvent[]? soundEffectEvents;
    public AmbientLightEvent[]? ambientLightEvents;
    public FogEvent[]? fogEvents;
    public EffectEvent[]? effectEvents;
    public StageEvent[]? stageEvents;
    public ExtensionModelAnimationEvent[]? extensionModelAnimationEvents;
    public JumpEvent[]? jumpEvents;

    /// <summary>All of it in the order in which it happens. At the same moment that of the kinds above counts.</summary>
    public PerformanceEvent[] GetPerformanceArray()
    {
        IEnumerable<PerformanceEvent>?[] kinds =
        [
            avatarEvents, penlightEvents, soundEffectEvents, ambientLightEvents, fogEvents, effectEvents, stageEvents, extensionModelAnimationEvents, jumpEvents,
        ];
        return [.. kinds.SelectMany(static kind => kind ?? []).OfType<PerformanceEvent>().OrderBy(static it => it.bar).ThenBy(static it => it.barProgress)];
    }
}
