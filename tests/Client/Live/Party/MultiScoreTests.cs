/*
 * Plays a chart through the score and skill logic of a party and checks fever, praises, skills and
 * the limits on reported figures. StartParty must come first: it builds the logics and starts the
 * live with a recorder as an additional view. The player's own figures come from touches at the
 * times of the notes, those of the others from reports by user id. User ids count from 1 and seats
 * from 0, so "2" sits on seat 1.
 */
using Velmo.Multiplay;
using Velmo.SUS;
using static Velmo.Engine.TouchPhase;

namespace Velmo.Client.Tests;

/// <summary>What counts when a party plays. The player sits on the first seat and plays 40 fever notes.</summary>
public sealed class MultiScoreTests : LiveTest
{
    private MultiScoreLogic scores = null!;
    private MultiSkillLogic skills = null!;
    private PartyRecorder told = null!;

    /// <summary>
    /// Bars 1 to 10 hold the 40 notes that charge the fever, bars 13 to 22 another 40 that come
    /// once it can begin. Tests that take the first 40 or 41 notes rely on this order.
    /// </summary>
    private static string Chart => string.Concat(
        "#00012:4100\n", "#0011f:11\n", Taps(from: 1), "#0131f:21\n", Taps(from: 13), "#02212:0041\n");

    /// <summary>Each of the five has 40 fever notes.</summary>
    [Theory]
    [InlineData(5, 139, FeverMode.None)]
    [InlineData(5, 140, FeverMode.Fever)]
    [InlineData(5, 199, FeverMode.Fever)]
    [InlineData(5, 200, FeverMode.SuperFever)]
    [InlineData(4, 160, FeverMode.Fever)]
    public void Caught_notes_make_the_fever(int players, int caught, FeverMode mode)
    {
        // The caught notes are dealt out from the first seat on, 40 to each: 139 become 40, 40,
        // 40, 19 and 0. That is 0.695 of 200, just below the fever, while 140 is 0.7. Four players
        // with 160 of 160 still get no super fever.
        StartParty(players);
        for (int i = 1; i <= players; i++)
        {
            int own = Math.Min(40, caught);
            caught -= own;
            Report(i, fever: own);
        }

        Assert.Equal(mode, scores.FeverMode);
    }

    [Fact]
    public void Who_leaves_takes_their_notes_along()
    {
        StartParty(5);
        for (int i = 1; i <= 4; i++) Report(i, fever: 40);
        Report(5, fever: 0);
        // 160 of 200 notes are 0.8. Without the fifth player's 40 it is 160 of 160, but a party of
        // four stays at the plain fever.
        Assert.Equal((0.8f, FeverMode.Fever), told.Fever);
        scores.Leave("5");
        Assert.Equal((1f, FeverMode.Fever), told.Fever);
    }

    /// <summary>Each note is worth 5,525; the fever ends when the eighth of its notes comes.</summary>
    [Fact]
    public void Notes_are_worth_half_as_much_again_in_the_fever()
    {
        StartParty(5);
        for (int i = 2; i <= 5; i++) Report(i, fever: 40);
        foreach (NoteBase note in Notes) Frame(note.Time, (Began, 0));
        // 5,525 * 1.5 is 8,287.5, and the half is dropped. The eighth note ends the fever and
        // counts as usual, which leaves 40 + 33 = 73 plain notes.
        Assert.Equal(7, View.Told.Count(line => line == "score +8287"));
        Assert.Equal(73, View.Told.Count(line => line == "score +5525"));
        Assert.Equal(["charge", "start SuperFever", "end"], told.Events);
    }

    /// <summary>The last notes of the others are told when the fever has begun.</summary>
    [Fact]
    public void A_fever_that_grows_is_shown_anew()
    {
        StartParty(5);
        // The party has 199 of 200 notes, and the 41st note of the player is the first after the
        // fever begins. The missing one then makes it a super fever; it is reported twice to show
        // that a repeat announces nothing.
        for (int i = 2; i <= 5; i++) Report(i, fever: i == 5 ? 39 : 40);
        foreach (NoteBase note in Notes.Take(41)) Frame(note.Time, (Began, 0));
        for (int i = 0; i < 2; i++) Report(5, fever: 40);
        Assert.Equal(["charge", "start Fever", "start SuperFever"], told.Events);
    }

    /// <summary>One note more than a tenth of 300.</summary>
    [Theory]
    [InlineData(30, 0)]
    [InlineData(31, 5)]
    public void Long_combos_are_praised_five_times_at_most(int combo, int praises)
    {
        StartParty(2);
        // The base scores add up to 3,558,000 + 442,000 = 4,000,000, the latter being the worth of
        // the player's whole chart. A praise gives a hundredth of that, 40,000. A combo of 30 is
        // exactly a tenth of 300 and not enough.
        scores.UpdatePlayerLiveInfo("2", new PlayerLiveInfo(combo, 300, 1000, 0, 4_000_000 - 442_000, 0, 0));
        for (int second = 0; second < 100; second++) scores.LotteryPraiseTarget(second, scores.UpdatePraiseScore);
        Assert.Equal(Enumerable.Repeat((1, 40_000), praises), told.Praises);
        Assert.Equal(40_000 * praises, scores.Score.totalScore);
    }

