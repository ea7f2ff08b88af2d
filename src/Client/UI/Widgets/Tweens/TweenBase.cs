using System.Collections;

namespace Velmo.UI;

/// <summary>
/// Moves one value of its object along a curve that a template draws: <c>&lt;TweenScale from="0 0 0" to="1 1 1" duration="0.3"/&gt;</c>. Or
/// it follows another of its kind, frame by frame.
/// </summary>
public abstract class TweenBase : Component
{
    private Motion? tweener;
    private Routine? following;

    public enum BehaviourType
    {
        Master = 0,
        Reference = 1,
    }

    public enum PlayLoopType
    {
        Once = 0,
        Loop = 1,
        PingPong = 2,
    }

    /// <summary>What is moved: something in the world, a part of the interface, or a whole group.</summary>
    public enum PlayComponentType
    {
        Normal = 0,
        RectUI = 1,
        CanvasGroup = 2,
    }

    public enum PlayDirection
    {
        Forward = 0,
        Back = 1,
    }

    public enum PlayTiming
    {
        PlayOnAwake = 0,
        PlayOnStart = 1,
        PlayOnEnable = 2,
        Manual = 3,
    }

    public BehaviourType Behaviour { get; set; }

    /// <summary>From time 0 to 1: where between start and end the value stands. It may leave that range.</summary>
    public Curve Curve { get; set; } = Curve.Parse("0:0 1:1");

    /// <summary>Seconds of one loop.</summary>
    public float Duration { get; set; } = 1;

    public float Delay { get; set; }

    public PlayLoopType Loop { get; set; }

    /// <summary>Below 1 is endless.</summary>
    public int LoopCount { get; set; }

    public PlayComponentType ComponentType { get; set; } = PlayComponentType.RectUI;

    /// <summary>In which it plays when it starts by itself.</summary>
    public PlayDirection Direction { get; set; }

    public PlayTiming StartTiming { get; set; } = PlayTiming.PlayOnEnable;

    /// <summary>Whom it follows.</summary>
    public TweenBase? ReferenceTween { get; set; }

    public bool DontKillIfDisable { get; set; }

    /// <summary>It has arrived. Never told by an endless one, nor when it is stopped.</summary>
    public Listeners<TweenBase> OnFinished { get; } = new();

    public ITweenTargetComponent TweenTarget { get; private set; } = null!;

    public bool IsActive => tweener is { IsOver: false };

    public void AddCallback(Action<TweenBase> listener) => OnFinished.Add(listener);

    /// <summary>Only this one, and what the template has bound.</summary>
    public void SetCallback(Action<TweenBase> listener) => OnFinished.Replace(listener);

    public void ClearCallback() => OnFinished.RemoveAll();

    /// <summary>Begins again with values that were changed.</summary>
    public void Refresh()
    {
        SetupTarget();
        Stop();
        Play(Direction);
    }

    public void Play(PlayDirection playDirection)
    {
        KillTween();
        if (Behaviour == BehaviourType.Reference) following = StartRoutine(Follow());
        else if (Behaviour == BehaviourType.Master) PlayCore(playDirection);
    }

    public void Stop() => KillTween();

    public void Pause() => tweener?.Pause();

    public void Resume() => tweener?.Resume();

    public void Restart() => tweener?.Restart();

    /// <summary>Shows the end at once and tells that it has arrived.</summary>
    public void ForceFinish()
    {
        ToTween(1);
        OnFinished.Invoke(this);
    }

    /// <summary>Stops at a time from 0 to 1, in the direction that the template says.</summary>
    public void ToTween(float normalizeTime)
    {
        KillTween();
        float progress = Curve.At(Direction == PlayDirection.Back ? 1 - normalizeTime : normalizeTime);
        Write(Math.Clamp(progress, 0, 1));
    }

    /// <summary>Leaves the value where it is.</summary>
    public void KillTween()
    {
        tweener?.Kill();
        tweener = null;
        SystemUtility.StopCoroutine(this, following);
        following = null;
    }

    protected void SetupTarget()
    {
        TweenTarget = CreateTarget(ComponentType);
        TweenTarget.Initialize(SceneObject);
    }

    protected static ITweenTargetComponent CreatePlaceTarget(PlayComponentType componentType) => componentType switch
    {
        PlayComponentType.Normal => new TweenTargetNormal(),
        PlayComponentType.RectUI => new TweenTargetRectUI(),
        _ => new TweenTargetCanvasAlpha(),
    };

    protected static ITweenTargetComponent CreateColorTarget(PlayComponentType componentType) => componentType switch
    {
        PlayComponentType.Normal => new TweenTargetColorNormal(),
        PlayComponentType.RectUI => new TweenTargetColorRectUI(),
        _ => new TweenTargetCanvasAlpha(),
    };

    protected abstract ITweenTargetComponent CreateTarget(PlayComponentType componentType);

    /// <param name="progress">0 is the "from", 1 the "to".</param>
    protected abstract void Write(float progress);

    /// <summary>Takes over the value of another one's target.</summary>
    protected abstract void OnReference(ITweenTargetComponent other);

    protected override void OnCreated()
    {
        SetupTarget();
        if (StartTiming == PlayTiming.PlayOnAwake) Play(Direction);
    }

    protected override void OnFirstFrame()
    {
        if (StartTiming == PlayTiming.PlayOnStart) Play(Direction);
    }

    protected override void OnEnabled()
    {
        if (StartTiming == PlayTiming.PlayOnEnable) Play(Direction);
    }

    protected override void OnDisabled()
    {
        if (!DontKillIfDisable) KillTween();
    }

    protected override void OnDestroyed() => KillTween();

    private void PlayCore(PlayDirection playDirection)
    {
        bool isBack = playDirection == PlayDirection.Back;
        Write(isBack ? 1 : 0);
        int loops = Loop == PlayLoopType.Once ? 1 : LoopCount < 1 ? -1 : LoopCount;
        tweener = Motion.To(static () => 0, progress => Write(isBack ? 1 - progress : progress), 1, Duration)
            .With(Curve.At)
            .After(Delay)
            .Loop(loops, Loop == PlayLoopType.PingPong ? LoopKind.ToAndFro : LoopKind.Restart)
            .On(SceneObject)
            .OnFinish(Finish);
    }

    private void Finish()
    {
        KillTween();
        OnFinished.Invoke(this);
    }

    private IEnumerator Follow()
    {
        while (true)
        {
            yield return null;
            if (ReferenceTween.IsAlive() && ReferenceTween.TweenTarget is { } other) OnReference(other);
        }
    }
}
