namespace Velmo;

/// <summary>The audience of a concert, and what one hears of it.</summary>
public sealed partial class AvatarManager
{
    private Motion? gayaCheerTween, gayaNormalTween;
    private float gayaCheerValue, gayaNormalValue;

    /// <summary>How loudly they cheer, from 0 to 1.</summary>
    /// <param name="duration">Seconds.</param>
    public void UpdateVirtualLiveGayaCheer(float volume, float duration)
    {
        gayaCheerTween?.Kill(complete: true);
        gayaCheerTween = Fade(() => gayaCheerValue, value => SoundManager.Instance.UpdateVirtualLiveAisac("GAYA_Cheer", gayaCheerValue = value), volume, duration);
    }

    /// <summary>How loudly they talk with each other.</summary>
    /// <inheritdoc cref="UpdateVirtualLiveGayaCheer"/>
    public void UpdateVirtualLiveGayaNormal(float volume, float duration)
    {
        gayaNormalTween?.Kill(complete: true);
        gayaNormalTween = Fade(() => gayaNormalValue, value => SoundManager.Instance.UpdateVirtualLiveAisac("GAYA_Normal", gayaNormalValue = value), volume, duration);
    }

    private static Motion Fade(Func<float> get, Action<float> set, float end, float duration) => Motion.To(get, set, end, duration).With(Ease.InOutQuad).Since(0);
}
