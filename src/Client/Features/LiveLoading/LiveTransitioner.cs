namespace Velmo;

/// <summary>A burst and white light that hide a change of scene. It outlives the scene and goes by itself if nobody ends it.</summary>
public sealed class LiveTransitioner : SubScreenStudio
{
    private const string DefaultSound = "SE_AREA_TRANSITION_VELMO";
    private const float FadeDelay = 1, FadeDuration = 1, LongestLife = 15, LifeAfterwards = 5, Patience = 1, WordsFadeTime = 0.8f;

    [Part] private readonly ScenarioStudioCamera studioCamera = null!;
    [Part] private readonly ColorFader coverFader = null!;
    [Part] private readonly SceneObject effectEmitRoot = null!;
    [Part] private readonly CanvasGroup waitingGroup = null!;
    private ParticleSystem? startParticle;

    public static LiveTransitioner? Instance { get; private set; }

    /// <summary>Lets all of it look otherwise at once.</summary>
    public ScenarioStudioCamera StudioCamera => studioCamera;

    public SceneObject? ContentObject => attachObject;

    public static bool Exists => Instance.IsAlive();

    public static new void Destroy()
    {
        Instance.OrNone()?.SceneObject.DestroyImmediate();
        Instance = null;
    }

    /// <summary>Calls back when the picture is covered.</summary>
    public void Play(TransitionType type, Action? onFinisehd, string seName = DefaultSound)
    {
        if (type is not (TransitionType.Live or TransitionType.VirtualArea)) return;
        coverFader.Set(ColorUtility.WHITE_ALPHA_0);
        startParticle = Templates.Create("LiveTransitionBurst", effectEmitRoot).GetComponent<ParticleSystem>()!;
        startParticle.Play();
        SoundManager.Instance.PlaySEOneShot(seName);
        coverFader.Play(ColorUtility.WHITE_ALPHA_1, FadeDelay, FadeDuration, () =>
        {
            startParticle.Pause();
            if (type == TransitionType.Live) waitingGroup.FadeTo(1, WordsFadeTime).After(Patience).Loop(-1, LoopKind.ToAndFro).Unscaled();
            onFinisehd?.Invoke();
        });
        Motion.Call(LongestLife, Destroy, unscaled: true).On(this); // The rehearsal before a live runs in haste.
    }

    /// <summary>Lifts the cover. Calls back when the picture is free.</summary>
    public void Finish(Action? onFinish)
    {
        Motion.KillAll(waitingGroup);
        waitingGroup.FadeTo(0, FadeDelay / 2);
        coverFader.Play(ColorUtility.WHITE_ALPHA_0, FadeDelay, FadeDuration, onFinish);
        if (startParticle is { IsPaused: true }) startParticle.Pause(false);
        SystemUtility.DelayCall(this, Destroy, LifeAfterwards);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Instance = this;
        SceneObject.OutliveScenes();
    }
}
