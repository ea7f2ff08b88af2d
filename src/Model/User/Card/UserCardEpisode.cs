using Kt;

namespace Velmo;

/// <summary>How far the player is with one of a card's two stories.</summary>
[MessagePackObject(true)]
public sealed class UserCardEpisode
{
    public int cardEpisodeId;
    public string? scenarioStatus;
    public string[]? scenarioStatusReasons;
    public bool isNotSkipped;

    [IgnoreMember]
    public EpisodeStatus ScenarioStatus => TextUtility.StringToEnum<EpisodeStatus>(scenarioStatus);

    /// <summary>Why the episode cannot be read yet. A new array each time.</summary>
    [IgnoreMember]
    public EpisodeStatusReason[]? ScenarioStatusReasons => scenarioStatusReasons is null
        ? null
        : Array.ConvertAll(scenarioStatusReasons, TextUtility.StringToEnum<EpisodeStatusReason>);
}
