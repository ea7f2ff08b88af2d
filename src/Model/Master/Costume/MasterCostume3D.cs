namespace Velmo;

/// <summary>A head or body part of a costume in one colour.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume3D
{
    public const string PART_TYPE_HEAD = "head";
    public const string PART_TYPE_BODY = "body";
    public const string COSTUME3D_TYPE_NORMAL = "normal";
    public const string COSTUME3D_TYPE_DEFAULT = "default";
    public const string RARITY_RARE = "rare";
    public const string RARITY_NORMAL = "normal";

    public int id;
    public int seq;

    /// <summary>The parts and colours of one design share it.</summary>
    public int costume3dGroupId;

    public string? costume3dType;
    public string? name;
    public string? partType;
    public int colorId;
    public string? colorName;
    public int characterId;
    public string? costume3dRarity;
    public string? howToObtain;
    public string? flavorText;
    public string? assetbundleName;
    public string? designer;
}
