/*
 * Fills a letter from the history and writes when it was received where a waiting letter shows its
 * remaining time.
 */
namespace Velmo;

/// <summary>A letter that was opened.</summary>
public sealed class PresentHistoryCell : LetterCell
{
    public void Setup(UserPresentHistoryData present)
    {
        Show(present.UserResource!, present.reason);
        receiveDate.Content = Dates.DayAndTime(present.receivedAt);
    }
}
