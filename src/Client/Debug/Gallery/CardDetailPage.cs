namespace Velmo;

/// <summary>A card as the list opens it.</summary>
public sealed class CardDetailPage : MenuPage
{
    private const int Card = 16;

    protected override void OnMenuReady(ScreenLayerHeader header) =>
        Open(MenuScreenType.CardDetail, new ScreenLayerCardDetail.DataShip(Card, UserDataManager.Instance.GetCard(Card), AllowGrowth: true));
}
