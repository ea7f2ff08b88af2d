/*
 * Describes one difficulty of a song, serialised with its difficulty and status as text. The two
 * enum properties parse that text at each read, so they follow later changes to the fields and are
 * not serialised themselves.
 */
using Kt;

namespace Velmo;

/// <summary>One difficulty of a song, with the best results.</summary>
[MessagePackObject(true)]
public sealed class UserMusicDifficulyStatus
{
    public long userId;
    public int musicId;
    public string? musicDifficulty;
    public string? musicDifficultyStatus;
    public UserMusicResult[]? userMusicResults;
    public long createAt;
    public long updatedAt;

    [IgnoreMember]
    public MusicDifficulty MusicDifficulty => TextUtility.StringToEnum<MusicDifficulty>(musicDifficulty);

    [IgnoreMember]
    public MusicDifficultyStatus MusicDifficultyStatus => TextUtility.StringToEnum<MusicDifficultyStatus>(musicDifficultyStatus);
}
