/*
 * Sells costumes and sets what singers wear. AddTo binds four handlers: Sell trades a price for
 * costume parts through Belongings, Wear changes the head and body of a singer in one unit, and
 * Fix and Free set or remove the one unit whose costume a guest singer keeps. Wear accepts only
 * parts whose status is available, which is the status a sold part gets. Sell and Wear also raise
 * missions through Progress.
 */
namespace Velmo.Server;

/// <summary>Dresses singers for the stage.</summary>
internal static class Costumes
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PutUserCharacterCostume3DAPI, Wear);
        routes.On(Endpoints.PutUserFixCostumeAPI, Fix);
        routes.On(Endpoints.DeleteUserFixCostumeAPI, Free);
        routes.OnPaying(Endpoints.PostUserCostume3DShopAPI, Sell);
    }

    private static UserCostume3DShopResponse Sell(ApiCall call)
    {
        long id = call.Id("shopItemId");
        // Searches the values by the row's own id and does not rely on the key of the dictionary.
        MasterCostume3DShopItem offer = call.Content.Lookup.costume3dShopItems!.Values.FirstOrDefault(row => row.id == id) ?? throw Refusal.NotFound("offer");
        UserCostume3DShopItem? own = call.Player.Data.userCostume3dShopItems!.FirstOrDefault(own => own.costume3dShopItemId == id);
        // Both must hold: the player's own row is on sale, and the offer is on at this time. A
        // player without a row gets null here and is refused as well.
        if (own?.Status != SaleStatus.sale || !Clothes.IsOn(offer, call.Now)) throw Refusal.BadRequest("The tailor does not sell this now");

        UserResource[] price = [.. (offer.costs ?? []).OrderBy(static cost => cost.seq).Select(static cost => new UserResource(cost.resourceId, cost.resourceType!, 1, cost.resourceQuantity))];
        UserResource[] parts = [.. Clothes.PartsOf(offer).Select(static part => new UserResource(part, UserResource.RESOURCE_TYPE_COSTUME, 1, 1))];
        // Pay throws when there is too little, so no part is given and no mission rises.
        call.Belongings.Pay(price);
        // All does the giving here and is not a mere check: Give runs for each part in turn.
        if (!parts.All(call.Belongings.Give)) throw Refusal.BadRequest("The tailor cannot find it");
        call.Progress.Raise(MasterBeginnerMission.MAKE_COSTUME, 1);
        // An offer with seq 1 does not raise this mission; seq 2 and above do.
        if (offer.seq > 1) call.Progress.Raise(MasterNormalMission.MAKE_ANOTHER_COLOR_COSTUME_3D, 1);
        // Rarity is read from the body part only.
        if (call.Content.Lookup.costume3ds!.GetValueOrDefault(offer.bodyCostume3dId)?.costume3dRarity == MasterCostume3D.RARITY_RARE)
            call.Progress.Raise(MasterNormalMission.MAKE_RARE_COSTUME_3D, 1);
        return new UserCostume3DShopResponse { consumedCosts = price, obtainedResources = parts };
    }

    private static SuiteUserCommonResponse Wear(ApiCall call, UserCharacterCostume3DRequest request)
    {
        (long character, string unit) = (call.Id("characterId"), call.Text("unit").ToLowerInvariant());
        UserDataAll data = call.Player.Data;
        // A singer has one row per unit, so the same singer can be dressed differently in each.
        // The unit is lowercased above to match these rows.
        UserCharacterCostume3D worn = data.userCharacterCostume3ds!.FirstOrDefault(own => own.characterId == character && own.unit == unit) ?? throw Refusal.NotFound("singer");
        // Head and body are both checked before either is written, so a refusal never leaves half
        // a change.
        CheckCanWear(request.headCostume3dId, MasterCostume3D.PART_TYPE_HEAD);
        CheckCanWear(request.bodyCostume3dId, MasterCostume3D.PART_TYPE_BODY);
        // Sending the outfit already worn succeeds but raises no mission.
        if ((worn.headCostume3dId, worn.bodyCostume3dId) == (request.headCostume3dId, request.bodyCostume3dId)) return new SuiteUserCommonResponse();
        (worn.headCostume3dId, worn.bodyCostume3dId) = (request.headCostume3dId, request.bodyCostume3dId);
        call.Progress.Raise(MasterNormalMission.EQUIP_ANOTHER_COSTUME_3D, 1);
        call.Progress.Raise(MasterBeginnerMission.EQUIP_COSTUME, 1);
        return new SuiteUserCommonResponse();

        void CheckCanWear(int id, string part)
        {
            bool isOwn = data.userCostume3dStatuses!.Any(own => own.costume3dId == id && own.Status == CostumeStatus.available);
            // A part fits when it belongs to this singer, is of the asked kind and has a model for
            // this unit. A costume without models yields null, which the comparison with true
            // turns into a refusal.
            bool fits = call.Content.Lookup.costume3ds!.GetValueOrDefault(id) is { } costume && costume.characterId == character && costume.partType == part
                && call.Content.Lookup.costume3dModels!.GetValueOrDefault(id)?.Any(model => model.unit == unit) == true;
            if (!isOwn || !fits) throw Refusal.BadRequest("This singer cannot wear that there");
        }
    }

    /// <summary>A guest of all units wears the costume of one of them for every song.</summary>
    private static SuiteUserCommonResponse Fix(ApiCall call, UserFixCostumeRequest request)
    {
        long character = call.Id("characterId");
        // Only singers whose support unit type is full may be fixed to a unit.
        bool isGuest = call.Content.Lookup.gameCharacters!.GetValueOrDefault((int)character)?.SupportUnitType == SupportUnitType.full;
        bool isDressed = call.Player.Data.userCharacterCostume3ds!.Any(own => own.characterId == character && own.unit == request.unit);
        if (!isGuest || !isDressed) throw Refusal.BadRequest("This singer has one unit alone");
        // Others leaves out the singer's earlier choice, so there is one entry per singer: fixing
        // singer 21 a second time replaces the first entry.
        call.Player.Data.userFixCostumes = [.. Others(call, character), new UserFixCostume { characterId = (int)character, unit = request.unit }];
        return new SuiteUserCommonResponse();
    }

    private static SuiteUserCommonResponse Free(ApiCall call)
    {
        // Succeeds with nothing removed when the singer had no fixed costume.
        call.Player.Data.userFixCostumes = [.. Others(call, call.Id("characterId"))];
        return new SuiteUserCommonResponse();
    }

    /// <summary>
    /// A lazy query, read to its end by the callers' spread before they assign the new array.
    /// </summary>
    private static IEnumerable<UserFixCostume> Others(ApiCall call, long character) => (call.Player.Data.userFixCostumes ?? []).Where(own => own.characterId != character);
}
