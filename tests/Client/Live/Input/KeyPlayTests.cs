/*
 * Plays one fixed list of key presses against one chart at many frame rates and expects the same
 * judgements each time. PlayHands starts the live anew, feeds each stroke in the frame its time
 * falls into, with its exact time, and returns the results. The steady run at 60 frames a second
 * is checked against a written list and then serves as the measure for the others.
 */
using static Velmo.NoteResult;

namespace Velmo.Client.Tests;

/// <summary>Twelve keys play the twelve lanes.</summary>
public sealed class KeyPlayTests : PlayTest
{
    private const string Chart = """
        #00112:11111111
        #00118:0011
        #00158:0011
        #002320:12000022
        #002381:12000022
        #00258:00000011
        #0031c:21212121
        #0041b:11
        #0045c:00110000000000000000000000000000
        #004360:0000112100000000
        """;

    private static IReadOnlyList<Key> Keys => LaneKeyboard.Keys;

    /// <summary>
    /// Times are seconds in the chart. At 120 beats a minute a bar lasts 2 s, so the second press,
    /// at 2.445, comes 0.055 s before the note at 2.5. That is 3.3 frames of a sixtieth, outside
    /// the 2.5 of a Perfect and inside the 5 of a Great.
    /// </summary>
    private static readonly (int Lane, double Press, double Release)[] Hands =
    [
        (0, 1.997, 2.04), (0, 2.445, 2.5), (0, 3.03, 3.031), (0, 3.62, 3.7), (6, 2.98, 3.06),
        (0, 4.021, 5.63), (6, 3.99, 5.507), (10, 6.004, 6.1), (10, 6.5995, 6.7), (10, 7.1, 7.15), (4, 7.2, 7.21), (10, 7.6241, 7.65),
        (9, 8.002, 8.05), (10, 8.127, 8.17), (4, 8.502, 8.748),
    ];

    [Fact]
    public void A_play_counts_the_same_on_every_screen()
    {
        NoteResult[] steady = PlayHands(_ => 1 / 60.0);
        Assert.Equal(
            [
                JustPerfect, Great, Perfect, Perfect, Bad, // Four taps, the third together with a flick.
                Perfect, Miss, Perfect, JustPerfect, // A hold that is kept too long, and one that ends in a flick.
                JustPerfect, Good, Good, Bad,
                JustPerfect, JustPerfect, JustPerfect, JustPerfect, // A flick beside a tap, and a short hold.
            ],
            steady);
        foreach (int rate in (int[])[30, 144, 240]) Assert.Equal(steady, PlayHands(_ => 1.0 / rate));
        Assert.Equal(steady, PlayHands(frame => frame % 7 == 0 ? 0.05 : 1 / 60.0));
        // The long frame moves through all twenty places, so that it swallows different strokes in
        // each run. It can hold a press together with its release, such as those at 7.2 and 7.21.
        for (int slow = 0; slow < 20; slow++) Assert.Equal(steady, PlayHands(frame => frame % 20 == slow ? 0.3 : 1 / 60.0));
    }

    /// <summary>Everything but ticks, which belong to the frames.</summary>
    private NoteResult[] PlayHands(Func<int, double> frameTime)
    {
        Start(Chart);
        Engine.Input.LaneKeys.Start(Keys, ToPixel);
        Play(9.5f, frameTime, (from, to, start) =>
        {
            // The start is left out and the end taken in, so a stroke on the border of two frames
            // is sent once. Sorting is needed because the rows overlap: the press at 2.98 is
            // listed after the one at 3.62.
            foreach ((double time, Key key, bool isDown) in Hands
                .SelectMany(it => ((double Time, Key, bool)[])[(it.Press, Keys[it.Lane], true), (it.Release, Keys[it.Lane], false)])
                .Where(it => from < it.Time && it.Time <= to).OrderBy(it => it.Time))
            {
                if (isDown) Game.Devices.KeyDown(key, start + time);
                else Game.Devices.KeyUp(key, start + time);
            }
        });
        Engine.Input.LaneKeys.Stop();
        return [.. Notes.SelectMany(note => note.NoteList).Where(note => note.Category != NoteCategory.Combo).Select(note => note.Result)];
    }
}
