/*
 * Keeps the ids of what has been seen in one object that is shared through a HeldRecord.
 * LoadFromStorage hands out that object with its gaps filled, so ids added to it are there for
 * everybody who loads it. SaveToStorage unites any other instance with it before it is stored.
 */
using System.Diagnostics.CodeAnalysis;

namespace Velmo;

/// <summary>What the player has seen already, so that lists can mark the rest as new. Sets hold ids.</summary>
[MessagePackObject(true)]
public sealed class ReadHistoryData
{
    private static readonly HeldRecord<ReadHistoryData> cache = new();

    public HashSet<int>? NewsIds { get; set; }
    public HashSet<int>? ShopItemIds { get; set; }
    public HashSet<int>? Costume3dShopItemGroupIds { get; set; }
    public HashSet<int>? BillingShopItemIds { get; set; }
    public HashSet<int>? LiveMissionPeriodId { get; set; }
    public HashSet<int>? VirtualShopItemIds { get; set; }

    /// <summary>
    /// The stored key is spelled with a capital D, unlike the property; without the attribute,
    /// marks stored under it would not be found.
    /// </summary>
    [Key("Costume3DIds")]
    public HashSet<int>? Costume3dIds { get; set; }

    public HashSet<int>? AvatarCostumeIds { get; set; }
    public HashSet<int>? AvatarAccessoryIds { get; set; }
    public HashSet<int>? AvatarCoordinateIds { get; set; }
    public HashSet<int>? PenlightIds { get; set; }
    public HashSet<int>? AvatarMotionIds { get; set; }
    public CharacterRankBadgeSetting? CharacterRankBadge { get; set; }

    /// <summary>The history that everyone shares until the next save; nothing of it is missing.</summary>
    public static ReadHistoryData LoadFromStorage()
    {
        ReadHistoryData data = cache.Load();
        data.Initialize();
        return data;
    }

    /// <summary>Saves a history. One that others have overtaken brings its marks into theirs.</summary>
    public static void SaveToStorage(ReadHistoryData data)
    {
        ReadHistoryData latest = LoadFromStorage();
        // Add unites the sets without null checks, so gaps are filled first.
        data.Initialize();
        // Compares references: the shared object has its own marks already. Otherwise {1, 2} held
        // and {2, 3} given become {1, 2, 3}; a merge takes no id away.
        if (data != latest) latest.Add(data);
        cache.Save(latest);
    }

    /// <summary>
    /// Fills only what is null, so existing marks stay and repeated calls change nothing more.
    /// </summary>
    [MemberNotNull(
        nameof(NewsIds), nameof(ShopItemIds), nameof(Costume3dShopItemGroupIds), nameof(BillingShopItemIds), nameof(LiveMissionPeriodId),
        nameof(VirtualShopItemIds), nameof(Costume3dIds), nameof(AvatarCostumeIds), nameof(AvatarAccessoryIds), nameof(AvatarCoordinateIds),
        nameof(PenlightIds), nameof(AvatarMotionIds), nameof(CharacterRankBadge))]
    public void Initialize()
    {
        NewsIds ??= [];
        ShopItemIds ??= [];
        Costume3dShopItemGroupIds ??= [];
        BillingShopItemIds ??= [];
        LiveMissionPeriodId ??= [];
        VirtualShopItemIds ??= [];
        Costume3dIds ??= [];
        AvatarCostumeIds ??= [];
        AvatarAccessoryIds ??= [];
        AvatarCoordinateIds ??= [];
        PenlightIds ??= [];
        AvatarMotionIds ??= [];
        CharacterRankBadge ??= new CharacterRankBadgeSetting();
    }

    private void Add(ReadHistoryData other)
    {
        foreach ((HashSet<int>? own, HashSet<int>? others) in Sets().Zip(other.Sets())) own!.UnionWith(others!);
    }

    /// <summary>
    /// Add pairs the sets by position, and Zip stops quietly at the shorter list. A new set has to
    /// be listed here, or a merge passes over it.
    /// </summary>
    private HashSet<int>?[] Sets() =>
    [
        NewsIds, ShopItemIds, Costume3dShopItemGroupIds, BillingShopItemIds, LiveMissionPeriodId, VirtualShopItemIds, Costume3dIds,
        AvatarCostumeIds, AvatarAccessoryIds, AvatarCoordinateIds, PenlightIds, AvatarMotionIds,
    ];
}
