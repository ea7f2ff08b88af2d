using System.Collections;

namespace Velmo;

/// <content>What happens to the picture.</content>
public sealed partial class ScenarioPlayer
{
    private const float ShakeStrength = 10;
    private const int ShakeVibrations = 16;

    /// <summary>Who reads fast sees it in half the time.</summary>
    private IEnumerator PlayEffect(ScenarioSnippet snippet, ScenarioSnippetSpecialEffect effect)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: true);
        float duration = IsFast ? effect.Duration / 2 : effect.Duration;
        switch (effect.EffectType)
        {
            case ScenarioSnippetSpecialEffect.SpecialEffectType.BlackIn: yield return Uncover(Color.Black, duration); break;
            case ScenarioSnippetSpecialEffect.SpecialEffectType.BlackOut: yield return Cover(Color.Black, duration); break;
            case ScenarioSnippetSpecialEffect.SpecialEffectType.WhiteIn: yield return Uncover(Color.White, duration); break;
            case ScenarioSnippetSpecialEffect.SpecialEffectType.WhiteOut: yield return Cover(Color.White, duration); break;
            case ScenarioSnippetSpecialEffect.SpecialEffectType.ShakeScreen: yield return Shake(scenarioRoot.Transform, snippet, duration); break;
            case ScenarioSnippetSpecialEffect.SpecialEffectType.ShakeWindow: yield return Shake(talkWindow.WindowObject.Transform, snippet, duration); break;
            case ScenarioSnippetSpecialEffect.SpecialEffectType.ChangeBackground:
                yield return ShowBackground(AssetBundleNames.GetScenarioBackgroundName(effect.StringVal), effect.StringValSub);
                break;
            case >= ScenarioSnippetSpecialEffect.SpecialEffectType.AmbientColorNormal and <= ScenarioSnippetSpecialEffect.SpecialEffectType.AmbientColorNight:
                SetAmbientColor((ScenarioModelView.AmbientColorType)(effect.EffectType - ScenarioSnippetSpecialEffect.SpecialEffectType.AmbientColorNormal));
                break;
        }
    }

    private IEnumerator Uncover(Color color, float duration)
    {
        frontCoverFader.Set(color);
        return Fade(color.WithAlpha(0), duration);
    }

    private IEnumerator Cover(Color color, float duration)
    {
        frontCoverFader.Set(color.WithAlpha(frontCoverFader.SceneObject.ActiveSelf ? frontCoverFader.CurrentColor.A : 0));
        return Fade(color, duration);
    }

    private IEnumerator Fade(Color color, float duration)
    {
        frontCoverFader.Play(color, 0, duration, null);
        return WaitTime(duration);
    }

    /// <summary>A tap ends it, and one right before it lets it be.</summary>
    private IEnumerator Shake(Transform target, ScenarioSnippet snippet, float duration)
    {
        if (inputtedWaitSkip && snippet.Delay > 0) yield break;
        Vector3 rest = target.LocalPosition;
        Motion shaking = ShakeMotions.Shake(offset => target.LocalPosition = rest + new Vector3(offset, 0), ShakeStrength, duration, ShakeVibrations).On(target.SceneObject);
        WaitSkipped += () => shaking.Kill(complete: true);
        yield return Wait.Until(() => shaking.IsOver);
    }

    private void PlayScenarioEffect(ScenarioSnippetSpecialEffect effect) { }

    private void StopScenarioEffectAll(bool isForceStop) { }

    private void CleanupEffectObject() => GameObjectUtility.DestroyInTransform(effectLayer.Transform);
}
