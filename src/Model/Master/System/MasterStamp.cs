namespace Velmo;

/// <summary>A picture or word to send to other players.</summary>
[MessagePackObject(true)]
public sealed class MasterStamp
{
    public const string STAMP_ILLUST = "illustration";
    public const string STAMP_TEXT = "text";

    public int id;
    public int seq;
    public string? stampType;
    public string? name;
    public string? assetbundleName;
    public string? balloonAssetbundleName;
    public int characterId1;
    public int characterId2;
    public int characterId3;
    public int characterId4;
    public int characterId5;

    /// <summary>All five slots in a new array, the empty ones as 0.</summary>
    [IgnoreMember]
    public int[] CharacterIds => [characterId1, characterId2, characterId3, characterId4, characterId5];
}
