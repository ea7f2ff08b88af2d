namespace Velmo;

/// <summary>The camera of the town. Besides fingers, the game takes it to people and back.</summary>
public sealed class AreaCamera : ScrollCameraBase
{
    private readonly Queue<FocusElement> forcusElementQueue = [];
    private AreaViewType areaViewType;
    private FocusElement? currentFocus;
    private Motion? focusTweener;
    private Vector2 backupCalcPosition;
    private float backupPinch = BaseOrthoSize;

    public enum ScrollMode
    {
        Free = 0,
        FocusTarget = 1,
    }

    public ScrollMode CurrentScrollMode { get; private set; }

    /// <summary>How many places it will go to after this one.</summary>
    public int FocusQueueCount => forcusElementQueue.Count;

    /// <summary>For an area that has just been built.</summary>
    public void Setup(AreaViewType viewType, Vector2 defaultPosition, Vector2 scrollLimitMin, Vector2 scrollLimitMax)
    {
        while (currentFocus is not null) ForceStopFocus(); // It was on its way through another area.
        areaViewType = viewType;
        CurrentScrollMode = ScrollMode.Free;
        OrthoSizes = (0.85f, viewType == AreaViewType.side_view ? 1.15f : 1.5f);
        SetupScrollAreaSize(scrollLimitMin, scrollLimitMax);
        Push(Vector2.Zero);
        ListenToScreen();
        SetPosition(defaultPosition, BaseOrthoSize);
    }

    /// <summary>Glides to a place of the world, after all that it was asked for before.</summary>
    /// <param name="pinch">Its size there.</param>
    public void FocusTarget(Vector3 worldPosition, float pinch, float delay, float duration, Action? onFinish) =>
        Focus(new FocusElement(worldPosition, MathF.Min(pinch, 2 * CalcScrollLimitOrthoSize() - BaseOrthoSize), delay, duration, onFinish));

    /// <summary>Glides to where it was at the last <see cref="BackupPosition"/>.</summary>
    public void FocusBackup(float delay, float duration, Action? onFinish) =>
        Focus(new FocusElement(WorldAt(backupCalcPosition), backupPinch, delay, duration, onFinish));

    /// <summary>Where in the area something is: to the right and down.</summary>
    public Vector2 PlaceOf(Vector3 world) => Transform.Parent!.InverseTransformPoint(world).AsVector2() * new Vector2(1, -1);

    /// <inheritdoc cref="PlaceOf"/>
    public Vector3 WorldAt(Vector2 place) => Transform.Parent!.TransformPoint(new Vector3(place.X, -place.Y, 0));

    public void BackupPosition() => (backupCalcPosition, backupPinch) = (Position, OrthoSize);

    public void RestorePosition() => SetPosition(backupCalcPosition, backupPinch);

    /// <summary>Gives it back to the fingers.</summary>
    public void FreeScroll()
    {
        currentFocus = null;
        forcusElementQueue.Clear();
        Push(Vector2.Zero); // Whoever pushed meanwhile does not let it leap now.
        CurrentScrollMode = ScrollMode.Free;
        EnabledScroll = true;
    }

    /// <summary>Stops where it is and goes on with the next place.</summary>
    public void ForceStopFocus()
    {
        if (currentFocus is null) return;
        focusTweener?.Kill();
        OnFinishFocusTween();
    }

    protected override void Carry()
    {
        if (CurrentScrollMode == ScrollMode.Free) base.Carry();
    }

    /// <summary>Side views are pushed along the street only.</summary>
    protected override void Push(Vector2 way) => base.Push(areaViewType == AreaViewType.side_view ? way with { Y = 0 } : way);

    private void Focus(FocusElement element)
    {
        Push(Vector2.Zero);
        CurrentScrollMode = ScrollMode.FocusTarget;
        forcusElementQueue.Enqueue(element);
        StartNextFocus();
    }

    private void StartNextFocus()
    {
        if (currentFocus is not null || !forcusElementQueue.TryDequeue(out currentFocus)) return;
        Vector2 place = PlaceOf(currentFocus.TargetPosition);
        Vector2 before = Position;
        (float beforePinch, float targetPinch) = (OrthoSize, currentFocus.TargetPinch);
        Vector2 target = ClampPosition(new Vector2(place.X, areaViewType == AreaViewType.side_view ? before.Y : place.Y), targetPinch);

        focusTweener?.Kill();
        focusTweener = Motion.To(static () => 0, Follow, 1, currentFocus.Duration)
            .After(currentFocus.Delay).With(Ease.InOutCubic).On(this).OnFinish(OnFinishFocusTween);

        void Follow(float progress) => SetPosition(Vector2.Lerp(before, target, progress), float.Lerp(beforePinch, targetPinch, progress));
    }

    private void OnFinishFocusTween()
    {
        SystemUtility.SafeCallback(currentFocus?.OnFinish);
        currentFocus = null;
        StartNextFocus();
    }

    private sealed record FocusElement(Vector3 TargetPosition, float TargetPinch, float Delay, float Duration, Action? OnFinish);
}
