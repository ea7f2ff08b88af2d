using Kt;
using Kt.Easing;
using Velmo.Engine;

namespace Velmo;

/// <summary>A card that looks in from the side of the field, and leaves again.</summary>
public sealed class CutinEffect : Component
{
    private const float SlideSeconds = 0.2f, StaySeconds = 1.2f;

    [Part] private readonly RectTransform panel = null!;
    [Part] private readonly Image chara_01 = null!;

    private Tween[] tweens = [];

    /// <summary>How far aside it waits, in units of the panel.</summary>
    public float Away { get; set; }

    public void Execute(Sprite picture)
    {
        // As wide as the panel, with the face at its top.
        chara_01.Sprite = picture;
        chara_01.RectTransform.Size = new Vector2(panel.Size.X, panel.Size.X * picture.Size.Y / picture.Size.X);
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
            new TweenFloat(Away, 0, SlideSeconds, Slide).SetEasing(EasingFunction.Cubic, EasingMode.EaseOut),
            new TweenFloat(0, Away, SlideSeconds, Slide, SlideSeconds + StaySeconds).SetEasing(EasingFunction.Cubic, EasingMode.EaseIn),
            new DelayCall(2 * SlideSeconds + StaySeconds, Clear),
        ];
        Clear();
    }

    private void Slide(float x) => panel.AnchoredPosition = new Vector2(x, 0);
}
