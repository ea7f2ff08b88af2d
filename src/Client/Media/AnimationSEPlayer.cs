using Velmo;

namespace Kt;

/// <summary>Plays the sounds that the clips of its object ask for.</summary>
public sealed class AnimationSEPlayer : Component
{
    /// <summary>Clips call it by this very name.</summary>
    public void PLaySE(string soundName) => SoundManager.Instance.PlaySEOneShot(soundName);
}
