namespace Velmo.UI;

/// <summary>Hands the marks of a clip on to whoever listens.</summary>
public sealed class AnimationClipEvent : Component
{
    public Action<string>? Callback { get; set; }

    public void OnAction(string str) => Callback?.Invoke(str);
}
