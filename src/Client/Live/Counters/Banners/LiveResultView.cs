/*
 * Shows how a live ended. Excute turns the result into a sound and an effect name, plays the sound
 * and calls Fade, which clears the former banner, darkens the background and calls Show once it is
 * dark. Clear undoes all of this and also cancels a banner still to come.
 */
using static Velmo.LiveEffectDefine;
using static Velmo.LiveSoundDefine;

namespace Velmo;

/// <summary>Closes a live: the field grows dim, and a banner says how it went.</summary>
public sealed class LiveResultView : Component
{
    /// <summary>In front of all that stands around the field.</summary>
    private const int OrderInLayer = 220;

    private const float DimSeconds = 0.2f, DimAlpha = 0.5f;

    [Part] private readonly Box background = null!;

    private SceneObject? banner;

    /// <summary>A live that was given up has no banner.</summary>
    public void Excute(LiveResult result)
    {
        (string? sound, string? effect) = result switch
        {
            LiveResult.Failure => (null, FX_RESULT_FAILED),
            LiveResult.Clear => (SE_LIVE_CLEAR, FX_RESULT_CLEAR),
            LiveResult.FullCombo => (SE_LIVE_FULL_COMBO, FX_RESULT_FULL_COMBO),
            LiveResult.AllParfect => (SE_LIVE_ALL_PERFECT, FX_RESULT_ALL_PERFECT),
            _ => default,
        };
        if (effect is null) return;
        // A sound that LiveSounds does not have is left out, and the banner still comes.
        if (sound is not null && LiveSounds.Has(sound)) SoundManager.Instance.PlayIngameSE(sound);
        Fade(effect);
    }

    public void Clear()
    {
        // Goes first, so that a delayed Show cannot put up a banner after the clearing.
        Motion.KillAll(this);
        banner.OrNone()?.Destroy();
        background.Fill = Color.Clear;
        background.SceneObject.SetActive(false);
    }

    private void Fade(string effect)
    {
        Clear();
        background.SceneObject.SetActive(true);
        Motion.To(() => 0, alpha => background.Fill = Color.Black.WithAlpha(alpha), DimAlpha, DimSeconds).With(Ease.OutCirc).On(this);
        Motion.Call(DimSeconds, () => Show(effect), unscaled: true).On(this);
    }

    private void Show(string effect)
    {
        // Without a template the field stays dim and no banner appears.
        if (LiveAssets.LoadTemplate(LiveConfig.ResultBundleName, effect) is not { } template) return;
        banner = template.Create(SceneObject);
        // The offset is added, not set, so the parts keep their order among themselves: 3 becomes
        // 223. Inactive ones are included for when the effect turns them on.
        foreach (Renderer renderer in banner.GetComponentsInChildren<Renderer>(includeInactive: true))
            renderer.SortingOrder += OrderInLayer;
    }
}
