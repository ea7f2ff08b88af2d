using System.Collections;

namespace Velmo;

/// <summary>Announces across the whole window that a boost multiplies the rewards.</summary>
public sealed class LiveResultBoostScreen : Component
{
    /// <summary>Each has a light of its own, the highest the brightest.</summary>
    private static readonly int[] Rates = [5, 10, 14, 17, 20];

    [Part] private readonly LiveResultBoost boost = null!;
    [Part] private readonly SceneObject[] variant = null!;
    [Part] private readonly TweenBase animator = null!;

    /// <summary>Seconds until it is heard.</summary>
    public float SeWait { get; set; } = 0.2f;

    /// <summary>A rate that has no light of its own takes that of the nearest.</summary>
    public void Setup(int rate)
    {
        boost.Setup(rate);
        if (!Rates.Contains(rate)) LogUtility.LogWarning($"A boost of {rate} has no light of its own");
        int chosen = Array.IndexOf(Rates, Rates.MinBy(it => Math.Abs(it - rate)));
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
