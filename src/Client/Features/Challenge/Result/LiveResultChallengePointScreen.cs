using System.Collections;

namespace Velmo;

/// <summary>Announces across the whole window that a pass doubles the points.</summary>
public sealed class LiveResultChallengePointScreen : Component
{
    [Part] private readonly TweenBase animator = null!;

    /// <summary>A routine that ends with the announcement.</summary>
    public IEnumerator Play()
    {
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_LIVE_BONUS_EFFECT);
        animator.Play(TweenBase.PlayDirection.Forward);
        yield return Wait.Until(() => !animator.IsActive);
    }
}
