using System.Collections;

namespace Velmo;

/// <summary>Words alone in the dark. They write themselves, perhaps to a voice, and go by themselves. A tap completes them, the next one ends them.</summary>
public sealed class ScenarioFullScreenText : Component
{
    private const float LongestWait = 10, ReadingTime = 1.5f, FadeTime = 0.3f, Lift = 16;

    [Part] private readonly SceneObject tapButton = null!;
    [Part] private readonly CustomText viewText = null!;
    private bool isTaped, isVoiceFinish;

    /// <summary>Seconds for a letter.</summary>
    public float TextWait { get; set; } = 0.125f;

    public bool IsFastForward { get; set; }

    public void Initialize()
    {
        SceneObject.SetActive(false);
        tapButton.SetActive(false);
        isTaped = false;
    }

    /// <param name="voiceId">Empty for none.</param>
    public void Play(string text, string voiceId, Action? onFinished)
    {
        viewText.Content = text;
        viewText.VisibleLength = 0;
        SceneObject.SetActive(true);
        StartRoutine(Show(text, voiceId, onFinished));
    }

    public void OnClickTapArea() => isTaped = true;

    public new void Destroy() => SceneObject.Destroy();

    private IEnumerator Show(string text, string voiceId, Action? onFinished)
    {
        PlaceInMiddle();
        isVoiceFinish = voiceId.Length == 0 || IsFastForward || SoundManager.Instance.PlayVoice(voiceId, onFinish: () => isVoiceFinish = true) == 0;
        isTaped = false;
        tapButton.SetActive(true);
        yield return Write(text.Length);
        for (float time = 0; !isVoiceFinish && time < LongestWait && !isTaped; time += Time.DeltaTime) yield return null;
        for (float time = 0; !IsFastForward && time < ReadingTime && !isTaped; time += Time.DeltaTime) yield return null;
        if (isTaped && !isVoiceFinish) SoundManager.Instance.StopVoiceAll();

        tapButton.SetActive(false);
        onFinished?.Invoke();
        this.GetComponent<CanvasGroup>()!.FadeTo(0, FadeTime).OnFinish(Destroy);
    }

    /// <summary>Who reads fast sees a letter with each frame.</summary>
    private IEnumerator Write(int length)
    {
        float time = 0;
        for (int shown = 1; shown <= length && !isTaped; shown++)
        {
            float wait = IsFastForward ? 0 : TextWait;
            do
            {
                yield return null;
                time += Time.DeltaTime;
            }
            while (time < wait && !isTaped);
            time = Math.Max(0, time - wait);
            viewText.VisibleLength = shown;
        }

        viewText.VisibleLength = length;
        isTaped = false;
    }

    /// <summary>The rows begin at one edge, and the whole of them stands in the middle.</summary>
    private void PlaceInMiddle()
    {
        Vector2 box = viewText.RectTransform.Size;
        viewText.RectTransform.AnchoredPosition = new Vector2((box.X - viewText.PreferredWidth) / 2, (viewText.PreferredHeight - box.Y) / 2 + Lift);
    }
}
