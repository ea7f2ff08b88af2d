namespace Velmo;

/// <summary>A transition lies on the object that it moves, as long as it plays.</summary>
public abstract class ScreenInOutAnimBase : Component, IScreenInOutAnim
{
    protected SceneObject attachObject = null!;
    protected Action? callback;
    private Motion? tweener;

    public virtual void Play(Action? callback)
    {
    }

    public virtual void Setup(SceneObject obj)
    {
        Destory();
        attachObject = obj;
    }

    public virtual void SetVector(Vector3 start, Vector3 end)
    {
    }

    public virtual void SetValue(float start, float end)
    {
    }

    public virtual void Destory()
    {
        tweener?.Kill();
        tweener = null;
    }

    protected void Run(Motion motion, Action? callback)
    {
        this.callback = callback;
        tweener = motion.On(attachObject).OnFinish(OnFinished);
    }

    protected void OnFinished()
    {
        tweener = null;
        callback?.Invoke();
    }

    protected override void OnDestroyed() => Destory();

    /// <summary>A group that an earlier fade left transparent would hide the object.</summary>
    protected void RemoveCanvasGroup()
    {
        if (attachObject.GetComponent<CanvasGroup>() is { } group) group.DestroyImmediate();
    }
}
