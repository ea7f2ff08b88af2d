namespace Velmo;

/// <summary>What the player can say in a story, side by side on signs. The arrow keys point at them.</summary>
public sealed class AnswerChoiceDialog : Common1ButtonDialog
{
    private const float DropHeight = 620, DropTime = 0.25f, CoverTime = 0.2f;

    [Part] private readonly CustomButton[] answerButtons = null!;
    [Part] private readonly CustomText[] answerTexts = null!;

    /// <summary>Gets the place of the answer among all.</summary>
    public Action<int>? OnAnswer { get; set; }

    /// <param name="answers">Those for which there is no sign are left out.</param>
    public void Setup(IReadOnlyList<string> answers, Action<int>? onAnswer)
    {
        OnAnswer = onAnswer;
        for (int i = 0; i < answerButtons.Length; i++)
        {
            int index = i;
            answerButtons[i].SceneObject.SetActive(i < answers.Count);
            if (i >= answers.Count) continue;
            answerTexts[i].Content = answers[i];
            answerButtons[i].OnClick.Add(() => OnClick(index));
            answerButtons[i].GetComponent<ButtonKey>()!.Key = i == 0 ? Key.Left : i == answers.Count - 1 ? Key.Right : Key.Down;
        }
    }

    public void OnClick(int answerIndex)
    {
        if (IsLeaving) return;
        Close();
        Safely.Run(() => OnAnswer?.Invoke(answerIndex));
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_CHOICES_DECIDE);
    }

    /// <summary>The signs come down on their string, and swing out.</summary>
    public override void Open()
    {
        var signs = (RectTransform)windowObject.Transform;
        Vector2 place = signs.AnchoredPosition;
        signs.AnchoredPosition = place + new Vector2(0, DropHeight);
        signs.MoveAnchoredTo(place, DropTime).With(Ease.OutCubic).OnFinish(() =>
        {
            foreach (SwingingSign sign in SceneObject.GetComponentsInChildren<SwingingSign>()) sign.Swing();
        });
        OpenAtOnce(CoverTime);
    }

    public override void Close() => CloseByFading(CoverTime);
}
