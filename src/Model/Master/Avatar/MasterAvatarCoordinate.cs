namespace Velmo;

/// <summary>A complete look of an avatar. It takes the place of clothes, accessory and skin colour.</summary>
[MessagePackObject(true)]
public sealed class MasterAvatarCoordinate : IAfterRead
{
    public int id;
    public int seq;
    public string? name;
    public string? skinColorCode;
    public string? assetbundleName;
    public string? costumeAssetbundleName;
    public string? accessoryPart;
    public string? accessoryAssetbundleName;

    [IgnoreMember]
    public Color SkinColor { get; set; }

    public void OnAfterDeserialize() => SkinColor = ColorUtility.Create(skinColorCode);
}
