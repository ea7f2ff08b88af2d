using System.Diagnostics.CodeAnalysis;
using Kt.Easing;

namespace Kt;

/// <summary>A value on its way from one to another, taken further once a frame from <see cref="Start"/> on.</summary>
public abstract class Tween
{
    protected float delay;
    protected float duration;

    /// <summary>The time since the start, in seconds.</summary>
    protected float deltaTime;

    protected EasingFunction easingFunction = EasingFunction.Liner;
    protected EasingMode easingMode = EasingMode.EaseInOut;

    private TweenState state;

    public delegate void Callback();

    public TweenState State => state;

    /// <summary>What hears of the tween's course; none before <see cref="UseBasicCallback"/>.</summary>
    public TweenBasicCallbackAttachment? callbackAttachment { get; private set; }

    private bool IsUnderway => state is TweenState.Running or TweenState.Suspend;

    /// <summary>Whether that which the tween moves is still there.</summary>
    protected internal virtual bool HasTarget => true;

    [MemberNotNull(nameof(callbackAttachment))]
    public Tween UseBasicCallback()
    {
        callbackAttachment ??= new TweenBasicCallbackAttachment();
        return this;
    }

    public Tween SetEasing(EasingFunction function, EasingMode mode)
    {
        easingFunction = function;
        easingMode = mode;
        return this;
    }

    /// <summary>Begins, or begins anew. With neither delay nor duration it is over at once, at its start value.</summary>
    public virtual void Start()
    {
        state = TweenState.Running;
        InitParameters();
        UpdateValue(Ease(0));
        TweenProcessor.Add(this);
        OnStart();
        OnValueChanged();
        if (delay == 0 && duration == 0) CompleteInternal();
    }

    public virtual void Update(float deltaTime)
    {
        if (deltaTime <= 0 || state != TweenState.Running) return;

        this.deltaTime += deltaTime;
        if (this.deltaTime > delay)
        {
            UpdateValue(Ease(MathF.Min((this.deltaTime - delay) / duration, 1)));
            OnValueChanged();
        }

        OnUpdate();
        if (this.deltaTime >= delay + duration) CompleteInternal();
    }

    public virtual void Resume()
    {
        if (state != TweenState.Suspend) return;
        state = TweenState.Running;
        OnResume();
    }

    public virtual void Suspend()
    {
        if (state != TweenState.Running) return;
        state = TweenState.Suspend;
        OnSuspend();
    }

    /// <summary>Ends now, at the end value.</summary>
    public virtual void Complete()
    {
        if (!IsUnderway) return;
        UpdateValue(Ease(1));
        OnValueChanged();
        CompleteInternal();
    }

    /// <summary>Ends now, where the value is.</summary>
    public virtual void Kill()
    {
        if (!IsUnderway) return;
        state = TweenState.Done;
        OnKill();
    }

    /// <summary>Ends without telling anyone.</summary>
    internal void Drop() => state = TweenState.Done;

    protected virtual void CompleteInternal()
    {
        if (!IsUnderway) return;
        state = TweenState.Done;
        OnComplete();
    }

    protected virtual void InitParameters() => deltaTime = 0;

    protected virtual void OnStart() => callbackAttachment?.onStart?.Invoke();

    protected virtual void OnUpdate() => callbackAttachment?.onUpdate?.Invoke();

    protected virtual void OnResume() => callbackAttachment?.onResume?.Invoke();

    protected virtual void OnSuspend() => callbackAttachment?.onSuspend?.Invoke();

    protected virtual void OnComplete() => callbackAttachment?.onComplete?.Invoke();

    protected virtual void OnKill() => callbackAttachment?.onKill?.Invoke();

    protected abstract void OnValueChanged();

    protected abstract void UpdateValue(float progress);

    private float Ease(float progress) => EasingUtils.Get(easingFunction, easingMode)(progress);
}
