using Kt;

namespace Velmo;

/// <summary>A character who takes part in an episode.</summary>
[MessagePackObject(true)]
public sealed class MasterEpisodeCharacter
{
    public int id;
    public int seq;
    public int character2dId;
    public string? storyType;
    public int episodeId;

    [IgnoreMember]
    public StoryType StoryType => TextUtility.StringToEnum<StoryType>(storyType);
}
