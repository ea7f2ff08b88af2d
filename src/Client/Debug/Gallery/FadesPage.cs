/*
 * Runs samples of the interface's animations side by side. OnFirstFrame starts three colour
 * faders, builds an animated object in AddCommands, and starts endless routines for the blinking,
 * the blending, the transition and the pooled sparks. Each routine yields a wait between its
 * steps, which lets the others and the rest of the frame go on.
 */
using System.Collections;

namespace Velmo;

/// <summary>What fades, blends, blinks and flares up.</summary>
public sealed class FadesPage : GalleryPage
{
    /// <summary>
    /// From easy to master. All three faders get this table and the same timing, so that they
    /// differ in style alone.
    /// </summary>
    private static readonly Color[] Difficulties =
        [ColorUtility.DIFFICULTY_COLOR_EASY, ColorUtility.DIFFICULTY_COLOR_NORMAL, ColorUtility.DIFFICULTY_COLOR_HARD, ColorUtility.DIFFICULTY_COLOR_EXPERT, ColorUtility.DIFFICULTY_COLOR_MASTER];

    [Part] private readonly ColorFader once = null!;
    [Part] private readonly ColorFader loop = null!;
    [Part] private readonly ColorFader pingPong = null!;
    [Part] private readonly Box blink = null!;
    [Part] private readonly CrossFader crossFader = null!;
    [Part] private readonly SceneObject velmo = null!;
    [Part] private readonly SceneObject pool = null!;
    [Part] private readonly SceneObject commands = null!;

    protected override void OnFirstFrame()
    {
        once.PlayColorTable(Difficulties, 0, 0.5f, ColorFader.Style.Once, null);
        loop.PlayColorTable(Difficulties, 0, 0.5f, ColorFader.Style.Loop, null);
        pingPong.PlayColorTable(Difficulties, 0, 0.5f, ColorFader.Style.PingPong, null);
        AddCommands();
        StartRoutine(Repeat(0.8f, Blink));
        StartRoutine(Blend());
        StartRoutine(Travel());
        EffectPool sparks = pool.AddComponent<EffectPool>();
        sparks.Setup(Templates.Library.Get("SparksExample"), 3);
        StartRoutine(Repeat(0.35f, () => sparks.Spawn().Play()));
    }

    /// <summary>
    /// Acts before the first wait, then once after each. It has no end of its own, so nothing may
    /// wait for it to finish.
    /// </summary>
    private static IEnumerator Repeat(float seconds, Action action)
    {
        while (true)
        {
            action();
            yield return SystemUtility.WaitForSeconds(seconds);
        }
    }

    private void Blink() => UIUtility.BlinkImage(blink, 0.1f, 2, 0);

    private IEnumerator Blend()
    {
        Texture[] pictures = [NoteMask.Head, NoteMask.Rings];
        // Without a condition the loop never ends. The remainder picks the picture: 0 gives Head,
        // 1 gives Rings, 2 gives Head again.
        for (int i = 0; ; i++)
        {
            crossFader.Show(pictures[i % 2]);
            yield return SystemUtility.WaitForSeconds(1.2f);
        }
    }

    private IEnumerator Travel()
    {
        // Takes the controller that the object already has, and adds one only if there is none.
        VelmoTransitionController controller = velmo.GetComponent<VelmoTransitionController>() ?? velmo.AddComponent<VelmoTransitionController>();
        while (true)
        {
            controller.FadeOut(0.3f, null);
            yield return SystemUtility.WaitForSeconds(1.5f);
            controller.FadeIn(1, null);
            yield return SystemUtility.WaitForSeconds(1.5f);
        }
    }

    private void AddCommands()
    {
        // Pairs of time and scale: from 1.6 the word shrinks to 0.95 at 0.2, is back at 1 by 0.3,
        // and rests until the clip's end at 1.
        Curve stamp = Curve.Parse("0:1.6 0.2:0.95 0.3:1 1:1");
        var clip = new Clip("Stamp", 1, loops: true);
        // One curve for all three axes keeps the word's proportions.
        clip.Tracks.Add(new ClipTrack("word", "Transform", "LocalScale", [stamp, stamp, stamp]));
        // Fires at 0.2, the moment at which the word is smallest.
        clip.Events.Add(new ClipEvent(0.2f, "OnPlayParticle", "sparks"));
        SceneObject sparks = Templates.Create("SparksExample", commands);
        // The clip's event looks for "sparks", so the object must have this name and not its
        // template's.
        sparks.Name = "sparks";
        commands.AddComponent<Animator>().Controller = new StateMachine("Stamp", new AnimationState("Stamp", clip));
        commands.AddComponent<CommandAnimator>();
    }
}
