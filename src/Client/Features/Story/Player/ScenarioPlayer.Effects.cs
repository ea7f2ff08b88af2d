/*
 * Carries out the special effects of a snippet: PlayEffect waits out the snippet's delay and then
 * picks one case by type. Cases that yield hold the routine until the effect is over, while the
 * others, such as PlaceInfo or those given to Later, let it end at once. The fades share
 * frontCoverFader: Uncover and Cover set the colour it starts from, then Fade starts it and
 * returns the wait.
 */
using System.Collections;
using Effect = Velmo.ScenarioSnippetSpecialEffect.SpecialEffectType;

namespace Velmo;

/// <content>What happens to the picture.</content>
public sealed partial class ScenarioPlayer
{
    private const float ShakeStrength = 10;
    private const int ShakeVibrations = 16;

    /// <summary>
    /// Null until SetReferenceStudio is called; flashbacks do nothing without it.
    /// </summary>
    private ScenarioStudio? studio;

    public void SetReferenceStudio(ScenarioStudio studio) => this.studio = studio;

    /// <summary>Who reads fast sees it in half the time.</summary>
    private IEnumerator PlayEffect(ScenarioSnippet snippet, ScenarioSnippetSpecialEffect effect)
    {
        yield return WaitDelaySnippet(snippet, enableTapSkip: true);
        float duration = IsFast ? effect.Duration / 2 : effect.Duration;
        switch (effect.EffectType)
        {
            case Effect.BlackIn: yield return Uncover(Color.Black, 0, duration); break;
            case Effect.BlackOut: yield return Cover(Color.Black, duration); break;
            case Effect.WhiteIn: yield return Uncover(Color.White, 0, duration); break;
            case Effect.WhiteOut: yield return Cover(Color.White, duration); break;
            case Effect.VelmoIn: yield return Uncover(Color.White, VelmoInDelay, duration); break;
            case Effect.VelmoOut: yield return LeaveForVelmo(duration); break;
            case Effect.ShakeScreen: yield return Shake(scenarioRoot.Transform, snippet, duration); break;
            case Effect.ShakeWindow: yield return Shake(talkWindow.WindowObject.Transform, snippet, duration); break;
            case Effect.ChangeBackground: yield return ShowBackground(AssetBundleNames.GetScenarioBackgroundName(effect.StringVal), effect.StringValSub); break;
            // The distance from AmbientColorNormal is cast straight to the light, so both enums
            // must keep the same order. AmbientColorNormal gives 0, the next value 1.
            case >= Effect.AmbientColorNormal and <= Effect.AmbientColorNight:
                SetAmbientColor((ScenarioModelView.AmbientColorType)(effect.EffectType - Effect.AmbientColorNormal));
                break;
            case Effect.FlashbackIn: studio?.StudioCamera.AttachEffect(ScenarioStudioCamera.EffectType.Flashback); break;
            case Effect.FlashbackOut: studio?.StudioCamera.DetachEffect(); break;
            case Effect.Telop: yield return ShowTelop(effect.StringVal); break;
            case Effect.FullScreenText: yield return ShowFullScreenText(effect.StringVal, effect.StringValSub); break;
            case Effect.PlaceInfo: placeInfo.FadeIn(effect.StringVal, null); break;
            case Effect.Movie: yield return PlayMovie(effect.StringVal); break;
            case Effect.SimpleSelectable: yield return AskSimpleSelectable(effect.StringVal); break;
            // Duration is the time before the start here, and fast reading does not halve it: 2
            // stays 2, where a fade would take 1.
            case Effect.PlayScenarioEffect: Later(effect.Duration, () => PlayScenarioEffect(snippet, effect)); break;
            case Effect.StopScenarioEffect: Later(effect.Duration, () => StopScenarioEffect(effect)); break;
            case Effect.AttachCharacterShader: yield return ChangeCharacterShader(snippet, effect); break;
        }
    }

    private IEnumerator Uncover(Color color, float delay, float duration)
    {
        frontCoverFader.Set(color);
        return Fade(color.WithAlpha(0), delay, duration);
    }

    private IEnumerator Cover(Color color, float duration)
    {
        // A cover that is half opaque goes on from 0.5 instead of jumping back to clear; an
        // inactive one starts at 0.
        frontCoverFader.Set(color.WithAlpha(frontCoverFader.SceneObject.ActiveSelf ? frontCoverFader.CurrentColor.A : 0));
        return Fade(color, 0, duration);
    }

    /// <summary>
    /// Not an iterator itself, so the fader starts at the call and the returned routine only waits.
    /// A delay of 0.25 and a duration of 1 wait 1.25.
    /// </summary>
    private IEnumerator Fade(Color color, float delay, float duration)
    {
        frontCoverFader.Play(color, delay, duration, null);
        return WaitTime(delay + duration);
    }

    /// <summary>A tap ends it, and one right before it lets it be.</summary>
    private IEnumerator Shake(Transform target, ScenarioSnippet snippet, float duration)
    {
        // The tap counts only if this snippet had a delay to skip; with a delay of 0 the shake
        // runs regardless.
        if (inputtedWaitSkip && snippet.Delay > 0) yield break;
        // Each step replaces the whole local position instead of adding to it, so the target is
        // taken to rest at zero.
        Motion shaking = ShakeMotions.Shake(offset => target.LocalPosition = new Vector3(offset, 0), ShakeStrength, duration, ShakeVibrations).On(target.SceneObject);
        WaitSkipped += () => shaking.Kill(complete: true);
        yield return Wait.Until(() => shaking.IsOver);
    }
}
