/*
 * Places a pointer at an offset and sets it moving, in one of two forms: an arrow, or a balloon
 * that holds either words or a picture. Each public setup method goes through ShowAt, which turns
 * one form on and the other off, so a later call replaces what an earlier one showed. Bounce then
 * moves the form and Pulse restarts the shared ring with a cycle twice as long as the bounce. The
 * particle is switched separately through EnableParticle.
 */
namespace Velmo;

/// <summary>Points at something: an arrow, a few words, or a balloon with a picture. A ring pulses at the very point.</summary>
public sealed class UIPartsTutorialCursor : Component
{
    private const float TextMargin = 80, TipFromEdge = 96, BodyAbove = 83, BodyBelow = -82;

    private static readonly Vector3 Upwards = new(0, 24, 0), Sidewards = new(24, 0, 0);

    [Part] private readonly RectTransform arrowOffset = null!;
    [Part] private readonly RectTransform arrowBody = null!;
    [Part] private readonly TweenPosition arrowTween = null!;
    [Part] private readonly RectTransform balloonOffset = null!;
    [Part] private readonly TweenPosition balloonTween = null!;
    [Part] private readonly RectTransform balloonTri = null!;
    [Part] private readonly RectTransform balloonBody = null!;
    [Part] private readonly CustomText balloonText = null!;
    [Part] private readonly UITextureLoader balloonLoader = null!;
    [Part] private readonly SceneObject circleParticle = null!;
    [Part] private readonly TweenBase[] ring = null!;

    public enum ArrowDirection
    {
        Top = 0,
        Bottom = 1,
    }

    /// <summary>Where the balloon floats, and where it has its tip: at the left edge, in the middle, at the right edge.</summary>
    public enum BalloonDirection
    {
        TopLeft = 0,
        TopCenter = 1,
        TopRight = 2,
        BottomLeft = 3,
        BottomCenter = 4,
        BottomRight = 5,
    }

    public bool EnableParticle { get => circleParticle.ActiveSelf; set => circleParticle.SetActive(value); }

    public void SetupArrow(ArrowDirection direction, Vector2 offset)
    {
        bool isTop = direction == ArrowDirection.Top;
        ShowAt(arrowOffset, offset);
        // A scale of -1 turns the same arrow upside down, and the bounce below is negated to
        // match.
        arrowBody.LocalScale = new Vector3(1, isTop ? 1 : -1, 1);
        Bounce(arrowTween, isTop ? Upwards : -Upwards, 1);
        // The ring's cycle of 2 spans two bounces of 1; for Bottom it starts one bounce later.
        Pulse(2, isTop ? 0 : 1);
    }

    public void SetupBalloon(BalloonDirection direction, string balloonText, Vector2 offset)
    {
        // Relies on the order of the enum: the three Top values come before the Bottom ones.
        bool isTop = direction <= BalloonDirection.TopRight;
        ShowBalloon(isPicture: false, offset);
        this.balloonText.Content = balloonText;
        // The text must be set first, since its preferred width decides the width of the body.
        balloonBody.Size = balloonBody.Size with { X = this.balloonText.PreferredWidth + TextMargin };
        // The body shifts so that its tip stays at the offset. Text 400 wide gives a body of 480
        // and a side of 240 - 96 = 144: TopLeft moves the body 144 to the right, TopRight as far
        // to the left.
        float side = balloonBody.Size.X / 2 - TipFromEdge, x = direction switch
        {
            BalloonDirection.TopLeft or BalloonDirection.BottomLeft => side,
            BalloonDirection.TopRight or BalloonDirection.BottomRight => -side,
            _ => 0,
        };
        balloonBody.AnchoredPosition = new Vector2(x, isTop ? BodyAbove : BodyBelow);
        balloonTri.LocalScale = new Vector3(1, isTop ? 1 : -1, 1);
        Bounce(balloonTween, isTop ? Upwards : -Upwards, 1);
        Pulse(2, isTop ? 0 : 1);
    }

    public void SetupBalloon(NavigatinType navigatin, Vector2 offset)
    {
        ShowBalloon(isPicture: true, offset);
        (int Number, Vector2 Position)? picture = navigatin switch
        {
            NavigatinType.live => (1, new Vector2(-207, 165)),
            NavigatinType.mission => (2, new Vector2(529, 16)),
            NavigatinType.story => (3, new Vector2(4, 161)),
            NavigatinType.liveBonus => (4, new Vector2(-352, -118)),
            _ => null,
        };
        if (picture is not var (number, position))
        {
            // The balloon's root is already on by now, but no picture is loaded and no tween is
            // started.
            LogUtility.LogError("There is no balloon for {0}", navigatin);
            return;
        }

        // The number is padded to two digits, so liveBonus asks for balloon_tutorial_04. The size
        // is known only once the texture has come; position and tweens don't wait for it.
        balloonLoader.Load(AssetBundleNames.TUTORIAL_BALLOON_BUNDLE_NAME, $"balloon_tutorial_{number:00}", element =>
        {
            Texture texture = element.GetLoadedResource<Texture>()!;
            ((RectTransform)balloonLoader.Transform).Size = new Vector2(texture.Width, texture.Height);
        });
        ((RectTransform)balloonLoader.Transform).AnchoredPosition = position;
        Bounce(balloonTween, navigatin == NavigatinType.mission ? Sidewards : Upwards, 0.8f);
        Pulse(1.6f, 0);
    }

    private static void Bounce(TweenPosition tween, Vector3 to, float seconds)
    {
        (tween.To, tween.Duration) = (to, seconds);
        tween.Refresh();
        tween.Play(TweenBase.PlayDirection.Forward);
    }

    private void ShowBalloon(bool isPicture, Vector2 offset)
    {
        ShowAt(balloonOffset, offset);
        // Words need body and triangle, a picture only the loader, so neither kind leaves parts of
        // the other visible.
        balloonBody.SceneObject.SetActive(!isPicture);
        balloonTri.SceneObject.SetActive(!isPicture);
        balloonLoader.SceneObject.SetActive(isPicture);
    }

    private void ShowAt(RectTransform form, Vector2 offset)
    {
        // The form is compared by reference, so it has to be one of these two roots; with another,
        // both would be hidden.
        arrowOffset.SceneObject.SetActive(form == arrowOffset);
        balloonOffset.SceneObject.SetActive(form == balloonOffset);
        form.AnchoredPosition = offset;
    }

    private void Pulse(float cycle, float delay)
    {
        foreach (TweenBase tween in ring)
        {
            (tween.Duration, tween.Delay) = (cycle, delay);
            tween.Refresh();
            tween.Play(TweenBase.PlayDirection.Forward);
        }
    }
}
