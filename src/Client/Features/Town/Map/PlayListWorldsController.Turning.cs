namespace Velmo;

/// <content>How the ring turns. Of two turns the newer one counts; the older one ends where it is.</content>
public sealed partial class PlayListWorldsController
{
    /// <summary>Seconds from one world to the next: by a wish, and after a push.</summary>
    private const float TurnTime = 0.1f, SnapTime = 0.125f, DecideTime = 0.4f;

    /// <summary>Shares of a step: whoever pushes that far wants the next one.</summary>
    private const float LeastPush = 0.075f, MostPush = 0.5f;

    private Task task = Task.CompletedTask;
    private int lastTurn;
    private float? beforeAngle;
    private float dragTotalAngle;

    private float Step => 360f / worlds.Length;

    public void Next() => Wish((currentIndex + worlds.Length - 1) % worlds.Length, index => SelectWorld(index, TurnTime, false));

    public void Prev() => Wish((currentIndex + 1) % worlds.Length, index => SelectWorld(index, TurnTime, false));

    public void SelectByIndex(int index)
    {
        if (index != currentIndex) Wish(index, it => SelectWorld(it, TurnTime, true));
    }

    public void DecideByIndex(int index) => Wish(index, it => DecideWorld(it, DecideTime));

    public void SelectByAreaId(int areaId) => SelectByIndex(Math.Max(0, Array.FindIndex(worlds, it => it.CellData?.MasterArea.id == areaId)));

    public async Task SelectWorld(int index, float t, bool invokeDecide)
    {
        if (await CalcWorldPositions(index, t) && invokeDecide) OnSelectedCell?.Invoke(worlds[currentIndex]);
    }

    public async Task DecideWorld(int index, float t)
    {
        if (currentIndex == index || await CalcWorldPositions(index, t)) OnSelectedCell?.Invoke(worlds[currentIndex]);
    }

    /// <summary>Turns the short way, a step each sixtieth of a second.</summary>
    /// <returns>No when a newer turn or a finger took over.</returns>
    public async Task<bool> CalcWorldPositions(int index, float t)
    {
        int turn = ++lastTurn;
        float target = Trans360(-Step * index + Front), start = currentAngle, way = RotateAngle(target - start);
        var steps = (int)MathF.Ceiling(t * 60 - 0.001f);
        for (int i = 1; i <= steps; i++)
        {
            currentAngle = i == steps ? target : Trans360(start + way * i / (t * 60));
            CalcCellPosions();
            await Frames.SixtiethStep();
            if (turn != lastTurn || !this.IsAlive()) return false;
        }

        if (steps > 0) return true;
        currentAngle = target;
        CalcCellPosions();
        return true;
    }

    public void DragStart(PointerEvent pointerEvent)
    {
        lastTurn++;
        (dragTotalAngle, beforeAngle) = (0, null);
    }

    /// <summary>The ring follows the finger around its middle. The first step of a drag only tells where it begins.</summary>
    public void Drag(PointerGestureData gestureData)
    {
        Vector2 place = GetLocalPosition(gestureData.ScreenPosition[0]);
        float angle = float.RadiansToDegrees(MathF.Atan2(place.Y, place.X));
        if (beforeAngle is { } before)
        {
            float change = RotateAngle(angle - before);
            currentAngle = RotateAngle(currentAngle + change);
            dragTotalAngle = RotateAngle(dragTotalAngle + change);
            CalcCellPosions();
        }

        beforeAngle = angle;
    }

    public void DragEnd()
    {
        beforeAngle = null;
        float rest = MathF.Abs(dragTotalAngle) % Step / Step;
        PlayListWorldCell[] nearest = [.. FromBehind().Reverse()];
        currentIndex = Array.IndexOf(worlds, nearest.Length > 1 && rest is > LeastPush and <= MostPush ? nearest[1] : nearest[0]);
        dragTotalAngle = 0;
        CalcWorldPositions(currentIndex, SnapTime).Forget();
    }

    /// <summary>Any click on the ground of the ring. It counts for the world under it.</summary>
    public void ClickWorld(PointerEvent pointerEvent)
    {
        beforeAngle = null;
        Vector2 place = GetLocalPosition(pointerEvent.Position);
        foreach (PlayListWorldCell cell in FromBehind())
        {
            if (cell.CellData is null || Vector2.Distance(cell.Transform.LocalPosition.AsVector2(), place) >= TouchRadius * cell.Transform.LocalScale.X) continue;
            OnClickCell?.Invoke(cell);
            return;
        }
    }

    private static float Trans360(float angle) => angle > 360 ? angle - 360 : angle < 0 ? angle + 360 : angle;

    private static float RotateAngle(float angle) => angle > 180 ? angle - 360 : angle < -180 ? angle + 360 : angle;

    private Vector2 GetLocalPosition(Vector2 screenPosition) =>
        baseObject.InverseTransformPoint(ScreenManager.Instance.RenderCamera!.ScreenToWorld(new Vector3(screenPosition, 0))).AsVector2();

    private void TurnAtOnce(int index) => CalcWorldPositions(index, 0).Forget();

    /// <summary>One at a time.</summary>
    private void Wish(int index, Func<int, Task> turn)
    {
        if (!task.IsCompleted) return;
        currentIndex = index;
        task = turn(index);
    }
}
