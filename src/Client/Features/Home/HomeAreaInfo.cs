namespace Velmo;

/// <summary>Tells where in town the player is. A name that is too long for its place runs through it, followed by a copy.</summary>
public sealed class HomeAreaInfo : Component
{
    /// <summary>Names that fit into this are shown whole.</summary>
    private const float LongestName = 520;

    [Part] private readonly CustomText areaNameText = null!;
    [Part] private readonly CustomText areaNameTextDummy = null!;
    [Part] private readonly RectTransform titleMask = null!;
    [Part] private readonly TweenPosition tweenPosition = null!;
    [Part] private readonly TweenAlpha tweenAlpha = null!;
    [Part] private readonly SceneObject cover = null!;
    private MotionSequence? sequence1, sequence2;

    public void SetAreaName(string name)
    {
        areaNameText.Content = name;
        titleMask.Size = titleMask.Size with { X = MathF.Min(areaNameText.PreferredWidth + 1, LongestName) };
    }

    public void FadeIn()
    {
        tweenPosition.SetCallback(_ => SetMarquee());
        tweenAlpha.Play(TweenBase.PlayDirection.Back);
        tweenPosition.Play(TweenBase.PlayDirection.Back);
    }

    public void FadeOut()
    {
        tweenPosition.ClearCallback();
        tweenAlpha.Play(TweenBase.PlayDirection.Forward);
        tweenPosition.Play(TweenBase.PlayDirection.Forward);
    }

    /// <summary>Hidden at once.</summary>
    public void SetDefaultPosition()
    {
        tweenAlpha.ToTween(1);
        tweenPosition.ToTween(1);
    }

    public void VisibleCover(bool isVisible) => cover.SetActive(isVisible);

    public void SetMarquee()
    {
        sequence1?.Kill();
        sequence2?.Kill();
        float textWidth = areaNameText.RectTransform.Size.X, maskWidth = titleMask.Size.X;
        Place(areaNameText, 0);
        Place(areaNameTextDummy, 0);
        areaNameTextDummy.SceneObject.SetActive(maskWidth <= textWidth);
        if (maskWidth > textWidth) return;

        areaNameTextDummy.Content = areaNameText.Content;
        Place(areaNameTextDummy, maskWidth);
        float duration = (textWidth - maskWidth) / 100 + 5;
        PlayLoopAnimation1(new Run(textWidth, maskWidth, duration, duration * (textWidth + maskWidth * 0.5f) / (textWidth + maskWidth)));
    }

    private static void Place(CustomText text, float x) => text.RectTransform.AnchoredPosition = text.RectTransform.AnchoredPosition with { X = x };

    private void PlayLoopAnimation1(Run run) => sequence1 = Play(areaNameText, run, PlayLoopAnimation2);

    private void PlayLoopAnimation2(Run run) => sequence2 = Play(areaNameTextDummy, run, PlayLoopAnimation1);

    private static MotionSequence Play(CustomText text, Run run, Action<Run> next)
    {
        var sequence = new MotionSequence();
        sequence.Append(Motion.To(() => run.MaskWidth, x => Place(text, x), -run.TextWidth, run.Duration).With(Ease.Linear).On(text));
        sequence.Insert(run.DurationDiff, new MotionSequence().AppendCall(() => next(run)));
        return sequence;
    }

    /// <param name="Duration">Seconds of one way through the place.</param>
    /// <param name="DurationDiff">After which the other text sets out.</param>
    private readonly record struct Run(float TextWidth, float MaskWidth, float Duration, float DurationDiff);
}
