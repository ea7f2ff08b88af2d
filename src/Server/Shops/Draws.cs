/*
 * Handles the paid request to draw from a gacha. Draw finds the gacha and one of its own ways to
 * draw, lets CheckOpen refuse it, takes the price, and only then has DrawRule choose the cards.
 * The player's userGachas tie calls together: CheckOpen and BringsNewcomers read the counts that
 * earlier draws left there, so both must run before Draw raises the count at its end.
 */
namespace Velmo.Server;

/// <summary>Draws cards.</summary>
internal static class Draws
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PutUserGachaAPI, Draw);

    private static UserGachaResponse Draw(ApiCall call)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        MasterGacha gacha = tables.gachas!.GetValueOrDefault((int)call.Id("gachaId")) ?? throw Refusal.NotFound("draw");
        long wayId = call.Id("gachaBehaviorId");
        MasterGachaBehavior way = gacha.gachaBehaviors!.FirstOrDefault(way => way.id == wayId) ?? throw Refusal.BadRequest("This belongs to another draw");
        CheckOpen(call, gacha, way);

        var price = new UserResource(way.costResourceId, way.costResourceType!, 0, way.costResourceQuantity);
        call.Belongings.Pay([price]);
        // Cards the player owns are passed only where newcomers are due; with null, DrawRule holds
        // nothing back and repeats may come at any time.
        int[] cards = new DrawRule(gacha, tables, call.Dice).Draw(way, BringsNewcomers(call, gacha, way) ? [.. call.Player.Data.userCards!.Select(own => own.cardId)] : null);
        UserGachaSpinObtainPrize[] prizes = [.. cards.Select(card => Give(call, card))];
        // One ceiling item for each card, so ten cards bring ten; a gacha without such an item
        // brings none.
        UserResource[] ceiling = tables.gachaCeilItemByGachaIds!.GetValueOrDefault(gacha.id) is { } item
            ? [new UserResource(item.id, UserResource.RESOURCE_TYPE_GACHA_CEIL_ITEM, 0, cards.Length)]
            : [];
        call.Belongings.Give(ceiling);

        // The record is kept per gacha and way. A first draw starts one at 0, which the next line
        // makes 1.
        UserGacha count = Belongings.Own(
            ref call.Player.Data.userGachas, own => own.gachaId == gacha.id && own.gachaBehaviorId == way.id,
            () => new() { userId = call.Player.Id, gachaId = gacha.id, gachaBehaviorId = way.id });
        count.count++;
        count.lastSpinAt = call.Now;
        return new UserGachaResponse { consumedCosts = [price], obtainPrizes = prizes, obtainGachaCeilItems = ceiling, userGacha = count };
    }

    /// <summary>A beginner's card is new, and so are all cards the first time that somebody draws several at once.</summary>
    private static bool BringsNewcomers(ApiCall call, MasterGacha gacha, MasterGachaBehavior way)
    {
        // The type of the gacha matters only for single draws. For several at once, a used way
        // with more than one spin, in whichever gacha, ends the privilege.
        if (way.spinCount == 1) return gacha.Type == GachaTypeEnum.beginner;
        HashSet<int> several = [.. call.Content.Lookup.gachas!.Values.SelectMany(gacha => gacha.gachaBehaviors ?? []).Where(it => it.spinCount > 1).Select(it => it.id)];
        return !call.Player.Data.userGachas!.Any(own => own.count > 0 && several.Contains(own.gachaBehaviorId));
    }

    private static void CheckOpen(ApiCall call, MasterGacha gacha, MasterGachaBehavior way)
    {
        // The start belongs to the open time and the end does not: from 100 to 200, a draw at 100
        // passes and one at 200 is refused.
        if (call.Now < gacha.startAt || call.Now >= gacha.endAt) throw Refusal.BadRequest("This draw is closed");
        UserGacha[] drawn = [.. call.Player.Data.userGachas!.Where(own => own.gachaId == gacha.id && own.count > 0)];
        // One draw by any way of a beginner gacha closes its other ways too.
        if (gacha.Type == GachaTypeEnum.beginner && drawn.Length > 0) throw Refusal.BadRequest("This draw is for one time");
        if (drawn.FirstOrDefault(own => own.gachaBehaviorId == way.id) is not { } before) return;
        if (way.Type == GachaBehaviorEnum.once_a_day && !GameDay.HasBegunSince(before.lastSpinAt, call.Now, call.Content.Lookup))
            throw Refusal.BadRequest("This is for once a day");
        // A limit of 0 means none. With 3, a count of 2 still passes and 3 is refused.
        if (way.spinLimit > 0 && before.count >= way.spinLimit) throw Refusal.BadRequest("This has been used up");
    }

    /// <summary>Gives a card and tells what came with it.</summary>
    public static UserGachaSpinObtainPrize Give(ApiCall call, int id)
    {
        var card = new UserResource(id, UserResource.RESOURCE_TYPE_CARD, 0, 1);
        // Asked before the card is given, because afterwards the player would own it in any case.
        bool isNew = call.Player.Data.userCards!.All(own => own.cardId != id);
        call.Belongings.Give(card);
        return new UserGachaSpinObtainPrize { card = card, newFlg = isNew, costume3d = isNew ? call.Belongings.ClothesOf(id) : [] };
    }
}
