namespace Velmo;

/// <summary>
/// Songs in a list without an end. The one in the middle is chosen: its row grows, and the others make room. A tap on another row brings
/// that one to the middle.
/// </summary>
public sealed class MusicSelectSingleListView : RepeatListVew
{
    /// <summary>Seconds in which a row grows.</summary>
    private const float HIGHLIGHT_TWEEN_SEC = 0.1f;

    /// <summary>A finger moves the list, or its fling: no row is chosen.</summary>
    private bool isFree;

    private bool isTapped;
    private int centerDataIndex = -1;

    /// <summary>Another row has come to the middle, on its way or to stay.</summary>
    public Action<MusicSelectCellBase>? OnChangeCenterCell { get; set; }

    /// <summary>Units a second at which a tapped row comes to the middle.</summary>
    public float SnapSelectedCellSpd { get; set; } = 2000;

    /// <summary>The line that is chosen, or will be when the list has come to rest.</summary>
    private int? HighlightLine => isFree ? null : SnapTarget is { } target ? (int)Math.Round(target / pitch.Y) : GetContentCenterIndex();

    /// <summary>The song that is chosen.</summary>
    public int GetHighlightDataIndex() => MathUtility.Wrap(GetContentCenterIndex(), 0, DataNum);

    /// <summary>Chooses the song that stands so many rows further down.</summary>
    public void Turn(int lines) => TurnBy(lines, SnapSelectedCellSpd);

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (InputManager.Instance.EnableControledTouchCount()) isFree = true;
        base.OnBeginDrag(pointer);
    }

    public override void OnValueChangedListView(Vector2 d)
    {
        base.OnValueChangedListView(d);
        if (DataNum == 0 || GetHighlightDataIndex() == centerDataIndex) return;
        centerDataIndex = GetHighlightDataIndex();
        int line = GetContentCenterIndex();
        foreach (ListViewItem cell in Cells)
            if (cell is MusicSelectCellBase it && it.Line == line) OnChangeCenterCell?.Invoke(it);
    }

    protected override void OnInstantiateCallback(ListViewItem cell)
    {
        base.OnInstantiateCallback(cell);
        ((MusicSelectCellBase)cell).OnClickSelectedCellEvent += OnClickSelectedCell;
    }

    /// <summary>A cell that takes over the chosen row has its size at once.</summary>
    protected override void SetListViewItemVertical(ListViewItem cell, int dataIndex)
    {
        base.SetListViewItemVertical(cell, dataIndex);
        var song = (MusicSelectCellBase)cell;
        (song.Line, song.Growth) = (dataIndex, dataIndex == HighlightLine ? 1 : 0);
    }

    protected override void ExecuteSnapStartAction()
    {
        base.ExecuteSnapStartAction();
        isFree = false;
    }

    protected override void ExecuteSnapEndAction() => EndTap();

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (CellCount == 0) return;
        Grow();
        MakeRoom();
    }

    protected override void OnDisabled() => EndTap();

    private void OnClickSelectedCell(MusicSelectCellBase cell)
    {
        if (isTapped || isFree) return;
        isTapped = true;
        ScreenManager.Instance.DisableTapScreen(this);
        Turn(cell.Line - GetContentCenterIndex());
    }

    private void EndTap()
    {
        if (isTapped) ScreenManager.Instance.ReleaseTapScreen(this);
        isTapped = false;
    }

    private void Grow()
    {
        int? chosen = HighlightLine;
        float step = Time.DeltaTime / HIGHLIGHT_TWEEN_SEC;
        foreach (ListViewItem cell in Cells)
        {
            var song = (MusicSelectCellBase)cell;
            song.Growth = Math.Clamp(song.Growth + (song.Line == chosen ? step : -step), 0, 1);
            song.VisibleUnderLine = song.Line + 1 != chosen;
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
                var grown = (MusicSelectCellBase)other;
                shift += Math.Sign(grown.Line - ((MusicSelectCellBase)cell).Line) * grown.ExtraHeight / 2;
            }

            cell.RectTransform.AnchoredPosition3D = cell.SettingAnchoredPosition + new Vector3(0, shift, 0);
        }
    }
}
