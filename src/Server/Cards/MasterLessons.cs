/*
 * Lifts a card by one master rank for one of the costs that the lesson offers. Payment comes
 * first, then the rank, then the rewards for that rank and the experience for the character's own
 * rank. The reply lists both kinds of gifts together.
 */
namespace Velmo.Server;

/// <summary>Lessons that lift a card to its next master rank.</summary>
internal static class MasterLessons
{
    public static void AddTo(ApiRoutes routes) => routes.OnPaying(Endpoints.PostUserCardMasterLessonAPI, Teach);

    private static UserCardMasterLessonResponse Teach(ApiCall call)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        (UserCard own, MasterCard card, _) = CardGrowth.Find(call);
        int rank = own.masterRank + 1;
        // A lesson is filed under the rank it leads to: a card of rank 0 looks for the row with
        // rank 1. Where there is no such row, the card can rise no further.
        MasterMasterLesson lesson = tables.masterLessons!
            .FirstOrDefault(row => row.cardRarity == card.rarity && row.masterRank == rank) ?? throw Refusal.BadRequest("This card has its last rank");
        long costId = call.Id("costId");
        // The path chooses among the costs, but only those of this lesson and this rank count, so
        // a cheaper one from elsewhere is refused.
        MasterLessonCost cost = lesson.costs?.FirstOrDefault(cost => cost.id == costId && cost.masterRank == rank) ?? throw Refusal.BadRequest("This pays for another lesson");
        call.Belongings.Pay([new UserResource(cost.resourceId, cost.resourceType!, 0, cost.quantity)]);

        own.masterRank = rank;
        if (rank >= 2) call.Progress.Raise(MasterNormalMission.MASTER_RANK_2, 1);
        // Two sources, both narrowed to the rank just reached: gifts written on the card itself,
        // and boxes listed for the card, opened in the order of seq. Either may be empty.
        UserResource[] rewards =
        [
            .. (card.masterLessonAchieveResources ?? []).Where(gift => gift.masterRank == rank).SelectMany(static gift => gift.resources ?? []),
            .. tables.masterLessonRewards!.GetValueOrDefault(card.id, []).Where(row => row.masterRank == rank).OrderBy(static row => row.seq)
                .SelectMany(row => Boxes.Open(tables, MasterResourceBox.PURPOSE_MASTER_LESSON_REWARD, row.resourceBoxId)),
        ];
        call.Belongings.Give(rewards);
        (_, UserResource[] ranks) = CharacterRanks.Raise(call, card.characterId, lesson.characterRankExp);
        return new UserCardMasterLessonResponse { obtainedRewards = [.. rewards, .. ranks] };
    }
}
