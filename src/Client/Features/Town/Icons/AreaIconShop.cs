/*
 * Draws a shop's lantern with an icon for its kind, and a badge when unseen goods are on sale.
 * Setup creates the template, picks the icon, starts the badge check and adds the tap area. The
 * check is a routine spread over frames, and UpdateReadHistory can restart it at any time after
 * Setup.
 */
using System.Collections;

namespace Velmo;

/// <summary>A lantern over a shop. It has a mark when something is on sale that the player has not looked at.</summary>
public sealed class AreaIconShop : AreaIconBase, IAreaObjectShop
{
    private const string Atlas = "Area/Atlas/AreaAtlas";

    private const float IconSize = 48;

    /// <summary>So many goods are looked through in a frame.</summary>
    private const int ItemsAtOnce = 512;

    private Routine? updateReadHistoryCore;

    public override AreaObjectRoleType RoleType => AreaObjectRoleType.Shop;

    public int ShopId { get; set; }

    private MasterShop? Shop => MasterDataManager.ExistsInstance ? MasterDataManager.Instance.GetMasterShop(ShopId) : null;

    /// <summary>Over somebody who keeps a shop.</summary>
    public void Setup(int shopId)
    {
        // Must be set before Setup, which looks up the shop by this id.
        ShopId = shopId;
        Setup();
    }

    public void Setup()
    {
        InstantiateIconResource("AreaShopIcon");
        ShowKind();
        UpdateReadHistory();
        // Raised by half its height, the tap area reaches from the sign's origin upwards: a body
        // 80 high covers 0 to 80.
        AddTapEvent(Size, new Vector2(0, Size.Y / 2));
    }

    /// <summary>Looks again whether there is anything new.</summary>
    public void UpdateReadHistory()
    {
        // Ends a check still under way, so that two never work on the same badge.
        StopRoutine(updateReadHistoryCore);
        updateReadHistoryCore = StartRoutine(UpdateReadHistoryCore());
    }

    private void ShowKind()
    {
        // Without master data the music icon is used. An unknown shop or kind gives null, which
        // leaves the template's picture as it is.
        string? name = Shop?.shopType switch
        {
            null when !MasterDataManager.ExistsInstance => "icon_shopMusic",
            MasterShop.TYPE_MUSIC => "icon_shopMusic",
            MasterShop.TYPE_NORMAL => "icon_shop",
            MasterShop.TYPE_COSTUME => "icon_shopCostume",
            MasterShop.TYPE_MOVIE => "icon_shopMovie",
            MasterShop.TYPE_MUSIC_VOCAL => "icon_shopAnotherVocal",
            MasterShop.TYPE_STAMP => "icon_shopStamp",
            _ => null,
        };
        if (name is null || IconResource?.GetContentSprite("icon") is not { } icon) return;
        icon.Sprite.Sprite = Resources.Load<SpriteAtlas>(Atlas)?.Find(name);
        icon.PixcelSize = new Vector2(IconSize);
    }

    private IEnumerator UpdateReadHistoryCore()
    {
        if (IconResource?.GetContentSprite("badge")?.SceneObject is not { } badge) yield break;
        // Hidden before anything is checked, so shops of other kinds and shops with nothing new
        // end without a badge.
        badge.SetActive(false);
        if (Shop is not { shopType: MasterShop.TYPE_MUSIC or MasterShop.TYPE_MUSIC_VOCAL or MasterShop.TYPE_STAMP }) yield break;

        HashSet<int> seen = ReadHistoryData.LoadFromStorage().ShopItemIds!;
        // Time and read history are taken once, so all goods are judged by the same moment even
        // when the check lasts several frames.
        long now = TimeUtility.GetCurrentTimestamp();
        MasterShopItem[] items = MasterDataManager.Instance.GetMasterShopItems(ShopId) ?? [];
        for (int i = 0; i < items.Length; i++)
        {
            // 1200 goods pause at 512 and 1024 and so take three frames; the first never waits.
            if (i > 0 && i % ItemsAtOnce == 0) yield return null;
            if (!items[i].IsOnSale(now) || seen.Contains(items[i].id)) continue;
            // One unseen item on sale is enough, so the rest are not looked at.
            badge.SetActive(true);
            yield break;
        }
    }
}
