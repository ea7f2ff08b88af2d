namespace Kt;

/// <summary>A call that comes later. Killed before, it never comes.</summary>
public class DelayCall : Tween
{
    private readonly Callback? callback;

    /// <summary>Waits for <see cref="Tween.Start"/>.</summary>
    public DelayCall(float time, Callback? callback)
    {
        duration = time;
        this.callback = callback;
    }

    /// <summary>Starts to wait at once.</summary>
    public static DelayCall Reserve(float time, Callback? callback)
    {
        var call = new DelayCall(time, callback);
        call.Start();
        return call;
    }

    protected override void OnComplete() => callback?.Invoke();

    protected override void OnValueChanged()
    {
    }

    protected override void UpdateValue(float progress)
    {
    }
}
