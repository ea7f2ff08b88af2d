using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>White light that hides a change of scene. It outlives the scene and goes by itself if nobody ends it.</summary>
public sealed class LiveTransitioner : Component
{
    private const float FadeDelay = 1, FadeDuration = 1, LongestLife = 15;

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

    protected override void OnCreated()
    {
        Instance = this;
        SceneObject.OutliveScenes();
    }
}
