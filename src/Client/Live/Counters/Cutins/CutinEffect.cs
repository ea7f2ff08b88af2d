using Kt.Easing;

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

    /// <summary>The inner end of the panel leans like the border of the field beside it, in degrees, so far from the middle.</summary>
    private const float Lean = 40.3f, End = 518;

    [Part] private readonly RectTransform panel = null!, cut = null!, band = null!, heads = null!, end = null!;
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
        LeanToField(-MathF.Sign(Away));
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

    /// <summary>Lays an edge of the mask along the field; what it cuts stays upright.</summary>
    /// <param name="side">1 with the field on the right, -1 with the field on the left.</param>
    private void LeanToField(int side)
    {
        var lean = new Vector3(0, 0, -Lean * side);
        Matrix3x2 turn = Matrix3x2.CreateRotation(float.DegreesToRadians(lean.Z));
        Matrix3x2.Invert(turn, out Matrix3x2 back);
        var place = new Vector2(End * side, 0);
        Vector2 middle = place - Vector2.Transform(new Vector2(cut.Size.X / 2 * side, 0), turn);
        cut.LocalEulerAngles = end.LocalEulerAngles = lean;
        band.LocalEulerAngles = -lean;
        (cut.AnchoredPosition, band.AnchoredPosition, end.AnchoredPosition) = (middle, Vector2.Transform(-middle, back), place);
    }

    private void Slide(float x)
    {
        panel.AnchoredPosition = new Vector2(x, 0);
        // The eyes keep to the middle of the panel's height.
        chara_01.RectTransform.AnchoredPosition = new Vector2(Face + x * Ahead, panel.Size.Y * (Closeness * EyeLevel - 0.5f));
    }
}
