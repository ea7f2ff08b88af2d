namespace Velmo;

/// <summary>Cards in rows of five, each a little higher or lower than its neighbours. They are dealt one by one, up a scale.</summary>
public sealed class DealtCards : Component
{
    private const int InRow = 5;
    private const float Across = 328, Down = 372;

    /// <summary>Seconds before the first card, from one card to the next, and those that each is on its way.</summary>
    private const float Upbeat = 0.2f, Beat = 0.07f, FlightTime = 0.3f;

    /// <summary>How much higher than the outer ones each of a row stands.</summary>
    private static readonly float[] Heights = [0, 18, 28, 16, 2];

    private static readonly Vector2 Hand = new(0, -1000);

    private MotionSequence? dealing;
    private bool isHurried;

    public bool IsDealing => dealing is { IsOver: false };

    /// <param name="onFinish">Called when all lie there.</param>
    public void Deal(IReadOnlyList<SceneObject> cards, Action onFinish)
    {
        dealing?.Kill();
        isHurried = false;
        dealing = new MotionSequence();
        for (int i = 0; i < cards.Count; i++)
        {
            string cue = $"SE_SCALE_{i}";
            var card = (RectTransform)cards[i].Transform;
            (card.AnchoredPosition, card.LocalEulerAngles) = (Hand, new Vector3(0, 0, i % 2 == 0 ? 14 : -14));
            dealing.Insert(Upbeat + i * Beat, card.MoveAnchoredTo(PlaceOf(i, cards.Count), FlightTime).With(Ease.OutCubic).OnStart(() => Sound(cue)));
            dealing.Insert(Upbeat + i * Beat, card.TurnTo(default, FlightTime).With(Ease.OutBack));
        }

        dealing.On(this).OnFinish(onFinish);
    }

    /// <summary>For those who want to see them at once.</summary>
    public void Hurry()
    {
        isHurried = true;
        dealing?.Kill(complete: true);
    }

    protected override void OnDisabled() => dealing?.Kill();

    private static Vector2 PlaceOf(int card, int count)
    {
        int row = card / InRow, rows = (count + InRow - 1) / InRow, inThisRow = Math.Min(InRow, count - row * InRow);
        int column = card % InRow, heightOf = column + (InRow - inThisRow) / 2;
        return new Vector2((column - (inThisRow - 1) / 2f) * Across, ((rows - 1) / 2f - row) * Down + Heights[heightOf]);
    }

    private void Sound(string cue)
    {
        if (!isHurried) SoundManager.Instance.PlaySEOneShot(cue);
    }
}
