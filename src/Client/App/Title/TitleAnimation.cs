/*
 * Builds two clips in code and hands them to the object's Animator as a state machine when the
 * component is created. Intro comes first and ends with the event "Ready", by which
 * TitleController learns that the picture is complete. Farewell follows when TitleController sets
 * the trigger "start". The tracks name their targets by path, component and property, so renaming
 * a scene object or property has to be matched here.
 */
namespace Velmo;

/// <summary>
/// How the title moves: strings grow out of the radio, the name hops onto them, the player is called. "start" plays the farewell.
/// </summary>
public sealed class TitleAnimation : Component
{
    /// <summary>
    /// Length of the intro in seconds, and the time of its "Ready" event; the last fade ends at
    /// 2.3, just before.
    /// </summary>
    private const float Ready = 2.4f;

    /// <summary>
    /// Listed from the last letter of the name to the first, which is the order in which they hop.
    /// </summary>
    private static readonly string[] Letters = ["logo/letters/o", "logo/letters/m", "logo/letters/l", "logo/letters/e", "logo/letters/v"];

    protected override void OnCreated()
    {
        var machine = new StateMachine("title", new AnimationState("intro", Intro()), new AnimationState("start", Farewell()));
        machine.Transitions.Add(new AnimationTransition("", "start", Trigger: "start"));
        this.GetComponent<Animator>()!.Controller = machine;
    }

    private static Clip Intro()
    {
        var clip = new Clip("intro", Ready);
        clip.Tracks.Add(new ClipTrack("", nameof(TitleStrings), nameof(TitleStrings.Reach), [Curve.Parse("0.1:0 1.6:1")]));
        for (int i = 0; i < Letters.Length; i++)
        {
            // Each letter starts 0.14 s after the one before: the first at 0.7 s, the fifth at
            // 1.26 s, settling at 1.56 s.
            float at = 0.7f + i * 0.14f;
            // Invariant formatting keeps the decimal point that the curve text is written with,
            // whatever the machine's culture.
            Curve size = Curve.Parse(FormattableString.Invariant($"{at}:0 {at + 0.16f}:1.18 {at + 0.3f}:1"));
            clip.Tracks.Add(new ClipTrack(Letters[i], "Transform", "LocalScale", [size, size]));
        }

        clip.Tracks.Add(new ClipTrack("logo/shade", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), [Curve.Parse("1.1:0 1.7:1")]));
        clip.Tracks.Add(new ClipTrack("call", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), [Curve.Parse("1.9:0 2.3:1")]));
        clip.Events.Add(new ClipEvent(Ready, nameof(UI.AnimationClipEvent.OnAction), "Ready"));
        return clip;
    }

    private static Clip Farewell()
    {
        var clip = new Clip("start", 1);
        clip.Tracks.Add(new ClipTrack("", nameof(TitleStrings), nameof(TitleStrings.Speed), [Curve.Parse("0:1 0.2:9 1:2.5")]));
        for (int i = 0; i < Letters.Length; i++)
        {
            // The last letter starts at 0.2 s and is at rest by 0.52 s, well inside the clip's one
            // second.
            float at = i * 0.05f;
            Curve size = Curve.Parse(FormattableString.Invariant($"{at}:1 {at + 0.12f}:1.14 {at + 0.32f}:1"));
            clip.Tracks.Add(new ClipTrack(Letters[i], "Transform", "LocalScale", [size, size]));
        }

        clip.Tracks.Add(new ClipTrack("call", nameof(CanvasGroup), nameof(CanvasGroup.Alpha), [Curve.Parse("0:1 0.3:0")]));
        return clip;
    }
}
