using System.Collections;

namespace Velmo;

/// <summary>Announces across the whole window that a boost multiplies the rewards.</summary>
public sealed class LiveResultBoostScreen : Component
{
    [Part] private readonly LiveResultBoost boost = null!;
    [Part] private readonly SceneObject[] variant = null!;
    [Part] private readonly TweenBase animator = null!;

    /// <summary>Seconds until it is heard.</summary>
    public float SeWait { get; set; } = 0.2f;

    /// <summary>Of all boosts the highest has the brightest light.</summary>
    public void Setup(int rate)
    {
        boost.Setup(rate);
        int lower = MasterDataManager.Instance.Data.boosts?.Values.Count(it => it.costBoost > 0 && it.expRate < rate) ?? 0;
        int chosen = Math.Min(lower, variant.Length - 1);
        for (int i = 0; i < variant.Length; i++) variant[i].SetActive(i == chosen);
    }

    /// <summary>A routine that ends with the announcement.</summary>
    public IEnumerator Play()
    {
        SystemUtility.DelayCall(this, static () => SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_LIVE_BONUS_EFFECT), SeWait);
        animator.Play(TweenBase.PlayDirection.Forward);
        yield return Wait.Until(() => !animator.IsActive);
    }
}
