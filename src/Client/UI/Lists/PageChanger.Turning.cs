namespace Velmo.UI;

public sealed partial class PageChanger : IPointerHandler, IDragHandler
{
    private Turn? turn;
    private PointerEvent? drag;
    private float dragged;
    private float lastStep;
    private int prevDragPageIndex;

    private float X => currectPageCell.RectTransform.AnchoredPosition.X;

    /// <summary>Turns to a page, also beyond the last or before the first. While a page turns, nothing happens.</summary>
    public void Scroll(int index)
    {
        if (turn is not null || PageNum < 2) return;
        int target = MathUtility.Wrap(index, 0, PageNum);
        int way = Math.Clamp(index - PageIndex, -1, 1);
        if (target == PageIndex && (!Has(ChangeMode.Swipe) || X == 0)) return;
        if (way != 0)
        {
            onlyWhenScrollingPageCell.SceneObject.SetActive(true);
            OnCreateCell?.Invoke(onlyWhenScrollingPageCell, target);
        }

        // A page that slides back pushes its neighbour out on the side on which it looked in.
        turn = new Turn(target, X, -currectPageCell.Width * way, way != 0 ? way : X <= 0 ? 1 : -1, way != 0);
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Has(ChangeMode.Tap)) Next();
    }

    /// <summary>Fingers that go up or down are left to a list around it. One that strays sideways is no tap.</summary>
    public bool TakesDrag(PointerEvent pointer)
    {
        Vector2 way = Vector2.Abs(pointer.Position - pointer.PressPosition);
        return PageNum > 1 && Has(ChangeMode.Tap | ChangeMode.Swipe | ChangeMode.Flick) && way.X > way.Y;
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (turn is not null || drag is not null || !Has(ChangeMode.Swipe | ChangeMode.Flick)) return;
        drag = pointer;
        dragged = X;
        isPause = true;
        prevDragPageIndex = -1;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (drag != pointer) return;
        lastStep = pointer.Movement.X;
        if (!Has(ChangeMode.Swipe)) return;
        float width = currectPageCell.Width;
        dragged += WayOf(pointer);
        // Whole pages that have gone by in one drag.
        var passed = (int)(-dragged / width);
        if (passed != 0)
        {
            dragged += passed * width;
            PageIndex = MathUtility.Wrap(PageIndex + passed, 0, PageNum);
            OnCreateCell?.Invoke(currectPageCell, PageIndex);
        }

        int side = dragged <= 0 ? 1 : -1, neighbour = MathUtility.Wrap(PageIndex + side, 0, PageNum);
        if (neighbour != prevDragPageIndex)
        {
            prevDragPageIndex = neighbour;
            onlyWhenScrollingPageCell.SceneObject.SetActive(true);
            OnCreateCell?.Invoke(onlyWhenScrollingPageCell, neighbour);
        }

        Place(currectPageCell, dragged);
        Place(onlyWhenScrollingPageCell, dragged + width * side);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        if (drag != pointer) return;
        drag = null;
        if (Has(ChangeMode.Swipe) && MathF.Abs(X) >= currectPageCell.Width * ScrollableSwipeDistanceRate) Scroll(PageIndex + (X <= 0 ? 1 : -1));
        else if (Has(ChangeMode.Flick) && MathF.Abs(lastStep) >= ScrollableFlickDistance) Scroll(PageIndex + (lastStep < 0 ? 1 : -1));
        else Scroll(PageIndex);
        isPause = false;
    }

    protected override void OnUpdate()
    {
        if (turn is { } it)
        {
            it.Elapsed += Time.DeltaTime;
            if (it.Elapsed >= ScrollSec) FinishTurn(it);
            else Show(it, it.Elapsed / ScrollSec);
        }
        else if (Has(ChangeMode.AutoInterval) && !isPause && PageNum > 0)
        {
            autoIntervalCnt += Time.DeltaTime;
            if (autoIntervalCnt >= AutoIntervalSec) Next();
        }
    }

    /// <summary>Hidden in the middle of a turn, it is at its end when it is seen again.</summary>
    protected override void OnEnabled()
    {
        if (PageNum == 0) return;
        if (turn is { } it) FinishTurn(it);
        else if (X != 0) SetPage(PageIndex);
    }

    protected override void OnDisabled() => drag = null;

    private void Show(Turn it, float share)
    {
        float x = float.Lerp(it.From, it.To, share);
        Place(currectPageCell, x);
        Place(onlyWhenScrollingPageCell, x + currectPageCell.Width * it.Side);
    }

    private void FinishTurn(Turn it)
    {
        turn = null;
        if (it.ChangesPage) (currectPageCell, onlyWhenScrollingPageCell) = (onlyWhenScrollingPageCell, currectPageCell);
        SetPage(it.Target);
    }

    private float WayOf(PointerEvent pointer)
    {
        var root = (RectTransform)pageRoot.Transform;
        return pointer.TryPointIn(root, out Vector2 now) && pointer.TryPointIn(root, pointer.Position - pointer.Movement, out Vector2 before)
            ? now.X - before.X
            : 0;
    }

    /// <param name="Side">On which side of the page the other one stands: 1 is right.</param>
    private sealed record Turn(int Target, float From, float To, int Side, bool ChangesPage)
    {
        public float Elapsed { get; set; }
    }
}
