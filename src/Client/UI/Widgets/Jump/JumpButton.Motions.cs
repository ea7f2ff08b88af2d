/*
 * Builds the button's motions once and ends them when the button is destroyed. BuildMotions stores
 * an opening, a closing and a tap sequence, which OpenButton, CloseButton and Release restart, and
 * a pulse of the tap text that nobody restarts. The end of the opening sets isJumpMode, and so
 * decides when presses begin to count.
 */
namespace Velmo.UI;

public sealed partial class JumpButton
{
    private const float BUTTON_OPEN_TIME = 0.4f;
    private const float BUTTON_OPEN_SCALE_RATIO = 1.2f;
    private const float BUTTON_CLOSE_TIME = 0.4f;
    private const float BUTTON_SCALE_RATIO = 0.9f;
    private const float BUTTON_SCALE_TIME = 0.3f;
    private const float TAP_TEXT_PUNCH_RATIO = 0.2f;
    private const float TAP_TEXT_PUNCH_TIME = 1;

    private Vector3 baseScale;
    private MotionSequence openButtonSeq = null!;
    private MotionSequence closeButtonSeq = null!;
    private MotionSequence tapButtonSeq = null!;
    private Motion[] linkedTweens = [];

    protected override void OnDestroyed()
    {
        foreach (Motion motion in linkedTweens) motion.Kill();
    }

    /// <summary>Made once and played again and again.</summary>
    private void BuildMotions()
    {
        // The scales are read while they are still those of the template. OnFirstFrame shrinks the
        // face to zero only afterwards; the other way round, the face's targets below would be
        // zero.
        baseScale = Transform.LocalScale;
        Transform face = buttonImage.Transform, frame = frameImage.Transform;
        Vector3 faceScale = face.LocalScale, frameScale = frame.LocalScale;

        openButtonSeq = new MotionSequence()
            .Append(RectTransform.LeapAnchoredTo(openRect.AnchoredPosition, 100, BUTTON_OPEN_TIME))
            .Join(frameImage.FadeTo(1, 0.1f))
            .Join(buttonImage.FadeTo(1, 0.1f))
            .Join(Transform.ScaleTo(1.1f, BUTTON_OPEN_TIME))
            .Append(face.ScaleTo(faceScale * BUTTON_OPEN_SCALE_RATIO, 0.2f))
            .Join(frame.ScaleTo(frameScale * BUTTON_OPEN_SCALE_RATIO, 0.2f))
            .AppendCall(() => circleParticle?.Play())
            .Append(face.ScaleTo(faceScale, 0.2f))
            .Join(frame.ScaleTo(frameScale, 0.2f))
            .Join(tapTextImage.FadeTo(1, 0.2f));
        // Presses count only from here, about 0.8 seconds in: 0.4 for the leap, 0.2 to swell and
        // 0.2 to settle.
        openButtonSeq.OnFinish(() => isJumpMode = tapTargetImage.IsHitTarget = true);

        closeButtonSeq = new MotionSequence()
            .Append(buttonImage.FadeTo(0, BUTTON_CLOSE_TIME))
            .Join(frameImage.FadeTo(0, BUTTON_CLOSE_TIME))
            .Join(tapTextImage.FadeTo(0, BUTTON_CLOSE_TIME));

        // BUTTON_SCALE_TIME covers both ways: 0.15 seconds down to 0.9 of the scale and 0.15 back.
        tapButtonSeq = new MotionSequence()
            .Append(face.ScaleTo(faceScale * BUTTON_SCALE_RATIO, BUTTON_SCALE_TIME / 2))
            .Append(face.ScaleTo(faceScale, BUTTON_SCALE_TIME / 2));

        Motion pulse = tapTextImage.Transform.PunchScale(new Vector3(TAP_TEXT_PUNCH_RATIO), TAP_TEXT_PUNCH_TIME, 5, 0).Loop(-1);
        // The pulse has no field of its own, so this list is what lets OnDestroyed end it.
        linkedTweens = [openButtonSeq, closeButtonSeq, tapButtonSeq, pulse];
        // The three sequences wait for their Restart, while the pulse is left running.
        openButtonSeq.Pause();
        closeButtonSeq.Pause();
        tapButtonSeq.Pause();
    }

    private void Fade(float alpha)
    {
        foreach (Graphic part in (ReadOnlySpan<Graphic>)[buttonImage, frameImage, tapTextImage]) part.Color = part.Color.WithAlpha(alpha);
    }
}
