/*
 * Holds the master data rows chosen for one avatar and works out from them which bundles and which
 * skin colour it wears. The constructors turn ids from a user's record or from multiplayer data
 * into rows, while CreateMobData draws some at random. AvatarModel reads the internal properties
 * when it dresses, and GetAssetBundleNames builds on the same ones, so both follow the same rules
 * of precedence.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What an avatar looks like.</summary>
public sealed class AvatarModelData
{
    /// <summary>
    /// Needed by CreateMobData, since the other constructors take away the implicit empty one.
    /// </summary>
    public AvatarModelData()
    {
    }

    public AvatarModelData(int costumeId, int accessoryId, int skinColorId, int coordinateId, int penlightId)
    {
        MasterAvatarCostume = Master.GetMasterAvatarCostume(costumeId);
        MasterAvatarAccessory = Master.GetMasterAvatarAccessory(accessoryId);
        MasterAvatarSkinColor = Master.GetMasterAvatarSkinColor(skinColorId);
        MasterAvatarCoordinate = Master.GetMasterAvatarCoordinate(coordinateId);
        MasterPenlight = Master.GetMasterPenlight(penlightId);
    }

    /// <summary>
    /// An id that is null is looked up as 0.
    /// </summary>
    public AvatarModelData(UserAvatar avatar, int penlightId)
        : this(avatar.avatarCostumeId ?? 0, avatar.avatarAccessoryId ?? 0, avatar.avatarSkinColorId ?? 0, avatar.avatarCoordinateId ?? 0, penlightId)
    {
    }

    public AvatarModelData(VirtualLiveAvatarInfoData info) : this(info.CostumeId, info.AccessoryId, info.SkinColorId, info.CoordinateId, info.PenlightId)
    {
    }

    public MasterAvatarCostume? MasterAvatarCostume { get; set; }

    public MasterAvatarAccessory? MasterAvatarAccessory { get; set; }

    public MasterAvatarSkinColor? MasterAvatarSkinColor { get; set; }

    /// <summary>A complete look, which counts more than clothes, accessory and skin.</summary>
    public MasterAvatarCoordinate? MasterAvatarCoordinate { get; set; }

    public MasterPenlight? MasterPenlight { get; set; }

    /// <summary>"default" is worn by whoever has chosen nothing.</summary>
    internal string SkinBundleName => AssetBundleNames.GetVirtualLiveAvatarSkinBundleName(
        (MasterAvatarCoordinate is { } whole ? whole.costumeAssetbundleName : MasterAvatarCostume?.assetbundleName) is { Length: > 0 } name ? name : "default");

    /// <summary>
    /// A complete look decides alone, even when it names no accessory: the separately chosen one is
    /// then not worn.
    /// </summary>
    internal string? DecorationName => MasterAvatarCoordinate is { } whole ? whole.accessoryAssetbundleName : MasterAvatarAccessory?.assetbundleName;

    /// <summary>
    /// The first of look, chosen skin and white that yields a value wins.
    /// </summary>
    internal Color SkinColor => MasterAvatarCoordinate?.SkinColor ?? MasterAvatarSkinColor?.Color ?? Color.White;

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>Somebody by chance.</summary>
    public static AvatarModelData CreateMobData() => new()
    {
        MasterAvatarSkinColor = OneOf(Master.GetMasterAvatarSkinColorAll()),
        MasterAvatarAccessory = OneOf(Master.GetMasterAvatarAccessoryAll()),
        MasterPenlight = OneOf(Master.GetMasterPenlightMap()?.Values.ToArray()),
    };

    /// <summary>
    /// Shallow: choosing another row in the copy leaves this one as it is, but the rows themselves
    /// are shared.
    /// </summary>
    public AvatarModelData Copy() => (AvatarModelData)MemberwiseClone();

    /// <summary>What must be there before the avatar is dressed. Its body and its movements are the same for all, and not among them.</summary>
    public List<string> GetAssetBundleNames()
    {
        List<string> names = [SkinBundleName];
        if (DecorationName is { Length: > 0 } decoration) names.Add(AssetBundleNames.GetVirtualLiveAvatarDecorationBundleName(decoration));
        if (MasterPenlight is { } penlight) names.Add(AssetBundleNames.GetVirtualLivePenlightBundleName(penlight.assetbundleName));
        return names;
    }

    /// <summary>
    /// Compares ids, not rows, and two missing rows count as equal. Costume and accessory count
    /// even when a complete look covers them, so two avatars that look alike may still differ here.
    /// The other one must not be null.
    /// </summary>
    public bool CheckSameData(AvatarModelData other) =>
        ReferenceEquals(this, other) || (MasterAvatarCostume?.id, MasterAvatarAccessory?.id, MasterAvatarCoordinate?.id, MasterAvatarSkinColor?.id, MasterPenlight?.id)
            == (other.MasterAvatarCostume?.id, other.MasterAvatarAccessory?.id, other.MasterAvatarCoordinate?.id, other.MasterAvatarSkinColor?.id, other.MasterPenlight?.id);

    /// <summary>
    /// A missing or empty table gives null, which then counts as nothing chosen.
    /// </summary>
    private static T? OneOf<T>(T[]? rows) where T : class => rows is { Length: > 0 } ? rows[RandomNumbers.General.Range(0, rows.Length)] : null;
}
