/*
 * Checks the ribbons of holds and the bars between paired notes by their numbers, without drawing
 * them. Sample asks RibbonCurve for the points along a hold, and Draw has a new NoteLineView turn
 * such points into corners. Hold only brings a note to a given time, while the tests of touch play
 * the chart through the live logic with Start and Frame.
 */
namespace Velmo.Client.Tests;

public sealed class RibbonTests : FieldTest
{
    /// <summary>
    /// Filled anew by each call of Sample, so a test reads it straight after the call.
    /// </summary>
    private readonly RibbonPoint[] points = new RibbonPoint[RibbonCurve.MostPoints];

    /// <summary>A hold over three lanes, begun at 2 s, whose end is halfway down: 0.175 s before its time.</summary>
    [Fact]
    public void A_straight_ribbon_has_even_steps_and_the_width_of_its_lanes()
    {
        LongNote hold = Hold("#001340:13000000\n#001340:00230000", time: 2.3251f);
        Assert.Equal(51, Sample(hold, 2.3251f));
        // Three lanes of 1.19 make 3.57, and the ribbon is 0.1 narrower.
        Assert.Equal(3.47, points[0].Right.X - points[0].Left.X, 0.001);
        Assert.Equal(-2.975, (points[0].Left.X + points[0].Right.X) / 2, 0.001);
        Assert.Equal(-2.96, points[0].Left.Y, 0.001);
        // The first point is on the line and the last at the hold's end, halfway down: 45 * (0.5 −
        // 1) = −22.5 is the exponent of its growth.
        Assert.Equal(MathF.Pow(1.06f, -22.5f), points[50].View, 0.001);

        NoteLineView ribbons = Draw(hold, 2.3251f);
        // 51 points enclose 50 steps with four corners each.
        Assert.Equal(50 * 4, ribbons.Pieces.Length);
        // What is drawn is 0.8 wider than the sampled points.
        Assert.Equal(3.47 + 0.8, ribbons.Pieces[2].X - ribbons.Pieces[0].X, 0.001);
        ribbons.Clear();
        Assert.Equal(0, ribbons.Pieces.Length);
    }

    /// <summary>From lanes 0–1 to lanes 10–11, seen in the middle of its time on the judgement line.</summary>
    [Theory]
    [InlineData("", 5.5f)]
    [InlineData("#00152:2200", 3f)]
    [InlineData("#00152:5200", 8f)]
    public void A_curve_bends_it_where_the_hand_has_to_be(string curve, float lane)
    {
        // The tap and the flick at the start only shape the hold. They do not become notes, or
        // Single in Hold would fail.
        LongNote hold = Hold($"#001320:1200\n#0013c0:0022\n#00112:1200\n{curve}", time: 2.5f);
        Assert.True(Sample(hold, 2.5f) > 1);
        // The middle runs from lane 0.5 to 10.5. Halfway in time a straight hold is at 5.5, a slow
        // start at 0.5 + 10 * 0.25 = 3 and a fast one at 0.5 + 10 * 0.75 = 8.
        Assert.Equal(FieldPlace.OnLine(lane).X, (points[0].Left.X + points[0].Right.X) / 2, 0.001);
    }

    [Fact]
    public void It_pulses_while_held_and_is_dull_when_let_go()
    {
        Start("#001340:13002300\n#00114:23");
        var hold = (LongNote)Notes[0];
        Frame(2, (TouchPhase.Began, 3));
        Frame(2.01f, (TouchPhase.Moved, 3));
        Assert.Equal((Color.White, 0, 1), Look(hold, 2));
        Assert.Equal((Color.White, 1, 1), Look(hold, 2.25f));

        // Nine frames without a finger let the hold go, and its colour darkens.
        for (int i = 0; i < 9; i++) Frame(2.1f + i * 0.02f);
        (Color tint, _, _) = Look(hold, 2.3f);
        Assert.Equal(new Vector3(0.6f, 0.70664f, 0.65332f), new Vector3(tint.R, tint.G, tint.B));

        (Color, int, int) Look(LongNote note, float time)
        {
            (Color color, Vector2 status) = Draw(note, time).LookOf(0);
            // Rounds to hundredths and then divides whole numbers, so 0.996 counts as 1 and
            // anything clearly below as 0.
            return (color, (int)MathF.Round(status.X * 100) / 100, (int)status.Y);
        }
    }

    [Fact]
    public void More_than_fits_is_left_out_whole()
    {
        LongNote hold = Hold("#001340:13000000\n#001340:00230000", time: 2.3251f);
        NoteLineView ribbons = Draw(hold, 2.3251f);
        for (int i = 0; i < 12; i++) ribbons.Add(hold);
        ribbons.Excute(2.3251f);
        // Thirteen ribbons of 50 steps are asked for and nine are drawn. The tenth is dropped
        // completely, not cut off where the room ends.
        Assert.Equal(9 * 50 * 4, ribbons.Pieces.Length);
    }

    [Fact]
    public void A_bar_joins_a_pair_until_one_of_them_is_played()
    {
        Start("#00113:11\n#0011a:11");
        Frame(1.9f);
        PairNoteLineView bars = new SceneObject("bars").AddComponent<PairNoteLineView>();
        bars.Setup();
        foreach (NoteBase note in Notes) bars.Add(note);
        bars.Excute();
        float view = LiveConfig.GetNoteViewProgress(Notes[0].Progress);
        // The bar's first corner is at the middle of lane 1, drawn back to the height the notes
        // have reached. Its thickness shrinks by the same factor.
        Assert.Equal(FieldPlace.Recede(FieldPlace.OnLine(1), view).X, bars.Bars[0].X, 0.001);
        Assert.Equal(0.4 * view, bars.Bars[0].Y - bars.Bars[2].Y, 0.001);

        Frame(2, (TouchPhase.Began, 1));
        bars.Excute();
        // The note on lane 1 is played, so the bar's corner falls to zero although the other note
        // is still on its way.
        Assert.Equal(Vector3.Zero, bars.Bars[0]);
    }

    private LongNote Hold(string lines, float time)
    {
        var hold = (LongNote)Assert.Single(Convert(lines).NoteArray);
        hold.Excute(new LiveFrame(1, time, Arrival));
        return hold;
    }

    private int Sample(LongNote hold, float time) => RibbonCurve.Sample(hold, hold.ChildNote!, time, Arrival, points);

    private NoteLineView Draw(LongNote hold, float time)
    {
        NoteLineView ribbons = new SceneObject("ribbons").AddComponent<NoteLineView>();
        ribbons.Setup(BootData.LiveSettingData);
        ribbons.Add(hold);
        ribbons.Excute(time);
        return ribbons;
    }
}
