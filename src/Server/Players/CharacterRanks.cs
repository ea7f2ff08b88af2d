/*
 * Adds experience to one character's record in the calling player's data and pays for the ranks
 * this passes. A level curve turns the total experience into a rank. Only a changed rank leads on
 * to the rewards, which are given before progress is told of the new rank.
 */
namespace Velmo.Server;

/// <summary>Raises the ranks of characters.</summary>
internal static class CharacterRanks
{
    /// <summary>From this rank on, singers are what a mission asks for.</summary>
    private const int WellKnown = 5;

    /// <returns>How far the experience has led, and what the new ranks have given.</returns>
    public static (UpdateExpResult Exp, UserResource[] Rewards) Raise(ApiCall call, int characterId, int exp)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        UserCharacter own = Belongings.Own(ref call.Player.Data.userCharacters, own => own.characterId == characterId, () => new()
        {
            userId = call.Player.Id, characterId = characterId, characterRank = 1,
        });
        // Counts from the total experience, not from what was gathered within the present rank.
        UpdateExpResult raised = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_CHARACTER).Add(own.totalExp, exp);
        (own.totalExp, own.exp, own.characterRank) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
        // The experience is already in the record here, so a gain too small for a new rank still
        // counts.
        if (raised.afterLevel == raised.beforeLevel) return (raised, []);

        // The former rank is left out and the new one included: going from 3 to 5 pays for 4, then
        // 5.
        UserResource[] rewards =
        [
            .. from rank in tables.characterRanks!.Values
               where rank.characterId == characterId && rank.characterRank > raised.beforeLevel && rank.characterRank <= raised.afterLevel
               orderby rank.characterRank
               from reward in RewardsOf(tables, rank)
               select reward,
        ];
        call.Belongings.Give(rewards);
        call.Progress.Reach(ReleaseConditionType.character_rank, characterId, own.characterRank, formerLevel: raised.beforeLevel);
        if (own.characterRank >= WellKnown) call.Progress.Raise(MasterNormalMission.CHARACTER_RANK_5, 1);
        return (raised, rewards);
    }

    /// <summary>
    /// A rank may lack either list, which then adds nothing.
    /// </summary>
    private static IEnumerable<UserResource> RewardsOf(CachedMaserDataAll tables, MasterCharacterRank rank) =>
    [
        .. (rank.characterRankAchieveResources ?? []).SelectMany(gift => gift.resources ?? []),
        .. (rank.rewardResourceBoxIds ?? []).SelectMany(box => Boxes.Open(tables, MasterResourceBox.PURPOSE_CHARACTER_RANK_REWARD, box)),
    ];
}
