namespace Velmo;

/// <summary>The small sign of a character's rank experience. It flashes when some is gained.</summary>
public sealed class RankExpIcon : Component
{
    [Part] private readonly SceneObject enableImageObj = null!;
    [Part] private readonly SceneObject effect = null!;
    [Part] private readonly TweenBase effectAnimator = null!;
    private CancellationTokenSource? cancellationTokenSource;

    /// <summary>Lit.</summary>
    public bool Enable { set => enableImageObj.SetActive(value); }

    public void Play()
    {
        cancellationTokenSource = new CancellationTokenSource();
        Enable = false;
        effect.SetActive(true);
        effectAnimator.Play(TweenBase.PlayDirection.Forward);
        SoundManager.Instance.PlaySEOneShot("SE_CHARA_EXP_GET");
    }

    public bool IsPlay() => effect.ActiveSelf;

    /// <summary>Waits for the end of the flash, or for <see cref="Stop"/>.</summary>
    public async Task CheckAnimation() =>
        await Frames.Until(() => cancellationTokenSource?.IsCancellationRequested != false || !effectAnimator.IsActive);

    public void Stop()
    {
        cancellationTokenSource?.Cancel();
        effect.SetActive(false);
    }
}
