namespace Velmo.UI;

/// <summary>A name that runs through its place when it is too long for it, followed by a copy. The place is as wide as the name, up to its longest.</summary>
public sealed class RunningText : Component
{
    [Part] private readonly CustomText text = null!;
    [Part] private readonly CustomText copy = null!;
    private MotionSequence? sequence1, sequence2;

    /// <summary>Names that fit into this are shown whole.</summary>
    public float Longest { get; set; } = 520;

    private RectTransform Mask => (RectTransform)Transform;

    public void Show(string name)
    {
        text.Content = name;
        Mask.Size = Mask.Size with { X = MathF.Min(text.PreferredWidth + 1, Longest) };
    }

    /// <summary>Begins anew. A name that fits stands still.</summary>
    public void Run()
    {
        sequence1?.Kill();
        sequence2?.Kill();
        float textWidth = text.RectTransform.Size.X, maskWidth = Mask.Size.X;
        Place(text, 0);
        Place(copy, 0);
        copy.SceneObject.SetActive(maskWidth <= textWidth);
        if (maskWidth > textWidth) return;

        copy.Content = text.Content;
        Place(copy, maskWidth);
        PlayFirst(Way.Of(textWidth, maskWidth));
    }

    private static void Place(CustomText text, float x) => text.RectTransform.AnchoredPosition = text.RectTransform.AnchoredPosition with { X = x };

    private void PlayFirst(Way way) => sequence1 = Play(text, way, PlaySecond);

    private void PlaySecond(Way way) => sequence2 = Play(copy, way, PlayFirst);

    private static MotionSequence Play(CustomText text, Way way, Action<Way> next)
    {
        var sequence = new MotionSequence();
        sequence.Append(Motion.To(() => way.MaskWidth, x => Place(text, x), -way.TextWidth, way.Duration).With(Ease.Linear).On(text));
        sequence.Insert(way.UntilNext, new MotionSequence().AppendCall(() => next(way)));
        return sequence;
    }

    /// <param name="Duration">Seconds of one way through the place.</param>
    /// <param name="UntilNext">After which the other text sets out.</param>
    internal readonly record struct Way(float TextWidth, float MaskWidth, float Duration, float UntilNext)
    {
        public static Way Of(float textWidth, float maskWidth)
        {
            float duration = (textWidth - maskWidth) / 100 + 5;
            return new(textWidth, maskWidth, duration, duration * (textWidth + maskWidth * 0.5f) / (textWidth + maskWidth));
        }
    }
}
