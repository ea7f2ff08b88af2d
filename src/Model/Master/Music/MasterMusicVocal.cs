using Kt;

namespace Velmo;

/// <summary>A version of a song: who sings it.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicVocal
{
    public int id;
    public int musicId;
    public string? musicVocalType;
    public int seq;
    public int releaseConditionId;
    public string? caption;
    public MasterMusicVocalCharacter[]? characters;

    /// <summary>Names the sound of this version, its preview and its cue.</summary>
    public string? assetbundleName;

    [IgnoreMember]
    public MusicVocalType MusicVocalType => TextUtility.StringToEnum<MusicVocalType>(musicVocalType);
}
