/*
 * Hands seven rewards to the same helper that CommonRewardDialogPage calls with three.
 */
namespace Velmo;

/// <summary>More rewards than fit side by side.</summary>
public sealed class CommonRewardVerticalListDialogPage : DialogPage
{
    /// <summary>
    /// No argument names a layout; apart from the rewards themselves, the call is the same as for
    /// the short list.
    /// </summary>
    protected override void Open(ScreenManager manager) => UIUtility.ShowRewardDialog(
        [
            new(1, "jewel", 0, 300), new(1, "coin", 0, 12000), new(1, "material", 0, 12), new(2, "material", 0, 5), new(3, "material", 0, 1),
            new(1, "practice_ticket", 0, 10), new(1, "boost_item", 0, 2),
        ], "WORD_REWARDS", null, null);
}
