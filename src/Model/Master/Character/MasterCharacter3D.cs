namespace Velmo;

/// <summary>A 3D model of a character in a costume.</summary>
[MessagePackObject(true)]
public sealed class MasterCharacter3D
{
    public int id;
    public string? characterType;
    public int characterId;
    public string? name;
    public int headCostume3dId;
    public int bodyCostume3dId;
    public string? unit;
}
