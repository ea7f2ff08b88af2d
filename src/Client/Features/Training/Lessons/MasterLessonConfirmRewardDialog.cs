/*
 * Lists the master ranks for the card's rarity, lowest first, one row for each lesson. A row
 * gathers gifts from three sources: the card's own achievement resources, the reward boxes of that
 * rank, and the power that the rank adds.
 */
namespace Velmo;

/// <summary>What each master rank gives to a card, and which ones it has reached.</summary>
public sealed class MasterLessonConfirmRewardDialog : Common1ButtonDialog
{
    [Part] private readonly SceneObject rankRows = null!;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void Setup(CardViewDataBase card)
    {
        if (card.MasterCard is not { } master) return;
        foreach (MasterMasterLesson lesson in (Master.GetMasterMasterLesson() ?? []).Where(row => row.cardRarity == master.rarity).OrderBy(static row => row.masterRank))
        {
            var row = Templates.Create<MasterLessonConfirmRewardRankCell>(rankRows);
            row.Setup(lesson.masterRank);
            // Marks the ranks already reached: a card at rank 2 has rows 1 and 2 marked.
            row.GetImage = card.MasterLv >= lesson.masterRank;
            foreach (UserResource gift in (master.masterLessonAchieveResources ?? []).Where(it => it.masterRank == lesson.masterRank).SelectMany(static it => it.resources ?? []))
                row.AddCell(gift);
            foreach (MasterMasterLessonReward reward in (Master.GetMasterMasterLessonReward(master.id) ?? []).Where(it => it.masterRank == lesson.masterRank))
            {
                // A reward whose box is missing or has no details gets no cell.
                if (Master.GetMasterResourceBox(MasterResourceBox.PURPOSE_MASTER_LESSON_REWARD, reward.resourceBoxId) is { } box && box.IsExistDetails())
                    row.AddBox(box);
            }

            // The three bonuses are shown as one total, such as 50 + 50 + 50 = 150, and a total of
            // 0 gets no cell.
            int power = lesson.power1BonusFixed + lesson.power2BonusFixed + lesson.power3BonusFixed;
            if (power >= 1) row.AddCell(new UserResource(power, UserResource.RESOURCE_TYPE_TOTAL_POWER, 0, 0));
        }
    }
}
