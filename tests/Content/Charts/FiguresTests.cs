/*
 * Checks where Figures puts quick notes on the lanes. Each test builds its PlannedNotes by hand,
 * passes them to Find with a quick limit of 0.2, and only then asks PlaceOf for each note, which
 * answers null for a note outside a run. Steps lie 0.1 apart, inside that limit, so neighbouring
 * notes count as quick.
 */
using Velmo.Content.Charts;

namespace Velmo.Content.Tests;

public sealed class FiguresTests
{
    private static readonly Signature Plain = new(Climb.Stair, Pulse.Fan, Turn.Chain, 2);

    /// <summary>Quick notes of a bar, the hands in turns. Heights are those of the tune, 0 to 9; a dot is a stroke of the band alone.</summary>
    [Theory]
    [InlineData("01234567", "up")]
    [InlineData("86543210", "down")]
    [InlineData("0001112223334449", "up")]
    [InlineData("12468642", "up, then down")]
    [InlineData("0123456798654321", "up, then down")]
    [InlineData("86421468", "down, then up")]
    [InlineData("55555555", "hands apart")]
    [InlineData("........", "hands apart")]
    public void Quick_notes_move_as_the_tune_does(string tune, string way)
    {
        PlannedNote[] notes = [.. tune.Select((sign, i) =>
            new PlannedNote(new Moment(i, sign == '.' ? 0 : 1, i * 0.1, sign == '.' ? 0 : (sign - '0') / 9.0, 1, false, false, false), i) { Hand = i % 2 })];
        var figures = new Figures(Plain);
        figures.Find(notes, quick: 0.2);

        double[] places = [.. notes.Select(note => figures.PlaceOf(note)!.Value)];
        Assert.All(places, place => Assert.InRange(place, 0, LanePlanner.Lanes));
        int[] steps = [.. places.Skip(1).Zip(places, (to, from) => Math.Sign(to - from))];
        // Distinct keeps the order of first appearance, so [1, -1] means the run rose first, and
        // the comparison with the sorted steps allows a single turn. A repeated place gives a step
        // of 0, which no arm with a direction accepts, so 0001112223334449 must still climb at
        // each note. Hands apart means even notes below 6 and odd ones at 6 or above.
        Assert.Equal(way, steps.Distinct().ToArray() switch
        {
            [1] => "up",
            [-1] => "down",
            [1, -1] when steps.SequenceEqual(steps.OrderDescending()) => "up, then down",
            [-1, 1] when steps.SequenceEqual(steps.Order()) => "down, then up",
            _ => places.Index().All(it => it.Item < 6 == (it.Index % 2 == 0)) ? "hands apart" : "muddled",
        });
    }

    [Fact]
    public void A_hold_or_a_flick_ends_a_run()
    {
        // The flick at step 2 ends the first run but still belongs to it. Steps 3 and 4 are just
        // two notes before the hold from 5 to 8, 6 and 7 fall during it, and 9 and 10 are two
        // again, so none of these gets a place.
        PlannedNote[] notes = [Note(0), Note(1), Note(2, lifts: true), Note(3), Note(4), Note(5, end: 8), Note(6), Note(7), Note(9), Note(10)];
        var figures = new Figures(Plain);
        figures.Find(notes, quick: 0.2);
        Assert.Equal(notes[..3], notes.Where(note => figures.PlaceOf(note) is not null));
    }

    [Fact]
    public void Pairs_open_around_their_run_and_move_with_it()
    {
        PlannedNote[] notes = [Note(0), Note(0, hand: 1), Note(1), Note(2), Note(2, hand: 1), Note(3)];
        var figures = new Figures(Plain);
        figures.Find(notes, quick: 0.2);
        double[] places = [.. notes.Select(note => figures.PlaceOf(note)!.Value)];
        Assert.True(places[1] - places[0] > 4 && places[4] - places[3] > 4);
        Assert.True(places[3] > places[0] && places[4] > places[1]);
    }

    private static PlannedNote Note(int step, int? end = null, bool lifts = false, int? hand = null) =>
        new(new Moment(step, 1, step * 0.1, step / 10.0, 1, false, false, false), end ?? step) { Hand = hand ?? step % 2, Lifts = lifts };
}
