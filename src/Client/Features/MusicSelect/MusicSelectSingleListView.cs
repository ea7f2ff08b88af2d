namespace Velmo;

/// <summary>Songs in a list without an end. The one in the middle is chosen. A tap on another row brings that one to the middle.</summary>
public sealed class MusicSelectSingleListView : GrowingListView
{
    /// <summary>A finger moves the list, or its fling: no row is chosen.</summary>
    private bool isFree;

    private bool isTapped;

    /// <summary>Another row has come to the middle, on its way or to stay.</summary>
    public Action<MusicSelectCellBase>? OnChangeCenterCell { get; set; }

    /// <summary>Units a second at which a tapped row comes to the middle.</summary>
    public float SnapSelectedCellSpd { get; set; } = 2000;

    protected override int? HighlightLine => isFree ? null : SnapTarget is { } target ? (int)Math.Round(target / pitch.Y) : GetContentCenterIndex();

    /// <summary>Chooses the song that stands so many rows further down.</summary>
    public void Turn(int lines) => TurnBy(lines, SnapSelectedCellSpd);

    public override void OnBeginDrag(PointerEvent pointer)
    {
        if (InputManager.Instance.EnableControledTouchCount()) isFree = true;
        base.OnBeginDrag(pointer);
    }

    protected override void OnCenterChanged(GrowingListViewItem cell) => OnChangeCenterCell?.Invoke((MusicSelectCellBase)cell);

    protected override void OnInstantiateCallback(ListViewItem cell)
    {
        base.OnInstantiateCallback(cell);
        ((MusicSelectCellBase)cell).OnClickSelectedCellEvent += OnClickSelectedCell;
    }

    protected override void ExecuteSnapStartAction()
    {
        base.ExecuteSnapStartAction();
        isFree = false;
    }

    protected override void ExecuteSnapEndAction() => EndTap();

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
}
