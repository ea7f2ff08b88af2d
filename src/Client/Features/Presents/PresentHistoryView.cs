namespace Velmo;

/// <summary>The letters that were opened, the oldest first.</summary>
public sealed class PresentHistoryView : PresentViewBase
{
    public override void Show(UserPresentResponse response, Action<string, int> onClickReceive) => Show(
        [.. (response.userPresentHistories ?? []).OrderBy(static it => it.seq)],
        static (PresentHistoryCell cell, UserPresentHistoryData present) => cell.Setup(present));
}
