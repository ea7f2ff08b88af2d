/*
 * Opens a ReleaseConditionsDialog on two fixed texts, the second with a line break so that a
 * condition of two lines is seen.
 */
namespace Velmo;

/// <summary>What is missing to unlock something.</summary>
public sealed class ReleaseConditionsDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager
        .Show1ButtonDialog<ReleaseConditionsDialog>()!
        .Setup("Last Ferry, First Light", "Reach rank 12, or clear “Greenhouse Weather”\non Hard with a full combo.");
}
