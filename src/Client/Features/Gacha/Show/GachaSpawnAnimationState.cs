namespace Velmo;

/// <summary>The notes land, and the water tells what it knows.</summary>
public sealed class GachaSpawnAnimationState : IGachaState
{
    /// <summary>The second at which the strings leap up.</summary>
    private const double SE_TIME = 6.2f;

    private SceneObject rootObj = null!;
    private TimelineDirector director = null!;
    private LoopWaitTimeline waitTimeline = null!;
    private double beforeTime;

    public bool IsEnableSkip => true;

    public void Init(ScreenLayerGachaAnimation controller)
    {
        rootObj = controller.Effects[ScreenLayerGachaAnimation.EffectType.Main];
        director = rootObj.FindByPath("Timeline")!.GetComponent<TimelineDirector>()!;
        waitTimeline = director.SceneObject.GetComponent<LoopWaitTimeline>()!;
    }

    public void Execute(ScreenLayerGachaAnimation controller)
    {
        double time = director.Time;
        if (time >= SE_TIME && beforeTime < SE_TIME) SoundManager.Instance.PlaySEOneShot("SE_GACHA_STAFF");
        beforeTime = time;
        if (time >= director.Duration - waitTimeline.TriggerInvokedOffesetTime) controller.NextState();
    }

    public void Click(ScreenLayerGachaAnimation controller) => controller.NextState();

    public void Exit(ScreenLayerGachaAnimation controller) => controller.Effects[ScreenLayerGachaAnimation.EffectType.Main].SetActive(false);
}
