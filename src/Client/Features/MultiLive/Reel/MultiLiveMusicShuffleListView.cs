using System.Collections;

namespace Velmo;

/// <summary>The reel: one row for each member, again and again. It ticks from row to row, slows down at the end, and the row on which it stops grows.</summary>
public sealed class MultiLiveMusicShuffleListView : GrowingListView
{
    /// <summary>Seconds from one row to the next at full speed.</summary>
    private const float Tick = 0.11f;

    /// <summary>Each of these takes twice as long as the one before.</summary>
    private const int SlowRows = 3;

    /// <summary>The part of a tick in which the reel moves; then it rests.</summary>
    private const float MovingShare = 0.8f;

    private int? chosenLine;

    /// <summary>The row in the middle has changed.</summary>
    public Action<MultiLiveMusicShuffleListCell>? OnChangeCenterCell { get; set; }

    protected override int? HighlightLine => chosenLine;

    /// <summary>Turns until it is told where to stop, and at least for so long. Over when it stands there.</summary>
    /// <param name="findTarget">The entry on which it is to stop; none as long as nobody knows.</param>
    public IEnumerator Spin(float atLeast, Func<int?> findTarget)
    {
        chosenLine = null;
        double start = Time.Now;
        while (Time.Now - start < atLeast || findTarget() is null) yield return Turn(Tick);

        int target = findTarget()!.Value;
        while (MathUtility.Wrap(GetContentCenterIndex() + SlowRows, 0, DataNum) != target) yield return Turn(Tick);
        for (int i = 1; i <= SlowRows; i++) yield return Turn(Tick * (1 << i));
        chosenLine = GetContentCenterIndex();
    }

    public override bool TakesDrag(PointerEvent pointer) => false;

    protected override void OnCenterChanged(GrowingListViewItem cell) => OnChangeCenterCell?.Invoke((MultiLiveMusicShuffleListCell)cell);

    private IEnumerator Turn(float seconds)
    {
        double start = Time.Now;
        TurnBy(1, pitch.Y / (seconds * MovingShare));
        while (Time.Now - start < seconds) yield return null;
    }
}
