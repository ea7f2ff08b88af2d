using Kt;

namespace Velmo;

/// <summary>One singer of a version.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicVocalCharacter
{
    public int id;
    public int musicId;
    public int musicVocalId;
    public string? characterType;

    /// <summary>Points into the table that the type names.</summary>
    public int characterId;

    public int seq;

    [IgnoreMember]
    public CharacterType CharacterType => TextUtility.StringToEnum<CharacterType>(characterType);
}
