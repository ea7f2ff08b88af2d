/*
 * Hands three made-up rewards to UIUtility, which opens the dialog itself, so the page names no
 * dialog type.
 */
namespace Velmo;

/// <summary>A few rewards.</summary>
public sealed class CommonRewardDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        UserResource[] rewards = [new(1, "jewel", 0, 50), new(1, "coin", 0, 1200), new(1, "material", 0, 3)];
        UIUtility.ShowRewardDialog(rewards, "WORD_REWARDS", null, null);
    }
}
