/*
 * Runs a notice through timed tweens that all start together in Show: two bring it in, two delayed
 * ones take it away, and a last call hides it. Setup must run first, since it collects the sprites
 * and builds the tweens. Clear stops them and leaves the notice hidden, ready for the next Show.
 */
namespace Velmo;

/// <summary>A notice that slides in, stays for 1.7 seconds and slides out again. A new one takes its place.</summary>
public abstract class SlidingNotice : Component
{
    private const float Duration = 0.2f, StaySeconds = 1.5f, SlideWay = 0.2f;

    [Part] private readonly SpriteRenderer baseRenderer = null!;

    private readonly List<SpriteRenderer> spriteRenderers = [];
    private Tween[] tweens = [];

    /// <summary>Carries all of it.</summary>
    protected SpriteRenderer Plate => baseRenderer;

    public void Clear()
    {
        // Killed first, so that no running tween overwrites the values set below.
        foreach (Tween tween in tweens) tween.Kill();
        Fade(0);
        Slide(SlideWay);
        Hide();
    }

    /// <summary>
    /// An index outside the array takes the nearest end, so -1 gives the first sprite. An empty
    /// array makes Clamp throw.
    /// </summary>
    protected static Sprite Pick(Sprite[] sprites, int index) => sprites[Math.Clamp(index, 0, sprites.Length - 1)];

    protected void Setup()
    {
        spriteRenderers.Clear();
        SceneObject.GetComponentsInChildren(spriteRenderers, includeInactive: true);
        tweens =
        [
            new TweenFloat(0, 1, Duration, Fade),
            new TweenFloat(SlideWay, 0, Duration, Slide),
            new TweenFloat(1, 0, Duration, Fade, StaySeconds),
            new TweenFloat(0, -SlideWay, Duration, Slide, StaySeconds),
            new DelayCall(Duration + StaySeconds, Hide),
        ];
        Clear();
    }

    protected void Show()
    {
        Transform.SetShown(true);
        foreach (Tween tween in tweens) tween.Start();
        // Those that take it away have shown their start values as well.
        Fade(0);
        Slide(SlideWay);
    }

    protected virtual void Fade(float alpha)
    {
        foreach (SpriteRenderer sprite in spriteRenderers) sprite.Color = sprite.Color.WithAlpha(alpha);
    }

    private void Slide(float x) => baseRenderer.Transform.LocalPosition = baseRenderer.Transform.LocalPosition with { X = x };

    private void Hide() => Transform.SetShown(false);
}
