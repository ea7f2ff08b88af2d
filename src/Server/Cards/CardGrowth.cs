/*
 * Changes a card the player owns: its picture, its training, its level and its skill level. The
 * methods find the card through the path and refuse what is not allowed before anything is paid.
 * Both kinds of practice share Spend, which takes the costs and turns them into experience; that
 * is then put on a level curve, by CardLevels for the card and by PractiseSkill for the skill.
 * When a refusal comes after the payment, it undoes the payment too, since nothing of the call is
 * stored.
 */
namespace Velmo.Server;

/// <summary>Cards that practise, are trained, and show another picture.</summary>
internal static class CardGrowth
{
    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.PutUserCardDefaultImageAPI, ChoosePicture);
        routes.OnPaying(Endpoints.PutUserCardSpecialTrainingAPI, (call, _) => Train(call));
        routes.OnPaying(Endpoints.PostUserCardPracticeTicketAPI, (call, request) => new UserCardPracticeTicketResponse
        {
            updateExpResult = Practise(call, request.costs, UserResource.RESOURCE_TYPE_PRACTICE_TICKET),
        });
        routes.OnPaying(Endpoints.PostUserCardSkillPracticeTicketAPI, (call, request) => new UserCardSkillPracticeTicketResponse
        {
            updateExpResult = PractiseSkill(call, request.costs, UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET),
        });
        routes.OnPaying(Endpoints.PostUserCardSkillPracticeMaterialAPI, (call, request) => new UserCardSkillPracticeMaterialResponse
        {
            updateExpResult = PractiseSkill(call, request.costs, UserResource.RESOURCE_TYPE_MATERIAL),
        });
    }

    /// <summary>The card that the path names, with its row in the tables.</summary>
    public static (UserCard Own, MasterCard Card, MasterCardRarity Rarity) Find(ApiCall call)
    {
        // The card has to be owned, be in the tables and have a known rarity; if one of these
        // fails, the call ends with 404.
        long id = call.Id("cardId");
        UserCard own = call.Player.Data.userCards!.FirstOrDefault(own => own.cardId == id) ?? throw Refusal.NotFound("card");
        MasterCard card = call.Content.Lookup.cards!.GetValueOrDefault(own.cardId) ?? throw Refusal.NotFound("card");
        return (own, card, call.Content.Lookup.cardRarities!.GetValueOrDefault(card.rarity) ?? throw Refusal.NotFound("rarity"));
    }

    private static SuiteUserCommonResponse ChoosePicture(ApiCall call, UserCardDefaultImageRequest request)
    {
        UserCard own = Find(call).Own;
        // The original picture is open to any card, the special one only after training. Any other
        // word is refused.
        bool isOpen = request.defaultImage == UserCard.DEFAULT_IMAGE_ORIGINAL
            || (request.defaultImage == UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING && own.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE);
        if (!isOpen) throw Refusal.BadRequest("This card has no such picture");
        own.defaultImage = request.defaultImage;
        return new SuiteUserCommonResponse();
    }

    /// <summary>From then on the card shows its new picture.</summary>
    private static SuiteUserCommonResponse Train(ApiCall call)
    {
        (UserCard own, MasterCard card, MasterCardRarity rarity) = Find(call);
        if (!rarity.ValidSpecialTraining) throw Refusal.BadRequest("Cards of this rarity are not trained");
        if (own.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE) throw Refusal.BadRequest("This card has been trained");
        // Measured against the highest level before training. CardLevels.Highest may allow more
        // once the status below is set.
        if (own.level < rarity.maxLevel) throw Refusal.BadRequest("This card has not reached its highest level");
        // Stands after the checks and before the change, so a card is not trained unless its costs
        // are paid.
        call.Belongings.Pay(card.specialTrainingCosts!.Select(static cost => cost.cost!));
        (own.specialTrainingStatus, own.defaultImage) = (UserCard.SPECIAL_TRAINING_DONE, UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING);
        return new SuiteUserCommonResponse();
    }

    private static UpdateExpResult Practise(ApiCall call, UserResource[]? costs, string type)
    {
        UserCard own = Find(call).Own;
        // The arguments are worked out first: Spend has refused or taken the payment before Raise
        // touches the card. A card at its highest level is refused there and loses no tickets.
        return CardLevels.Raise(call, own, Spend(call, costs, type, own.level < CardLevels.Highest(call.Content.Lookup, own)));
    }

    private static UpdateExpResult PractiseSkill(ApiCall call, UserResource[]? costs, string type)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        MasterFacility? place = tables.facilities!.Values.FirstOrDefault(static row => row.facilityType == MasterFacility.FACILITY_TYPE_SKILL_PRACTICE);
        // If the tables have no place for skill practice, condition 0 is asked.
        if (!call.Progress.HasMet(place?.releaseConditionId ?? 0)) throw Refusal.BadRequest("Skills cannot be practised yet");

        (UserCard own, MasterCard card, MasterCardRarity rarity) = Find(call);
        int exp = Spend(call, costs, type, own.skillLevel < rarity.maxSkillLevel);
        // Skills have a curve for each rarity, while card levels share one. The highest skill
        // level is passed along as the limit.
        UpdateExpResult raised = new LevelCurve(tables, MasterLevel.SkillOf(card.rarity)!).Add(own.totalSkillExp, exp, rarity.maxSkillLevel);
        (own.totalSkillExp, own.skillExp, own.skillLevel) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
        if (own.skillLevel >= 2) call.Progress.Raise(MasterNormalMission.SKILL_LEVEL_2, 1);
        return raised;
    }

    /// <returns>The experience that all of it gives.</returns>
    private static int Spend(ApiCall call, UserResource[]? costs, string type, bool canGrow)
    {
        if (!canGrow) throw Refusal.BadRequest("There is nothing left to learn");
        if (costs is not { Length: > 0 }) throw Refusal.BadRequest("Nothing was chosen");
        // Keeps the three calls apart: a material cannot be sent where tickets are asked for.
        if (costs.Any(cost => cost.resourceType != type)) throw Refusal.BadRequest("This is for another kind of practice");
        call.Belongings.Pay(costs);
        CachedMaserDataAll tables = call.Content.Lookup;
        // Quantity times the experience of one piece, added up: 3 tickets of 500 and 1 of 2000
        // give 3500. The product is taken as long, since a large quantity could overflow an int. A
        // resource without a row ends the call, although Pay has already run.
        long exp = costs.Sum(cost => (long)cost.quantity * (type switch
        {
            UserResource.RESOURCE_TYPE_PRACTICE_TICKET => tables.practiceTickets!.GetValueOrDefault(cost.resourceId)?.exp,
            UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET => tables.skillPracticeTickets!.GetValueOrDefault(cost.resourceId)?.exp,
            _ => tables.cardSkillCosts!.Values.FirstOrDefault(row => row.materialId == cost.resourceId)?.exp,
        } ?? throw Refusal.BadRequest("Nobody learns from this")));
        // Capped at 1073741823, half of what an int holds, so that a total of up to the same size
        // can be added without overflow.
        return (int)Math.Min(exp, int.MaxValue / 2);
    }
}
