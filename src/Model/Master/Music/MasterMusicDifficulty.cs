/*
 * One chart row, which CachedMaserDataAll indexes by id and also gathers by musicId; its enum is
 * parsed at each read.
 */
using Kt;

namespace Velmo;

/// <summary>A chart of a song.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicDifficulty
{
    public int id;
    public int musicId;
    public string? musicDifficulty;
    public int playLevel;
    public int releaseConditionId;
    public int noteCount;

    [IgnoreMember]
    public MusicDifficulty MusicDifficulty => TextUtility.StringToEnum<MusicDifficulty>(musicDifficulty);
}
