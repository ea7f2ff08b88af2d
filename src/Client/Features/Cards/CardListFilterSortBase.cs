namespace Velmo;

/// <summary>Changes what a card list is filtered or sorted by. The list reads the result when the player has said yes.</summary>
public abstract class CardListFilterSortBase : Common2ButtonDialog
{
    /// <summary>A new record: the list may go on with the old one.</summary>
    public abstract SortFilterSettingData SettingResult { get; }

    /// <summary>What the list had when the dialog opened.</summary>
    protected SortFilterSettingData Data { get; private set; } = new();

    public void Setup(SortFilterSettingData data, bool isChallengeLive)
    {
        Data = data;
        ShowData(isChallengeLive);
    }

    protected abstract void ShowData(bool isChallengeLive);
}
