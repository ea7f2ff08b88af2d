namespace Velmo;

/// <summary>A shop of the town. It grows out of the sign that was tapped, and goes back into it.</summary>
public abstract class ScreenLayerAreaShopBase : ScreenLayer
{
    private const float GrowTime = 0.2f;

    [Part] protected readonly RectTransform contentRoot = null!;
    [Part] protected readonly ListView listView = null!;
    protected Vector3 spawnOrigin;
    protected UserShop? userShop;
    protected int shopId;

    protected static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Enters a shop from wherever the player is.</summary>
    /// <param name="spot">In the world: what was tapped.</param>
    public static void Open(int shopId, Vector3 spot)
    {
        Manager.BootArgObject = new Door(shopId, spot);
        Manager.PushUIScreen(ScreenOf(shopId));
    }

    public static bool CanOpen(int shopId) => Manager.ExistsScreen(ScreenOf(shopId));

    /// <summary>None for a shop that does not exist.</summary>
    public static MenuScreenType ScreenOf(int shopId) => MasterDataManager.Instance.GetMasterShop(shopId)?.shopType switch
    {
        MasterShop.TYPE_NORMAL => MenuScreenType.AreaShop,
        MasterShop.TYPE_MUSIC => MenuScreenType.MusicShop,
        MasterShop.TYPE_MUSIC_VOCAL => MenuScreenType.AnotherVocalShop,
        MasterShop.TYPE_STAMP => MenuScreenType.StampShop,
        MasterShop.TYPE_COSTUME => MenuScreenType.CostumeShopCharacterSelect,
        _ => MenuScreenType.None,
    };

    /// <param name="spawnPosition">In the world: where it grows from.</param>
    public virtual void Setup(int shopId, Vector3 spawnPosition)
    {
        (this.shopId, spawnOrigin) = (shopId, spawnPosition);
        userShop = UserDataManager.Instance.GetShop(shopId);
        contentRoot.Position = spawnPosition;
    }

    /// <summary>Leaves it to the derived screen to say that it is ready.</summary>
    protected override void OnBoot()
    {
        contentRoot.Position = Vector3.Zero;
        if (Manager.GetBootData<Door>() is { } door) Setup(door.ShopId, door.Spot);
    }

    protected override void OnInitComponent() => contentRoot.LocalScale = Vector3.Zero;

    protected override void OnScreenStart()
    {
        contentRoot.ScaleTo(1, GrowTime).OnStep(() => listView.ScrollRect.Position = default);
        contentRoot.MoveTo(Vector3.Zero, GrowTime);
    }

    protected override void OnExitStart()
    {
        contentRoot.ScaleTo(0, GrowTime);
        contentRoot.MoveTo(spawnOrigin, GrowTime).OnFinish(ScreenExitDone);
    }

    private sealed record Door(int ShopId, Vector3 Spot);
}
