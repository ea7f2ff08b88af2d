using Kt;
using Kt.Easing;
using Velmo.Engine;

namespace Velmo;

/// <summary>A card that looks in from the side of the field, and leaves again.</summary>
public sealed class CutinEffect : Component
{
    /// <summary>How much wider than the panel a whole person is shown, and where the eyes lie on all such pictures, from the top.</summary>
    private const float Closeness = 1.75f, EyeLevel = 0.24f;

    private const float SlideSeconds = 0.2f, StaySeconds = 1.2f;

    [Part] private readonly RectTransform panel = null!;
    [Part] private readonly Image chara_01 = null!;

    private Tween[] tweens = [];

    /// <summary>How far aside it waits, in units of the panel.</summary>
    public float Away { get; set; }

    public void Execute(Sprite picture)
    {
        chara_01.Sprite = picture;
        float width = panel.Size.X * Closeness, height = width * picture.Size.Y / picture.Size.X;
        chara_01.RectTransform.Size = new Vector2(width, height);
        // The eyes come to the middle of the panel.
        chara_01.RectTransform.AnchoredPosition = new Vector2(0, height * EyeLevel - panel.Size.Y * 0.5f);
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
