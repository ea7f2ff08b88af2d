/*
 * Shows one waiting present with the time left to open it, and passes a tap on as the present's id
 * and row. Setup has to run first: until then the action is null and a tap does nothing.
 */
namespace Velmo;

/// <summary>A letter that waits to be opened.</summary>
public sealed class PresentCell : LetterCell
{
    private static readonly TimeSpan Soon = TimeSpan.FromDays(1);
    private static readonly Color SoonColor = ColorUtility.FONT_COLOR_PINK, LaterColor = Color.Parse("#77779A");

    [Part] private readonly Text hourglass = null!;
    private string presentId = "";
    private int index;
    private Action<string, int>? onClickReceiveAction;

    public void Setup(UserPresentData present, int indexNumber, Action<string, int> onClickReceive)
    {
        (presentId, index, onClickReceiveAction) = (present.presentId!, indexNumber, onClickReceive);
        Show(present.UserResource!, present.reason);
        // The box may have been read long ago.
        TimeSpan left = TimeUtility.TimestampToDateTime(present.expiredAt) - TimeUtility.GetCurrentTime();
        receiveDate.Content = RemainingTime.Of(left);
        // Exactly 24 hours left still gives the later colour, 23 hours the pink one. A time that
        // has run out is negative and so pink too.
        receiveDate.Color = hourglass.Color = left < Soon ? SoonColor : LaterColor;
    }

    public void OnClickReceiveButton() => onClickReceiveAction?.Invoke(presentId, index);
}
