/*
 * Lists the waiting presents by ascending seq, with their number and a button to receive all,
 * which is enabled only when there is at least one.
 */
namespace Velmo;

/// <summary>The letters that wait.</summary>
public sealed class PresentView : PresentViewBase
{
    [Part] private readonly CustomText count = null!;
    [Part] private readonly CustomButton presentAllReceiveButton = null!;

    public override void Show(UserPresentResponse response, Action<string, int> onClickReceive)
    {
        UserPresentData[] viewData = [.. (response.userPresents ?? []).OrderBy(static it => it.seq)];
        // The row is read from the cell as it is filled, and PresentContent later uses it to find
        // the way back in the list.
        Show(viewData, (PresentCell cell, UserPresentData present) => cell.Setup(present, cell.CurrentIndex, onClickReceive));
        count.SetWordingText("MSG_PRESENT_COUNT", viewData.Length);
        presentAllReceiveButton.Enabled = viewData.Length > 0;
    }
}
