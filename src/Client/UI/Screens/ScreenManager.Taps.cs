namespace Velmo;

/// <summary>Closes the canvas, or one of its layers, to taps.</summary>
public sealed partial class ScreenManager
{
    private readonly Dictionary<SceneObject, TapLock> tapLocks = [];

    public void DisableTapScreen(object commandObject) => FindLock(SceneObject)?.Hold(commandObject);

    public void DisableTapScreen(object commandObject, DisplayLayerType layer) => FindLock(GetLayerObject(layer))?.Hold(commandObject);

    /// <summary>Whoever holds no lock opens the canvas at once, for all.</summary>
    public void EnableTapScreen(object commandObject) => FindLock(SceneObject)?.Release(commandObject);

    /// <inheritdoc cref="EnableTapScreen(object)"/>
    public void EnableTapScreen(object commandObject, DisplayLayerType layer) => FindLock(GetLayerObject(layer))?.Release(commandObject);

    public void EnableTapScreenForce() => FindLock(SceneObject)?.Open();

    public void EnableTapScreenForce(DisplayLayerType layer) => FindLock(GetLayerObject(layer))?.Open();

    /// <summary>For those who may have lost their lock to somebody's force.</summary>
    internal void ReleaseTapScreen(object commandObject) => FindLock(SceneObject)?.ReleaseOwn(commandObject);

    private TapLock? FindLock(SceneObject? at)
    {
        if (at is null) return null;
        if (tapLocks.TryGetValue(at, out TapLock? tapLock)) return tapLock;
        return at.GetComponent<CanvasGroup>() is { } group ? tapLocks[at] = new TapLock(group) : null;
    }
}
