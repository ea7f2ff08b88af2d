namespace Velmo;

/// <summary>A master rank and what it gives.</summary>
public sealed class MasterLessonConfirmRewardRankCell : RewardConfirmDialogCell
{
    public void Setup(int rank) => ShowText($"{WordingManager.Get("WORD_MASTER_RANK")}{rank}");
}
