using System.Globalization;

namespace Velmo;

/// <summary>A letter that was opened.</summary>
public sealed class PresentHistoryCell : LetterCell
{
    public void Setup(UserPresentHistoryData present)
    {
        Show(present.UserResource!, present.reason);
        receiveDate.Content = string.Format(CultureInfo.InvariantCulture, "{0:MM/dd HH:mm}", present.ReceiveDate);
    }
}
