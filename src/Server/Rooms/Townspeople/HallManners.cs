using System.Numerics;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>
/// What somebody of the town does at a concert: swings to the songs, answers stamps and jumps, and now and then throws something onto the stage.
/// Lights that nobody has chosen follow the song in every game, and all jump when the programme says so, so none of that is told here.
/// </summary>
/// <param name="end">Of the last song, in seconds since the first word.</param>
/// <param name="items">What can be thrown.</param>
/// <param name="stamps">Those that everybody knows.</param>
internal sealed class HallManners(Random dice, double end, int[] items, int[] stamps, Action<ActionParam> act, Action<int, Vector3> use)
{
    private const float Wide = 3.5f, Least = -2.7f, Most = -1.3f;

    /// <summary>One stroke with both lights.</summary>
    private const int Swing = 1;

    private double nextSwing, answerAt = double.PositiveInfinity;
    private double? nextGift;
    private ActionType answer;

    /// <param name="evening">Seconds since the first word; negative before it.</param>
    public void Update(double evening)
    {
        if (evening >= answerAt)
        {
            answerAt = double.PositiveInfinity;
            act(answer == ActionType.Jump ? new ActionParam(answer, 0, Between(0.5f, 1)) : new ActionParam(answer, stamps[dice.Next(stamps.Length)]));
        }

        if (evening < 0 || evening > end) return;
        if (evening >= nextSwing)
        {
            nextSwing = evening + Between(2, 9);
            act(new ActionParam(ActionType.Gesture, Swing));
        }

        nextGift ??= evening + Between(50, 200);
        if (evening < nextGift || items.Length == 0) return;
        nextGift = null;
        use(items[dice.Next(items.Length)], new Vector3(Between(-Wide, Wide), 0, Between(Least, Most)));
    }

    /// <summary>A player does something. Not everybody joins in, and nobody at once.</summary>
    public void See(ActionType done, double evening)
    {
        if (answerAt < double.PositiveInfinity) return;
        if (done == ActionType.Jump) (answer, answerAt) = (done, evening + Between(0.1f, 0.5f));
        else if (done == ActionType.Stamp && stamps.Length > 0 && dice.Next(3) == 0) (answer, answerAt) = (done, evening + Between(1, 3));
    }

    private float Between(float least, float most) => least + dice.NextSingle() * (most - least);
}
