using Kt;
using Kt.Easing;
using Velmo.Engine;

namespace Velmo;

/// <summary>A card that rushes in from the side of the field, drifts on towards it, and leaves again.</summary>
public sealed class CutinEffect : Component
{
    private const float SlideSeconds = 0.2f, StaySeconds = 1.2f;

    /// <summary>The height of a whole person beside that of the panel, and where the eyes lie on all such pictures, from the top.</summary>
    private const float Closeness = 3.1f, EyeLevel = 0.24f;

    /// <summary>The person comes from a little further away than the panel.</summary>
    private const float Ahead = 0.25f;

    /// <summary>The parts of its way that the panel drifts while it stays, and that note heads run along its strings.</summary>
    private const float Drift = 0.03f, Run = 0.6f;

    [Part] private readonly RectTransform panel = null!, heads = null!;
    [Part] private readonly Image chara_01 = null!;

    private Tween[] tweens = [];

    /// <summary>How far aside it waits, in units of the panel.</summary>
    public float Away { get; set; }

    /// <summary>Where the person stands, from the middle of the band.</summary>
    public float Face { get; set; }

    public void Execute(Sprite picture)
    {
        chara_01.Sprite = picture;
        chara_01.RectTransform.Size = picture.Size * (Closeness * panel.Size.Y / picture.Size.Y);
        Transform.SetShown(true);
        foreach (Tween tween in tweens) tween.Start();
        Slide(Away);
    }

    public void Clear()
    {
        foreach (Tween tween in tweens) tween.Kill();
        Transform.SetShown(false);
    }

    protected override void OnCreated()
    {
        tweens =
        [
            new TweenFloat(Away, Away * Drift, SlideSeconds, Slide).SetEasing(EasingFunction.Cubic, EasingMode.EaseOut),
            new TweenFloat(Away * Drift, 0, StaySeconds, Slide, SlideSeconds),
            new TweenFloat(Away * Run, 0, 2 * SlideSeconds + StaySeconds, x => heads.AnchoredPosition = new Vector2(x, 0)),
            new TweenFloat(0, Away, SlideSeconds, Slide, SlideSeconds + StaySeconds).SetEasing(EasingFunction.Cubic, EasingMode.EaseIn),
            new DelayCall(2 * SlideSeconds + StaySeconds, Clear),
        ];
        Clear();
    }

    private void Slide(float x)
    {
        panel.AnchoredPosition = new Vector2(x, 0);
        // The eyes keep to the middle of the panel's height.
        chara_01.RectTransform.AnchoredPosition = new Vector2(Face + x * Ahead, panel.Size.Y * (Closeness * EyeLevel - 0.5f));
    }
}
