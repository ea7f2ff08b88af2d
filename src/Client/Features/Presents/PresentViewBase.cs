namespace Velmo;

/// <summary>A list of letters.</summary>
public abstract class PresentViewBase : Component
{
    [Part] protected readonly ListView listView = null!;

    /// <summary>Seen when there is none.</summary>
    [Part] protected readonly SceneObject nothing = null!;

    /// <param name="onClickReceive">Gets the present's id and its row.</param>
    public abstract void Show(UserPresentResponse response, Action<string, int> onClickReceive);

    /// <summary>Scrolls until this row comes first.</summary>
    public void SetIndex(int index) => listView.SetContentFirstIndex(index, snapSkip: true);

    public void ResetListViewContentPosition() => SetIndex(0);

    protected void Show<TCell, TEntry>(IReadOnlyList<TEntry> entries, Action<TCell, TEntry> fill) where TCell : ListViewItem
    {
        listView.Fill(entries, fill);
        ResetListViewContentPosition();
        nothing.SetActive(entries.Count == 0);
    }
}
