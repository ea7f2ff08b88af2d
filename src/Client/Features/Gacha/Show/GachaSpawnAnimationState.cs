/*
 * Follows the timeline that the tap state has left running, plays one sound on the way and asks
 * for the next step shortly before the end. Init only looks up the objects; it neither starts nor
 * rewinds the director.
 */
namespace Velmo;

/// <summary>The notes land, and the water tells what it knows.</summary>
public sealed class GachaSpawnAnimationState : IGachaState
{
    /// <summary>The second at which the strings leap up.</summary>
    private const double SE_TIME = 6.2f;

    private const double StaffLasts = 3;

    private SceneObject rootObj = null!;
    private TimelineDirector director = null!;
    private LoopWaitTimeline waitTimeline = null!;
    private double beforeTime;
    private uint staffSound;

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
        // Compares with the frame before, so the sound starts once even if no frame hits the
        // moment exactly: 6.19 and then 6.21 triggers it.
        if (time >= SE_TIME && beforeTime < SE_TIME) staffSound = SoundManager.Instance.PlaySE("SE_GACHA_STAFF");
        beforeTime = time;
        if (time >= director.Duration - waitTimeline.TriggerInvokedOffesetTime) controller.NextState();
    }

    public void Click(ScreenLayerGachaAnimation controller) => controller.NextState();

    /// <summary>Also called when all of this was skipped: then its sounds end with it.</summary>
    public void Exit(ScreenLayerGachaAnimation controller)
    {
        // Looked up afresh, because rootObj and director are still null if Init never ran.
        SceneObject main = controller.Effects[ScreenLayerGachaAnimation.EffectType.Main];
        main.FindByPath("Timeline")!.GetComponent<TimelineDirector>()!.Stop();
        main.SetActive(false);
        // Left before second 9.2 (6.2 + 3), the sound is cut off; later it may fade by itself.
        // Zero means none was started.
        if (staffSound != 0 && beforeTime < SE_TIME + StaffLasts) SoundManager.Instance.StopSE(staffSound);
    }
}