    [Fact]
    public void Figures_never_fall_whatever_a_member_says()
    {
        StartParty(3);
        scores.UpdatePlayerLiveInfo("2", new PlayerLiveInfo(20, 300, 800, 5000, 100, 10, 40));
        // Combo and life may fall and take the new values. Score, base score and caught fever
        // notes keep the higher ones, and a base score that is not a number is passed over.
        scores.UpdatePlayerLiveInfo("2", new PlayerLiveInfo(3, 300, 700, 4000, float.NaN, 9, 40));
        // Each figure is brought into its range: negative ones become 0, the score stops at
        // 9,999,999, an infinite base score counts as 0 and the fever notes stop at their total of
        // 7.
        scores.UpdatePlayerLiveInfo("3", new PlayerLiveInfo(-1, int.MaxValue, -1, 2_000_000_000, float.PositiveInfinity, int.MaxValue, 7));
        // Nobody in the party has this id, and the report must neither throw nor change a seat.
        scores.UpdatePlayerLiveInfo("9", new PlayerLiveInfo(1, 1, 1, 1, 1, 1, 1));
        scores.UpdatePraiseScore("3", 10, 1, float.NaN);
        Assert.Equal((3, 700, 5000, 100f, 10), Figures(scores.MultiScores[1]));
        Assert.Equal((0, 0, 9_999_999, 0f, 7), Figures(scores.MultiScores[2]));
        Assert.Equal(0, scores.Score.totalScore);

        static (int, int, int, float, int) Figures(LiveScore score) => (score.combo, score.life, score.totalScore, score.baseTotalScore, score.feverCount);
    }

    /// <summary>The first skill is the lot's, the last one that of the highest score. Both help everybody.</summary>
    [Fact]
    public void Skills_are_drawn_and_the_last_one_is_that_of_the_best()
    {
        StartParty(5);
        var drawn = new List<int>();
        // Stands in for the room: whoever is drawn has their skill activated at once, without a
        // message going round.
        skills.SendSkillInfo = seat =>
        {
            drawn.Add(seat);
            skills.ActivateSkillData(seat);
        };
        Report(1, score: 1);
        scores.UpdatePlayerLiveInfo("4", new PlayerLiveInfo(0, 0, 1000, 2_000_000, 0, 0, 0));
        foreach (NoteBase note in Notes) Frame(note.Time);
        Assert.Equal(2, drawn.Count);
        // User "4" has the highest score and sits on seat 3. The first draw is by lot, so its seat
        // is not checked.
        Assert.Equal(3, drawn[1]);
        Assert.Equal(ScoreRank.S, scores.Score.rank);
    }

    [Fact]
    public void A_life_that_is_used_up_plays_on()
    {
        StartParty(2);
        // One leap past the end of the chart misses all the notes. PlaysOn, set in StartParty,
        // keeps the live going at life 0.
        Frame(200);
        for (int i = 0; i < 5; i++) Frame(201 + i);
        Assert.Equal((0, LiveResult.Clear), (View.Life, Logic.Result));
    }

    private static string Taps(int from) => string.Concat(Enumerable.Range(from, 10).Select(static bar => $"#{bar:000}12:11111111\n"));

    /// <summary>
    /// The first player really plays the notes, which moves the song's time forward; the others
    /// only send figures with a total of 40 fever notes.
    /// </summary>
    private void Report(int player, int fever = 0, int score = 0)
    {
        if (player > 1) scores.UpdatePlayerLiveInfo($"{player}", new PlayerLiveInfo(0, 0, 1000, score, 0, fever, 40));
        else foreach (NoteBase note in Notes.Take(fever)) Frame(note.Time, (Began, 0));
    }

    private void StartParty(int players)
    {
        PartyTables.Load();
        MultiLiveBootData boot = PartyTables.BootData(PartyTables.Party(players));
        MusicScore chart = new Converter(Data).Convert(Tempo + Chart);
        told = new SceneObject("party").AddComponent<PartyRecorder>();
        (scores, skills) = (new MultiScoreLogic(Data), new MultiSkillLogic());
        Play(boot, chart, new LiveLogic(Data) { PlaysOn = true }, skills, scores, told);
        // The last skill goes to the highest score, which the skill logic can only learn from the
        // score logic.
        skills.MultiScoreLogic = scores;
    }
}
