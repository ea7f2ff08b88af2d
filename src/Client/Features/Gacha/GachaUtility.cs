namespace Velmo;

/// <summary>What all screens of the draws share: which are open, what they cost, and how a draw goes.</summary>
public static partial class GachaUtility
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    private static UserDataManager Player => UserDataManager.Instance;

    /// <summary>The draws that are open now; none when the tables have no draws at all.</summary>
    public static Dictionary<int, MasterGacha>? GetOpenedMasterGachaMap() =>
        WhatIsOpen(Master.GetMasterGachaMap(), static it => it.startAt, static it => it.endAt);

    /// <summary>The lists that are open now on which ceiling items can be spent.</summary>
    public static Dictionary<int, MasterGachaCeilExchangeSummary>? GetOpenedMasterCeilExchangeSummaryMap() =>
        WhatIsOpen(Master.GetMasterGachaCeilExchangeSummaryMap(), static it => it.startAt, static it => it.endAt);

    /// <summary>A beginner's draw is gone as soon as any of its buttons was used.</summary>
    public static bool IsBeginnerGachaExecuted(MasterGacha gacha) =>
        gacha.Type == GachaTypeEnum.beginner && (gacha.gachaBehaviors ?? []).Any(way => Player.GetGacha(gacha.id, way.id) is not null);

    /// <summary>Earned crystals pay what asks for crystals, but not what asks for bought ones.</summary>
    public static int GetHaveGachaResourceQuantity(string? resourceType, int resourceId) => resourceType switch
    {
        UserResource.RESOURCE_TYPE_JEWEL => Player.information?.userGamedata?.chargedCurrency?.Total ?? 0,
        UserResource.RESOURCE_TYPE_PAID_JEWEL or UserResource.RESOURCE_TYPE_GACHA_TICKET => UserResourceFactory.GetHaveQuantity(resourceId, resourceType),
        _ => 0,
    };

    public static string GetResourceIconName(string? costResourceType) =>
        costResourceType == UserResource.RESOURCE_TYPE_GACHA_TICKET ? "icon_ticket" : "icon_crystal";

    /// <summary>What the cheapest card costs that a draw's ceiling items can buy now; 0 while they buy nothing.</summary>
    public static int GetCeilPrice(int gachaId) => (GetOpenedMasterCeilExchangeSummaryMap() ?? []).Values
        .Where(list => list.gachaId == gachaId)
        .SelectMany(static list => list.gachaCeilExchanges ?? [])
        .Select(static offer => offer.gachaCeilExchangeCost?.quantity ?? 0)
        .DefaultIfEmpty().Min();

    /// <summary>The card that is offered for ceiling items; none when its box holds none.</summary>
    public static UserResource? GetCeilCard(MasterGachaCeilExchange offer) =>
        Master.GetMasterResourceBox(MasterResourceBox.PURPOSE_GACHA_CEIL_EXCHANGE, offer.resourceBoxId)?.details
            is [{ resourceType: UserResource.RESOURCE_TYPE_CARD } card, ..] ? new UserResource(card) : null;

    /// <summary>The cards that a draw features. One that does not exist is left out.</summary>
    public static IEnumerable<MasterGachaPickup> GetPickups(MasterGacha gacha)
    {
        foreach (MasterGachaPickup pickup in gacha.gachaPickups ?? [])
        {
            if (pickup.gachaId != gacha.id) continue;
            if (Master.GetMasterCard(pickup.cardId) is not null) yield return pickup;
            else LogUtility.LogError("The draw {0} features the card {1}, which does not exist", gacha.id, pickup.cardId);
        }
    }

    private static Dictionary<int, T>? WhatIsOpen<T>(Dictionary<int, T>? all, Func<T, long> startAt, Func<T, long> endAt) => all is { Count: > 0 }
        ? all.Where(it => TimeUtility.IsWithinCurrentTime(startAt(it.Value), endAt(it.Value))).ToDictionary()
        : null;
}
