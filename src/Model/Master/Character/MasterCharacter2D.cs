using Kt;

namespace Velmo;

/// <summary>A 2D model of a character or of someone in the crowd.</summary>
[MessagePackObject(true)]
public sealed class MasterCharacter2D
{
    public const string CHARATER_TYPE_GAME_CHARACTER = "game_character";
    public const string CHARATER_TYPE_MOB = "mob";

    public int id;
    public string? characterType;
    public int characterId;
    public string? unit;
    public string? assetName;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
