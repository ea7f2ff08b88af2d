/*
 * Plays notes flying to the middle, then a shine, as one motion sequence. Whether the sequence
 * runs out or Skip cuts it short, End hides the effect and calls back.
 */
namespace Velmo;

/// <summary>Five notes fly into a card, one after another up the scale, until it shines.</summary>
public sealed class MasterLessonEffect : Component
{
    private const float FlyTime = 0.5f, Pause = 0.17f, ShineTime = 0.35f;

    [Part] private readonly Ellipse[] notes = null!;
    [Part] private readonly Box shine = null!;
    private Vector2[] places = [];
    private MotionSequence? flight;
    private Action? onFinish;

    public void Play(Action onFinished)
    {
        onFinish = onFinished;
        SceneObject.SetActive(true);
        shine.SceneObject.SetActive(false);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_TRAINING_PREPARE);
        flight = new MotionSequence();
        for (int i = 0; i < notes.Length; i++)
        {
            Ellipse note = notes[i];
            // Takes every second step of the scale: 0, 2, 4, 6, 8 for five notes.
            string cue = $"SE_SCALE_{2 * i}";
            note.RectTransform.AnchoredPosition = places[i];
            note.SceneObject.SetActive(true);
            // Flights overlap: with five notes the last leaves at 4 × 0.17 = 0.68 s and lands at
            // 1.18 s, when the shine follows.
            flight.Insert(i * Pause, note.RectTransform.MoveAnchoredTo(Vector2.Zero, FlyTime).With(Ease.InQuad).OnFinish(() =>
            {
                note.SceneObject.SetActive(false);
                SoundManager.Instance.PlaySEOneShot(cue);
            }));
        }

        flight.AppendCall(() => shine.SceneObject.SetActive(true)).Append(shine.FadeTo(0, ShineTime)).On(this).OnFinish(End);
        // The last shine faded to 0, so a replay would stay invisible without this.
        shine.Color = shine.Color.WithAlpha(1);
    }

    /// <summary>Goes to the end at once.</summary>
    public void Skip()
    {
        // Call it only while the notes fly, as End calls back each time it runs.
        flight?.Kill();
        End();
    }

    /// <summary>
    /// Play needs these starting places, because each flight leaves its note in the middle.
    /// </summary>
    protected override void OnCreated() => places = [.. notes.Select(static note => note.RectTransform.AnchoredPosition)];

    private void End()
    {
        flight = null;
        SceneObject.SetActive(false);
        onFinish?.Invoke();
    }
}
