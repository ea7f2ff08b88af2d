namespace Kt;

/// <summary>Lets the timeline of its object leave the loop in which it waits.</summary>
public sealed class LoopWaitTimeline : Component
{
    private bool trigger;

    public event Action? OnTrigger;

    /// <summary>Set it to go on. When the loop has been left, it is off again.</summary>
    public bool Trigger
    {
        get => trigger;
        set
        {
            bool isNew = value && !trigger;
            trigger = value;
            if (isNew) OnTrigger?.Invoke();
        }
    }

    public HashSet<string> IgnoreBlendClips { get; set; } = [];

    /// <summary>So many seconds before the end of the timeline its owner takes it as finished.</summary>
    public double TriggerInvokedOffesetTime { get; set; }

    public void AddTrigger(Action callback)
    {
        if (OnTrigger?.GetInvocationList().Contains(callback) != true) OnTrigger += callback;
    }

    public void RemoveTrigger(Action callback) => OnTrigger -= callback;
}
