/*
 * Describes each kind of avatar thing by one shared object whose delegates say how to look it up,
 * so that pages and cells can treat them alike. The constructor is private, so the static fields
 * here are the only instances, and AvatarPageBase can use them as dictionary keys by reference.
 * The delegates reach the master and user data through the singletons when they are called, not
 * when the fields are set up; a result therefore reflects the data of that moment and must be
 * asked for again after a change.
 */
namespace Velmo;

/// <summary>A kind of things that avatars have: which the player owns, which is worn, and how one is tried on.</summary>
public sealed class AvatarKind
{
    public static readonly AvatarKind Coordinate = new(UserResource.RESOURCE_TYPE_AVATAR_COORDINATE, VirualShopItemType.coordinate)
    {
        SeqOf = static id => Master.GetMasterAvatarCoordinate(id)?.seq,
        Owned = static () => User.AvatarCoordinates?.Select(static it => it.avatarCoordinateId),
        Worn = static () => User.Avatar?.avatarCoordinateId,
        Seen = static history => history.AvatarCoordinateIds,
        TryOn = static (viewer, id) => viewer.ChangeCoordinate(Master.GetMasterAvatarCoordinate(id)),
    };

    public static readonly AvatarKind Costume = new(UserResource.RESOURCE_TYPE_AVATAR_COSTUME, VirualShopItemType.costume)
    {
        SeqOf = static id => Master.GetMasterAvatarCostume(id)?.seq,
        Owned = static () => User.AvatarCostumes?.Select(static it => it.avatarCostumeId),
        Worn = static () => User.Avatar?.avatarCostumeId,
        Seen = static history => history.AvatarCostumeIds,
        TryOn = static (viewer, id) => viewer.ChangeConstume(Master.GetMasterAvatarCostume(id)),
    };

    public static readonly AvatarKind Accessory = new(UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY, VirualShopItemType.accessory)
    {
        SeqOf = static id => Master.GetMasterAvatarAccessory(id)?.seq,
        Owned = static () => User.AvatarAccessories?.Select(static it => it.avatarAccessoryId),
        Worn = static () => User.Avatar?.avatarAccessoryId,
        Seen = static history => history.AvatarAccessoryIds,
        TryOn = static (viewer, id) => viewer.ChangeAccessory(Master.GetMasterAvatarAccessory(id)),
    };

    /// <summary>Everybody has all of them, so none is ever new.</summary>
    public static readonly AvatarKind SkinColor = new(UserResource.RESOURCE_TYPE_AVATAR_SKIN_COLOR, VirualShopItemType.skin)
    {
        SeqOf = static id => Master.GetMasterAvatarSkinColor(id)?.seq,
        Owned = static () => User.AvatarSkinColors?.Select(static it => it.avatarSkinColorId),
        Worn = static () => User.Avatar?.avatarSkinColorId,
        Seen = static _ => null,
        TryOn = static (viewer, id) => viewer.ChangeSkinColor(Master.GetMasterAvatarSkinColor(id)),
    };

    /// <summary>
    /// Which one is worn is not kept with the avatar but as a flag on the owned penlights: the
    /// first with favoriteFlg counts. With 3, 5 (flagged) and 8 owned, Worn gives 5; with no flag,
    /// null.
    /// </summary>
    public static readonly AvatarKind Penlight = new(UserResource.RESOURCE_TYPE_PENLIGHT, VirualShopItemType.penlight)
    {
        SeqOf = static id => Master.GetMasterPenlight(id)?.seq,
        Owned = static () => User.Penlights?.Select(static it => it.penlightId),
        Worn = static () => User.Penlights?.FirstOrDefault(static it => it.favoriteFlg)?.penlightId,
        Seen = static history => history.PenlightIds,
        TryOn = static (viewer, id) => viewer.ChangePenlight(Master.GetMasterPenlight(id)),
    };

    /// <summary>Several are at hand at once, so none of them is the one that is worn.</summary>
    public static readonly AvatarKind Motion = new(UserResource.RESOURCE_TYPE_AVATAR_MOTION, VirualShopItemType.avatar_motion)
    {
        SeqOf = static id => Master.GetMasterAvatarMotion(id)?.seq,
        Owned = static () => User.AvatarMotions?.Select(static it => it.avatarMotionId),
        Worn = static () => null,
        Seen = static history => history.AvatarMotionIds,
        TryOn = static (viewer, id) => viewer.PlayMotion(Master.GetMasterAvatarMotion(id), 0, Kt.PlayableAnimatorLoopType.Loop),
    };

    private readonly string resourceType;

    private AvatarKind(string resourceType, VirualShopItemType shopItemType) => (this.resourceType, ShopItemType) = (resourceType, shopItemType);

    public VirualShopItemType ShopItemType { get; }

    /// <summary>The place of one in lists; none when the tables do not have it.</summary>
    public required Func<int, int?> SeqOf { get; init; }

    /// <summary>
    /// Ids in no promised order, null while the player's list is missing; callers put an empty list
    /// in its place. An id need not have a row in the tables: VirtualLiveSettingPageBase.Gather
    /// drops those for which SeqOf gives null.
    /// </summary>
    public required Func<IEnumerable<int>?> Owned { get; init; }

    /// <summary>
    /// Null for none. Comparing an id with null gives false, so Gather then ticks nothing.
    /// </summary>
    public required Func<int?> Worn { get; init; }

    /// <summary>Those that the player has looked at.</summary>
    public required Func<ReadHistoryData, HashSet<int>?> Seen { get; init; }

    /// <summary>
    /// The id is looked up in the tables and the row handed to the viewer; the player's own data
    /// are not written here.
    /// </summary>
    public required Action<UIParts3DAvatarViewer, int> TryOn { get; init; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    public UserResource Resource(int id) => new(id, resourceType, 1, 1);
}
