/*
 * Has KeyHands plan the strokes of two hands for the first song at each difficulty, then feeds
 * them as key events while Play runs the live at 60 frames a second. The plan is made from Notes,
 * so StartWhole has to come first.
 */
using Velmo.Content.Charts;
using Velmo.Content.Music;

namespace Velmo.Client.Tests;

public sealed class KeyHandsTests : PlayTest
{
    /// <summary>Keys a second: a hand that moves on by its own width takes a sixth of one.</summary>
    private const float Fastest = 25;

    public static TheoryData<int> Difficulties => [.. Enumerable.Range(0, ChartLimits.All.Count)];

    [Theory]
    [MemberData(nameof(Difficulties))]
    public void One_person_plays_every_difficulty_with_the_keyboard_alone(int difficulty)
    {
        ChartLimits limits = ChartLimits.All[difficulty];
        StartWhole(ChartWriter.Write(Composer.Compose(SongReader.ReadAll()[0]), limits, ChartWriter.Quiet));
        var hands = new KeyHands(Notes, limits.SameHand);
        var strokes = new Queue<KeyHands.Stroke>(hands.Strokes);
        Engine.Input.LaneKeys.Start(LaneKeyboard.Keys, ToPixel);
        Play(Notes.Max(static note => note.NoteList[^1].Time) + 1, static _ => 1 / 60.0, (_, to, start) =>
        {
            // The strokes are sorted by time, so the head of the queue is enough to look at. Each
            // keeps its own time instead of that of its frame.
            while (strokes.TryPeek(out KeyHands.Stroke next) && next.Time <= to)
            {
                strokes.Dequeue();
                if (next.IsDown) Game.Devices.KeyDown(next.Key, start + next.Time);
                else Game.Devices.KeyUp(next.Key, start + next.Time);
            }
        });
        Engine.Input.LaneKeys.Stop();
        Assert.Equal((LiveResult.AllParfect, View.Score.totalComboCount), (Logic.Result, View.Score.maxCombo));
        Assert.InRange(hands.Haste, 0, Fastest);
    }
}
