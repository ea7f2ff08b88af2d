namespace Velmo;

/// <summary>Hands the sounds that the clips of its object ask for to whoever decides about them.</summary>
public sealed class AnimationClipSoundEvent : Component
{
    public Action<string>? EventSE { get; set; }

    public void OnPlaySE(string cueName) => EventSE?.Invoke(cueName);
}
