namespace Velmo;

/// <summary>White light that hides a change of scene. It outlives the scene and goes by itself if nobody ends it.</summary>
public sealed class LiveTransitioner : Component
{
    private const float FadeDelay = 1, FadeDuration = 1, LongestLife = 15, LifeAfterwards = 5;

    [Part] private readonly ColorFader coverFader = null!;

    public static LiveTransitioner? Instance { get; private set; }

    public static bool Exists => Instance.IsAlive();

    public static new void Destroy()
    {
        Instance.OrNone()?.SceneObject.DestroyImmediate();
        Instance = null;
    }

    /// <summary>Calls back when the picture is covered.</summary>
    public void Play(TransitionType type, Action? onFinisehd, string seName = "SE_AREA_TRANSITION_VELMO")
    {
        if (type is not (TransitionType.Live or TransitionType.VirtualArea)) return;
        SoundManager.Instance.PlaySEOneShot(seName);
        coverFader.Set(ColorUtility.WHITE_ALPHA_0);
        coverFader.Play(ColorUtility.WHITE_ALPHA_1, FadeDelay, FadeDuration, onFinisehd);
        SystemUtility.DelayCall(this, Destroy, LongestLife);
    }

    /// <summary>Lifts the cover. Calls back when the picture is free.</summary>
    public void Finish(Action? onFinish)
    {
        coverFader.Play(ColorUtility.WHITE_ALPHA_0, FadeDelay, FadeDuration, onFinish);
        SystemUtility.DelayCall(this, Destroy, LifeAfterwards);
    }

    protected override void OnCreated()
    {
        Instance = this;
        SceneObject.OutliveScenes();
    }
}
