/*
 * Runs the opening as a chain: OnFirstFrame hides the button and starts StartUp, which waits for
 * the sound and then calls ShowLogos, whose motion sequence ends in WarningAnimation. That fades
 * the notice in while OfferTitle waits beside it for the title's files and then brings out the
 * button. The field state links the fade with OnClickButton: it decides whether a tap completes
 * the notice or requests the title.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>The first scene of every run: two logos with a spoken call each, then a notice that the player taps away.</summary>
[Scene("Two logos and a notice: the game begins", Name = nameof(SceneManager.Scene.Splash))]
public sealed class SplashController : SceneEntryPoint
{
    /// <summary>Seconds of every fade.</summary>
    private const float ANIMATION_TIME = 1;

    private const float HoldTime = 2, PublisherVoiceDelay = 0.2f, MakerVoiceDelay = 1;

    [Part] private readonly CanvasGroup publisherLogo = null!;
    [Part] private readonly CanvasGroup makerLogo = null!;
    [Part] private readonly CanvasGroup warning = null!;
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly SceneObject call = null!;
    [Part] private readonly SceneObject circle = null!;
    private State state;
    private Motion? showWarningSeq;

    public enum State
    {
        WarningFadeIn = 0,
        WarningDisplaing = 1,
        WarningFadeOut = 2,
        Finish = 3,
    }

    /// <summary>A tap shows the whole notice at once; with the next one it dissolves into the title.</summary>
    public void OnClickButton()
    {
        // The notice is fully visible, either because the fade ended or because an earlier tap
        // completed it.
        if (state == State.WarningDisplaing)
        {
            SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
        }
        else
        {
            // The fade is stopped before alpha is set, or it would go on overwriting the value.
            // The state is set by hand, so that it does not depend on the fade's own finish
            // callback.
            showWarningSeq?.Kill();
            warning.Alpha = 1;
            state = State.WarningDisplaing;
        }
    }

    protected override void OnFirstFrame()
    {
        // Hidden until OfferTitle shows it, so no tap can ask for the title during the logos or
        // before its files are there.
        button.SceneObject.SetActive(false);
        VelmoSmartBeat.Instance.Setup();
        MasterDataManager.Instance.PreloadMaster();
        StartRoutine(StartUp());
    }

    private IEnumerator StartUp()
    {
        while (!SoundManager.Instance.IsInitialized) yield return null;
        SetupVolume();
        ShowLogos();
    }

    private void ShowLogos()
    {
        PlayCall("system_title_{0:D3}_001", PublisherVoiceDelay);
        // The steps take 1 + 2 + 1 + 1 + 2 + 1 = 8 seconds. The second call is queued at 3 s, when
        // the first logo begins to fade, and with its delay of 1 s it sounds at 4 s, just as the
        // second logo begins to appear.
        new MotionSequence()
            .Append(Fade(publisherLogo, 1, Ease.OutCubic))
            .AppendInterval(HoldTime)
            .AppendCall(() => PlayCall("system_title_{0:D3}_002", MakerVoiceDelay))
            .Append(Fade(publisherLogo, 0, Ease.InCubic))
            .Append(Fade(makerLogo, 1, Ease.OutCubic))
            .AppendInterval(HoldTime)
            .Append(Fade(makerLogo, 0, Ease.InCubic))
            .On(this).OnFinish(WarningAnimation);
    }

    /// <summary>Any of the singers says the game's name; one who has no such call lets another one try.</summary>
    private void PlayCall(string cueFormat, float delay)
    {
        // Each attempt draws anew and may draw the same singer again, so after 15 misses the logo
        // simply stays silent. Singer 7 with the first format gives the cue system_title_007_001.
        const int attempts = 15;
        int[] singers = [.. ColorUtility.CHARACTER_COLORS.Keys];
        SystemUtility.DelayCall(this, Play, delay);

        void Play()
        {
            // Checked when the delay is over; if the calls are not made by then, the logo goes
            // without one rather than waiting.
            if (!ContentMaking.Has("TitleCall")) return;
            SoundManager.Instance.Load("TitleCall", "TitleCall.acb");
            for (int i = 0; i < attempts; i++)
            {
                string cue = string.Format(CultureInfo.InvariantCulture, cueFormat, singers[RandomNumbers.General.Range(0, singers.Length)]);
                if (!SoundManager.Instance.ExistsCueName(cue)) continue;
                SoundManager.Instance.PlayVoice(cue);
                return;
            }
        }
    }

    private void WarningAnimation()
    {
        state = State.WarningFadeIn;
        // Runs beside the fade, so the button may appear before the notice is fully visible; that
        // is when a tap cuts the fade short.
        StartRoutine(OfferTitle());
        showWarningSeq = Fade(warning, 1, Ease.OutCubic).OnFinish(() => state = State.WarningDisplaing);
    }

    /// <summary>At the first start the title may still be in the making.</summary>
    private IEnumerator OfferTitle()
    {
        while (!ContentMaking.Has(TitleController.Files)) yield return null;
        button.SceneObject.SetActive(true);
        call.SetActive(true);
        circle.SetActive(false);
    }

    private static Motion Fade(CanvasGroup group, float alpha, Ease ease) => group.FadeTo(alpha, ANIMATION_TIME).With(ease);
}
