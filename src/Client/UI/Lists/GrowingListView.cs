namespace Velmo.UI;

/// <summary>A list without an end, in which the row in the middle counts: it grows, and the others make room.</summary>
public abstract class GrowingListView : RepeatListVew
{
    /// <summary>Seconds in which a row grows.</summary>
    private const float HIGHLIGHT_TWEEN_SEC = 0.1f;

    private int centerDataIndex = -1;

    /// <summary>The line that counts, or will when the list has come to rest. None while it moves freely.</summary>
    protected abstract int? HighlightLine { get; }

    /// <summary>The entry in the middle.</summary>
    public int GetHighlightDataIndex() => MathUtility.Wrap(GetContentCenterIndex(), 0, DataNum);

    public override void OnValueChangedListView(Vector2 d)
    {
        base.OnValueChangedListView(d);
        if (DataNum == 0 || GetHighlightDataIndex() == centerDataIndex) return;
        centerDataIndex = GetHighlightDataIndex();
        int line = GetContentCenterIndex();
        foreach (ListViewItem cell in Cells)
            if (cell is GrowingListViewItem it && it.Line == line) OnCenterChanged(it);
    }

    /// <summary>Another row has come to the middle, on its way or to stay.</summary>
    protected abstract void OnCenterChanged(GrowingListViewItem cell);

    /// <summary>A cell that takes over the chosen row has its size at once.</summary>
    protected override void SetListViewItemVertical(ListViewItem cell, int dataIndex)
    {
        base.SetListViewItemVertical(cell, dataIndex);
        var row = (GrowingListViewItem)cell;
        (row.Line, row.Growth) = (dataIndex, dataIndex == HighlightLine ? 1 : 0);
    }

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (CellCount == 0) return;
        Grow();
        MakeRoom();
    }

    private void Grow()
    {
        int? chosen = HighlightLine;
        float step = Time.DeltaTime / HIGHLIGHT_TWEEN_SEC;
        foreach (ListViewItem cell in Cells)
        {
            var row = (GrowingListViewItem)cell;
            row.Growth = Math.Clamp(row.Growth + (row.Line == chosen ? step : -step), 0, 1);
            row.VisibleUnderLine = row.Line + 1 != chosen;
        }
    }

    /// <summary>Each grown row pushes those above it up and those below it down.</summary>
    private void MakeRoom()
    {
        foreach (ListViewItem cell in Cells)
        {
            float shift = 0;
            foreach (ListViewItem other in Cells)
            {
                var grown = (GrowingListViewItem)other;
                shift += Math.Sign(grown.Line - ((GrowingListViewItem)cell).Line) * grown.ExtraHeight / 2;
            }

            cell.RectTransform.AnchoredPosition3D = cell.SettingAnchoredPosition + new Vector3(0, shift, 0);
        }
    }
}
