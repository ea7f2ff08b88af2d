/*
 * Shows the result of a draw of ten that is put together from the master data, without a call to
 * the server. OnMenuReady opens the screen first, since the data goes to the component of that
 * screen's layer. GachaAnimationPage uses ResponseOf too.
 */
namespace Velmo;

/// <summary>What ten cards have brought, some of them new.</summary>
public sealed class GachaResultPage : MenuPage
{
    private const int Count = 10;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        MasterGacha draw = MasterDataManager.Instance.GetMasterGachaMap()!.Values.First();
        // Throws if the first gacha has no way to draw ten.
        MasterGachaBehavior way = draw.gachaBehaviors!.First(it => it.spinCount == Count);
        Open(MenuScreenType.GachaResult);
        ScreenManager.Instance.GetLayerComponent<IGachaScreen>(MenuScreenType.GachaResult)!.SetData(ResponseOf(draw), way);
    }

    /// <summary>One of four stars among two of three, the others have two.</summary>
    internal static UserGachaResponse ResponseOf(MasterGacha draw)
    {
        ILookup<int, MasterCard> cards = MasterDataManager.Instance.GetMasterCardMap()!.Values.ToLookup(static it => it.rarity);
        // The places are fixed: rarity 2 at 0 and 1, 3 at 2, 2 from 3 to 6, 4 at 7, 3 at 8, then 2
        // again. Ten cards need seven of rarity 2; a lack of rarity 3 or 4 throws.
        MasterCard[] drawn =
            [.. cards[2].Take(2), cards[3].First(), .. cards[2].Skip(2).Take(4), cards[4].First(), cards[3].Last(), .. cards[2].Skip(6)];
        // Cards 1, 4 and 7, counted from 0, are marked as new, among them the one of rarity 4. The
        // ceiling items are as many as the cards drawn, or none if the gacha has no such item.
        return new UserGachaResponse
        {
            obtainPrizes =
            [
                .. drawn.Take(Count).Select(static (card, i) => new UserGachaSpinObtainPrize
                {
                    card = new UserResource(card.id, UserResource.RESOURCE_TYPE_CARD, 0, 1), newFlg = i % 3 == 1,
                }),
            ],
            obtainGachaCeilItems = MasterDataManager.Instance.GetMasterGachaCeilItemByGachaId(draw.id) is { } item
                ? [new UserResource(item.id, UserResource.RESOURCE_TYPE_GACHA_CEIL_ITEM, 0, Count)]
                : [],
        };
    }
}
