namespace Velmo;

/// <summary>
/// The wide picture of a card in the frame of its rarity, with the other picture ready behind it. Asked for another card meanwhile, it shows the
/// newest alone.
/// </summary>
public sealed class UIPartsCardHorizontal : Component
{
    private const string Normal = "normal", AfterTraining = "after_training";

    [Part] private readonly Box card = null!;
    [Part] private readonly SceneObject raritySceneNode = null!;
    private readonly Dictionary<string, Texture?> cardTypes = [];
    private string currentType = Normal;
    private string bundle = "";

    /// <summary>Over when the first picture has come, or cannot.</summary>
    public Task Setup(int cardId) => Setup(new CardViewDataBase(new UserResource(cardId, UserResource.RESOURCE_TYPE_CARD, 0, 1)), showsRarity: false);

    /// <summary>As its player has made it, with its stars.</summary>
    public Task Setup(UserCard userCard) => Setup(new CardViewDataBase(userCard), showsRarity: true);

    /// <summary>Shows the other picture.</summary>
    public void UpdateCard()
    {
        currentType = currentType == Normal ? AfterTraining : Normal;
        Show();
    }

    /// <summary>Closes the bundle for everyone.</summary>
    public void Unload()
    {
        if (bundle.Length > 0) AssetManager.Instance.DisposeImmediate(bundle, true);
        bundle = "";
        cardTypes.Clear();
        Show();
    }

    private async Task Setup(CardViewDataBase data, bool showsRarity)
    {
        Unload();
        currentType = data.IsTraining ? AfterTraining : Normal;
        if (data.MasterCard is not { } master) return;
        this.GetComponent<CardMarks>()!.Show(data);
        raritySceneNode.SetActive(showsRarity);
        string wanted = bundle = AssetBundleNames.GetMemberSmallName(master.assetbundleName);
        foreach (string type in (ReadOnlySpan<string>)[currentType, currentType == Normal ? AfterTraining : Normal])
        {
            AssetManager.Instance.LoadAssetBundleAndDownload(
                wanted, $"card_{type}", doCache: false, showDLIndicator: false, element => Take(element, wanted, type), AssetManager.QueuePriority.Last);
        }

        await Frames.Until(() => !this.IsAlive() || bundle != wanted || cardTypes.ContainsKey(currentType));
    }

    private void Take(AssetManager.BundleElement element, string wanted, string type)
    {
        if (!this.IsAlive() || bundle != wanted) return;
        cardTypes[type] = element.GetLoadedResource<Texture>();
        Show();
    }

    private void Show() => card.Picture = cardTypes.GetValueOrDefault(currentType) is { } texture ? new Sprite(texture) : null;
}
