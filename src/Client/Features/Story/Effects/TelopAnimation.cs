/*
 * Builds the clips for a caption's entrance and exit in code and gives them to the Animator on the
 * same object. ScenarioTelopPlayer plays them by the names Start and End, and the event at the end
 * of each clip names the method there that lets its routine go on.
 */
namespace Velmo;

/// <summary>How a caption comes and goes: strings run across the picture, it falls onto them, they swing. Later it leaves with them.</summary>
public sealed class TelopAnimation : Component
{
    public const string Start = "TelopAnimationStart", End = "TelopAnimationEnd";

    protected override void OnCreated() =>
        this.GetComponent<Animator>()!.Controller = new StateMachine("telop", new AnimationState(Start, Come()), new AnimationState(End, Go()));

    private static Clip Come()
    {
        var clip = new Clip(Start, 0.7f);
        Move(clip, "", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), "0:1");
        Move(clip, "shade", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), "0:0 0.3:1");
        Move(clip, "strings", nameof(TelopStrings), nameof(TelopStrings.Reach), "0:0 0.35:1");
        // The swing sets in at 0.42, the moment at which the plate's fall reaches height 0.
        Move(clip, "strings", nameof(TelopStrings), nameof(TelopStrings.Swing), "0.42:0 0.46:1 0.7:0.5");
        Move(clip, "plate", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), "0.24:0 0.34:1");
        Move(clip, "plate", "Transform", "LocalPosition", "0:0", "0.24:90 0.42:0 0.5:-7 0.62:0", "0:0");
        // Stands at the clip's full length; without it the player would wait in its Start status
        // for good.
        clip.Events.Add(new ClipEvent(0.7f, nameof(ScenarioTelopPlayer.OnFinishStartAnimation)));
        return clip;
    }

    private static Clip Go()
    {
        var clip = new Clip(End, 0.35f);
        Move(clip, "", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), "0.05:1 0.35:0");
        Move(clip, "strings", nameof(TelopStrings), nameof(TelopStrings.Swing), "0:0.8 0.35:0");
        clip.Events.Add(new ClipEvent(0.35f, nameof(ScenarioTelopPlayer.OnFinishEndAnimation)));
        return clip;
    }

    /// <summary>
    /// Each curve is a row of time:value keys, parted by spaces; a position takes three curves.
    /// </summary>
    private static void Move(Clip clip, string part, string component, string value, params string[] curves) =>
        clip.Tracks.Add(new ClipTrack(part, component, value, [.. curves.Select(Curve.Parse)]));
}
