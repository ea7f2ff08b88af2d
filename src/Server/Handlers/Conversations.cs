/*
 * Rewards a player the first time they hear a town conversation. Hear finds it among the player's
 * areas, marks it as read, gives jewels and raises the units of the singers who took part.
 * SingerOf turns the town's numbers for people into singers. The unread status is what keeps the
 * reward from being paid twice.
 */
namespace Velmo.Server;

/// <summary>What listening to the people of the town brings: jewels, and experience for the units of those who talked.</summary>
internal static class Conversations
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PutUserActionSetAPI, Hear);

    private static UserActionSetResponse Hear(ApiCall call)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        int id = (int)call.Id("actionSetId");
        UserActionSet heard = call.Player.Data.userAreas!.SelectMany(static area => area.actionSets ?? []).FirstOrDefault(own => own.id == id)
            ?? throw Refusal.BadRequest("That conversation is not in town");
        if (tables.actionSets!.GetValueOrDefault(id) is not { scenarioId.Length: > 0 } conversation) throw Refusal.BadRequest("Nobody talks there");
        // A repeated call succeeds with empty results instead of being refused.
        if (heard.status != UserActionSet.ACTION_SET_STATUS_UNREAD) return new UserActionSetResponse { unitExpResults = [], playerRankRewards = [] };

        heard.status = UserActionSet.ACTION_SET_STATUS_ALREADY_READ;
        // A missing setting reads as 0, and then no jewels are given.
        int jewels = Config.Number(tables, MasterConfig.ACTION_SET_REWARD_JEWEL_QUANTITY);
        if (jewels > 0) call.Belongings.Give(new UserResource(0, UserResource.RESOURCE_TYPE_JEWEL, 0, jewels));
        int exp = Config.Number(tables, MasterConfig.ACTION_SET_BASE_UNIT_EXP);
        // People who are not singers come back as null and OfType drops them. Two figures of one
        // singer plus a passer-by leave a single singer, who is counted once.
        MasterGameCharacter[] singers = [.. (conversation.characterIds ?? []).Select(person => SingerOf(tables, person)).OfType<MasterGameCharacter>().Distinct()];
        foreach (MasterGameCharacter singer in singers) call.Progress.Count(MasterCharacterMission.READ_AREA_TALK, singer.id);
        // Units are picked by whether any singer belongs to them, so two singers of one unit raise
        // it once.
        return new UserActionSetResponse
        {
            unitExpResults = [.. call.Player.Data.userUnits!.Where(own => singers.Any(singer => singer.unit == own.unit)).Select(own => UnitRanks.Raise(call, own, exp))],
            playerRankRewards = [],
        };
    }

    /// <param name="person">In the numbers of the town's people.</param>
    private static MasterGameCharacter? SingerOf(CachedMaserDataAll tables, int person) =>
        tables.character2ds!.GetValueOrDefault(person) is { characterType: MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER } known
            ? tables.gameCharacters!.GetValueOrDefault(known.characterId)
            : null;
}
