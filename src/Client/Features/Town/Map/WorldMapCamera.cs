namespace Velmo;

/// <summary>Looks at the map of the town.</summary>
public sealed class WorldMapCamera : ScrollCameraBase
{
    private static readonly (float Min, float Max) Sizes = (0.85f, 1.15f);

    /// <summary>It has moved: whatever lies over the map follows now.</summary>
    public event Action? OnUpdateViewCamera;

    public void Setup(Vector2 defaultPosition, Vector2 scrollLimitMin, Vector2 scrollLimitMax)
    {
        OrthoSizes = Sizes;
        SetupScrollAreaSize(scrollLimitMin, scrollLimitMax);
        Push(Vector2.Zero);
        ListenToScreen();
        SetPosition(defaultPosition, BaseOrthoSize);
    }

    /// <summary>A push may begin on a place, too.</summary>
    public void AddWorldMapContentGestures(IEnumerable<WorldMapAreaContainer> containers) => AddGestureHandlers(containers.Select(static it => it.GestureHandler));

    /// <summary>Where the interface shows what lies at a place of the map.</summary>
    public Vector3 ToInterface(Vector3 place, Camera uiCamera) => uiCamera.ScreenToWorld(ViewCamera.WorldToScreen(place) with { Z = -uiCamera.Transform.Position.Z });

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        OnUpdateViewCamera?.Invoke();
    }
}
