namespace Velmo;

/// <summary>A cut-in of one or two characters.</summary>
[MessagePackObject(true)]
public sealed class MasterIngameCutinCharacters
{
    public int id;

    /// <summary>The higher is shown first.</summary>
    public int priority;

    public int characterId1;
    public int? characterId2;
    public string? assetbundleName;
    public int gameCharacterUnitId1;
    public int gameCharacterUnitId2;
    public string? assetbundleName1;
    public string? assetbundleName2;
}
