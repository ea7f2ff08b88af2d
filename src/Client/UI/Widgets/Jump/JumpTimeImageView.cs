/*
 * Moves and fades a picture over a darkening layer. OnFirstFrame builds the opening sequence once
 * and hides both images, so it must have run before Open or Close. Open puts the picture back at
 * its start and replays that sequence, while Close halts it and makes a new fade each time. Both
 * sequences change the same alphas, so each call first stops the other's motion.
 */
namespace Velmo.UI;

/// <summary>Leaps into the middle to tell that one can jump now, and settles at the side.</summary>
public sealed class JumpTimeImageView : Component
{
    private const float LeapTime = 0.7f, RestingScale = 0.4f;

    [Part] private readonly Graphic image = null!;
    [Part] private readonly Graphic fadeImage = null!;
    [Part] private readonly RectTransform closeRect = null!;
    [Part] private readonly RectTransform openRect = null!;
    private Vector3 baseScale;
    private MotionSequence openSeq = null!;
    private MotionSequence? closeSeq;

    public void Open()
    {
        image.RectTransform.AnchoredPosition = closeRect.AnchoredPosition;
        // Needed on each replay, since an opening that was cut short leaves the picture at any
        // place and size.
        image.Transform.LocalScale = baseScale * RestingScale;
        closeSeq?.Kill();
        openSeq.Restart();
    }

    /// <summary>Whatever is seen by now fades out.</summary>
    public void Close()
    {
        openSeq.Pause();
        closeSeq = new MotionSequence().Append(image.FadeTo(0, 0.4f)).Join(fadeImage.FadeTo(0, 0.4f));
    }

    protected override void OnFirstFrame()
    {
        baseScale = image.Transform.LocalScale;
        RectTransform place = image.RectTransform;
        // The positions are worked out once here, so a later move of closeRect or openRect does
        // not reach these targets. The picture grows to full size in 0.7 seconds, shrinks to 0.4
        // of it on the way to openRect, then bumps to 0.44 and back while the dark layer clears.
        openSeq = new MotionSequence()
            .Append(place.LeapAnchoredTo(closeRect.AnchoredPosition + new Vector2(0, 130), 135, LeapTime).With(Ease.OutExpo))
            .Join(place.ScaleTo(baseScale, LeapTime).With(Ease.OutExpo))
            .Join(image.FadeTo(1, LeapTime).With(Ease.OutExpo))
            .Join(fadeImage.FadeTo(0.4f, LeapTime).With(Ease.OutExpo))
            .Append(place.MoveAnchoredTo(openRect.AnchoredPosition, 0.2f).With(Ease.InQuad))
            .Join(place.ScaleTo(baseScale * RestingScale, 0.2f).With(Ease.InQuad))
            .Append(place.ScaleTo(baseScale * RestingScale * 1.1f, 0.1f))
            .Append(place.ScaleTo(baseScale * RestingScale, 0.1f))
            .Join(fadeImage.FadeTo(0, 0.2f));
        openSeq.Pause();

        place.AnchoredPosition = closeRect.AnchoredPosition;
        image.Color = image.Color.WithAlpha(0);
        fadeImage.Color = Color.Black.WithAlpha(0);
    }

    protected override void OnDestroyed()
    {
        // Still null when the object goes before its first frame; closeSeq is null until the first
        // Close.
        openSeq?.Kill();
        closeSeq?.Kill();
    }
}
