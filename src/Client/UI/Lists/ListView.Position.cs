namespace Velmo.UI;

/// <summary>
/// Where the content stands, in numbers that tell a pixel apart however long the list is. Forward makes x smaller in a list that scrolls
/// sideways, and y larger in one that scrolls up and down.
/// </summary>
public partial class ListView
{
    /// <summary>From one cell to the next.</summary>
    private protected Vector2 pitch;

    public ScrollPosition GetContentPosition() => ScrollRect.Position;

    /// <summary>Where the content stands when this entry comes first.</summary>
    public virtual ScrollPosition GetContentPosition(int firstIndex, float offsetPos = 0)
    {
        ScrollPosition now = ScrollRect.Position;
        if (IsHorizontal())
        {
            if (firstIndex == 0) offsetPos += Padding.Left;
            return now with { X = ClampX(offsetPos - (double)pitch.X * (firstIndex / RowCount) - Padding.Left) };
        }

        if (!IsVertical()) return default;
        if (firstIndex == 0) offsetPos -= Padding.Top;
        return now with { Y = ClampY(offsetPos + (double)pitch.Y * (firstIndex / ColumnCount) + Padding.Top) };
    }

    /// <summary>The entry at the beginning of the view. Within the padding it may lie before the first one.</summary>
    public virtual int GetContentFirstIndex() => IndexAt(0);

    /// <summary>The entry in the middle of the view.</summary>
    public virtual int GetContentCenterIndex(float offsetPos = 0) =>
        IndexAt(offsetPos + (IsHorizontal() ? ScrollRect.RectTransform.Size.X : ScrollRect.RectTransform.Size.Y) * 0.5f);

    /// <summary>Whether the view cuts nothing off this entry's cell.</summary>
    public bool ShowsWhole(int index)
    {
        double start = (double)pitch[Axis] * (index / (IsHorizontal() ? RowCount : ColumnCount)) + LeadingPadding - Forward;
        return start >= 0 && start + ListViewItemPrefab.Size[Axis] <= ScrollRect.Viewport.Size[Axis];
    }

    /// <param name="snapSkip">It is on its cell at once.</param>
    public void SetContentFirstIndex(int firstIndex, bool snapSkip = false) => SetContentPosition(GetContentPosition(firstIndex), snapSkip);

    /// <inheritdoc cref="SetContentFirstIndex"/>
    public void SetContentPosition(ScrollPosition pos, bool snapSkip = false)
    {
        ScrollRect.Position = pos;
        ResetScrollRectVelocity();
        SetLoopListView();
        StartSnap(snapSkip);
    }

    protected void ResetScrollRectVelocity() => ScrollRect.Velocity = Vector2.Zero;

    protected void UpdateEnabledScroll() => UIUtility.UpdateEnalbeScroll(ScrollRect);

    /// <summary>The entry that the first cell of the ring shows.</summary>
    protected virtual int GetFirstIndex()
    {
        ScrollPosition now = ScrollRect.Position;
        if (IsHorizontal()) return Math.Clamp(RowCount * (int)((-now.X - Padding.Left) / pitch.X), 0, DataNum - needViewItemNum);
        if (IsVertical()) return Math.Clamp(ColumnCount * (int)((now.Y - Padding.Top) / pitch.Y), 0, DataNum - needViewItemNum);
        return firstIndexNow;
    }

    /// <summary>The view was given another size.</summary>
    private protected virtual void Resize()
    {
    }

    private protected double ClampX(double x) => Math.Clamp(x, Math.Min(0, ScrollRect.Viewport.Size.X - ContentLength), 0);

    private protected double ClampY(double y) => Math.Clamp(y, 0, Math.Max(0, ContentLength - ScrollRect.Viewport.Size.Y));

    private float LeadingPadding => IsHorizontal() ? Padding.Left : Padding.Top;

    private double ContentLength
    {
        get
        {
            bool isHorizontal = IsHorizontal();
            int across = isHorizontal ? RowCount : ColumnCount;
            int lines = (DataNum + across - 1) / across;
            double padding = isHorizontal ? (double)Padding.Left + Padding.Right : (double)Padding.Top + Padding.Bottom;
            return lines * (double)(isHorizontal ? pitch.X : pitch.Y) + padding - (lines > 0 ? isHorizontal ? HorizontalSpacing : VerticalSpacing : 0);
        }
    }

    private int IndexAt(double offset)
    {
        ScrollPosition now = ScrollRect.Position;
        if (IsHorizontal()) return Bound(RowCount, (offset - now.X - Padding.Left) / pitch.X, Padding.Left / pitch.X);
        return IsVertical() ? Bound(ColumnCount, (offset + now.Y - Padding.Top) / pitch.Y, Padding.Top / pitch.Y) : 0;

        int Bound(int across, double line, float linesBefore) =>
            Math.Clamp(across * (int)Math.Floor(line), -across * (int)MathF.Ceiling(linesBefore), DataNum);
    }

    private void SetContentSize()
    {
        if (ScrollRect.Content is not { } content) return;
        var length = (float)ContentLength;
        bool isHorizontal = IsHorizontal();
        (content.AnchorMin, content.AnchorMax) = isHorizontal ? (Vector2.Zero, Vector2.UnitY) : (Vector2.UnitY, Vector2.One);
        content.Pivot = Vector2.UnitY;
        content.SizeOffset = isHorizontal ? new Vector2(length, 0) : new Vector2(0, length);

        // A list that has become shorter must not stand beyond its end.
        if (ScrollRect.Movement != ScrollMovement.Free)
        {
            ScrollPosition now = ScrollRect.Position;
            ScrollRect.Position = isHorizontal ? now with { X = ClampX(now.X) } : now with { Y = ClampY(now.Y) };
        }

        UpdateEnabledScroll();
    }
}
