namespace Velmo;

/// <summary>Lets the notes run along their strings, from place to place.</summary>
public sealed class TutorialUnitQuestionAnim : Component
{
    private const float ComingTime = 1.2f, StepTime = 1;

    /// <summary>Of the middle one of the strings.</summary>
    private static readonly Vector2 Radius = new(750, 182);

    [Part] private readonly TutorialUnitQuestionIcon[] answerIcons = null!;

    /// <summary>In places: after five of them everybody is where they were.</summary>
    private float turn;

    public void Initialize() => SceneObject.SetActive(false);

    /// <summary>They come in on their round.</summary>
    public void StartAnimation(Action onFinished)
    {
        SceneObject.SetActive(true);
        TurnTo(-answerIcons.Length / 2f);
        Motion.To(() => turn, TurnTo, 0, ComingTime).With(Ease.OutCubic).On(this).OnFinish(onFinished);
    }

    /// <summary>No answer has its place for good.</summary>
    public void GoOn() => Motion.To(() => turn, TurnTo, MathF.Round(turn) + 1, StepTime).With(Ease.InOutCubic).On(this);

    private void TurnTo(float turn)
    {
        this.turn = turn;
        for (int i = 0; i < answerIcons.Length; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + turn + 0.5f) * MathF.Tau / answerIcons.Length);
            ((RectTransform)answerIcons[i].Transform).AnchoredPosition = Radius * new Vector2(sin, cos);
        }
    }
}
