using Kt;

namespace Velmo;

/// <summary>How far the player is with one episode of a unit's story or a special story.</summary>
[MessagePackObject(true)]
public sealed class UserEpisodeStatus
{
    public string? storyType;
    public int episodeId;
    public string? status;
    public bool isNotSkipped;

    [IgnoreMember]
    public EpisodeStatus Status => TextUtility.StringToEnum<EpisodeStatus>(status);
}
