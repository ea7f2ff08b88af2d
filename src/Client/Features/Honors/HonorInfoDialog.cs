/*
 * Shows one title with its image, name, description and bonus. Show opens the dialog and fills it
 * through Setup, or does nothing more if no dialog comes up. The ViewType chooses the heading and
 * whether a title that is already won is told as such.
 */
namespace Velmo;

/// <summary>Tells what a title is for, or how it is won.</summary>
public sealed class HonorInfoDialog : Common1ButtonDialog
{
    [Part] private readonly SceneObject honorRoot = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly CustomText descriptionText = null!;
    [Part] private readonly CustomText bonusText = null!;

    public enum ViewType
    {
        HonorInfo = 0,
        UnlockInfo = 1,
    }

    public static void Show(MasterHonor master, int level, ViewType viewType) =>
        ScreenManager.Instance.Show1ButtonDialog<HonorInfoDialog>()?.Setup(master, level, viewType);

    public void Setup(MasterHonor master, int level, ViewType viewType)
    {
        TitleKey = viewType == ViewType.UnlockInfo ? "WORD_RELEASE_CONDITION" : "WORD_HONOR_DETAIL";
        HonorUtility.CreateHonorImage(master, level, HonorSlot.main, honorRoot, UIPartsHonorImage.Size.LL, emitEffect: true);
        nameText.Content = master.name ?? "";
        // HoldTitle is asked only in the unlock view. If it says yes, the message that the title
        // is won takes the place of the level description.
        bool isWon = viewType == ViewType.UnlockInfo && MissionLists.HoldTitle(master.id);
        descriptionText.Content = isWon ? WordingManager.Get("MSG_HONOR_WON") : master.GetLevelDescription(level);
        bonusText.Content = master.ExistsBonus ? $"＋{master.GetBonus(level)}" : WordingManager.Get("WORD_NONE");
    }
}
