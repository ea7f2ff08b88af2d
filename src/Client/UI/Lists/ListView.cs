namespace Velmo.UI;

/// <summary>
/// A list of any length that makes only as many cells as can be seen, and two lines more. It scrolls along one axis, in rows, columns or a
/// grid, and may come to rest on whole cells. It knows nothing of the data: it is told how many there are, and asks for each cell.
/// </summary>
public partial class ListView : Component
{
    private CustomScrollRect? scrollRect;
    private float? snapTargetPosOffset;

    /// <summary>Told once of each cell that is made: the place to listen to its buttons.</summary>
    public Action<ListViewItem>? OnInstantiate { get; set; }

    /// <summary>Fills a cell for an entry, each time it comes into view.</summary>
    public Action<ListViewItem, int>? OnCreateCell { get; set; }

    public CustomScrollRect ScrollRect => scrollRect ??= this.GetComponent<CustomScrollRect>()!;

    public Template ListViewItemPrefab { get; set; } = null!;

    /// <summary>The gap between columns.</summary>
    public float HorizontalSpacing { get; set; }

    /// <summary>The gap between rows.</summary>
    public float VerticalSpacing { get; set; }

    /// <summary>Room around all cells, which scrolls with them.</summary>
    public Padding Padding { get; set; }

    /// <summary>Cells above each other in a list that scrolls sideways.</summary>
    public int RowCount { get; set; } = 1;

    /// <summary>Cells side by side in a list that scrolls up and down.</summary>
    public int ColumnCount { get; set; } = 1;

    /// <summary>Has as many columns as fit, from edge to edge, in a list that scrolls up and down.</summary>
    public bool FillsWidth { get; set; }

    /// <summary>Come to rest on a whole cell after a drag.</summary>
    public bool Snap { get; set; }

    /// <summary>Units a second; whoever lets go faster has flung the list.</summary>
    public float SnapSpeed { get; set; } = 500;

    /// <summary>On: it rests on the nearest cell, also after a fling.</summary>
    public bool OffSnapTypeCalc { get; set; }

    /// <summary>How far behind the beginning of the view a cell comes to rest. Until it is set, as far as the first one has from the start.</summary>
    public float SnapTargetPosOffset
    {
        get => snapTargetPosOffset ?? LeadingPadding;
        set => snapTargetPosOffset = value;
    }

    /// <summary>On whose object the movement runs; the list's own until it is set.</summary>
    public Component CoroutineExecutor { get => field ??= this; set; }

    public int DataNum { get; private set; }

    /// <summary>Whether there is more than fits.</summary>
    public bool EnableScroll() => ScrollRect.Enabled;

    /// <summary>Gives a rectangle of this width the middle of the view.</summary>
    public void SetPaddingTargetFittingWidth(RectTransform rect)
    {
        float margin = MathF.Truncate((ScrollRect.Viewport.Size.X - rect.Size.X) * 0.5f);
        Padding = Padding with { Left = margin, Right = margin };
    }

    /// <summary>Gives a rectangle of this height the middle of the view.</summary>
    public void SetPaddingTargetFittingHeight(RectTransform rect)
    {
        float margin = MathF.Truncate((ScrollRect.Viewport.Size.Y - rect.Size.Y) * 0.5f);
        Padding = Padding with { Top = margin, Bottom = margin };
    }

    protected override void OnCreated()
    {
        ScrollRect.KeepsContentNear = true;
        ScrollRect.OnValueChanged.Add(OnValueChangedListView);
    }

    protected override void OnLateUpdate() => FollowSize();

    protected bool IsHorizontal() => ScrollRect is { Horizontal: true, Vertical: false };

    protected bool IsVertical() => ScrollRect is { Horizontal: false, Vertical: true };
}
