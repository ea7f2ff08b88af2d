/*
 * Checks the counters that a player sees while a party plays: the fever gauge, the shared score
 * bar, the faces and the notices. Create loads the tables, sets up the counters for a party and
 * fills the shared scores array. A test then changes that array and hands it over, or calls the
 * counters directly, steps the frames and reads the views found under the scene object. Figures
 * must go into the array after Create, which overwrites all five entries.
 */
namespace Velmo.Client.Tests;

/// <summary>What a player sees of the others.</summary>
public sealed class MultiCountersTests : CountersTest
{
    private readonly LiveScore[] scores = new LiveScore[5];

    /// <summary>The fever begins at 0.7 of all notes, the super fever takes all. Whoever cannot get that sees a gauge that ends before it.</summary>
    [Theory]
    [InlineData(5, 0.35f, 0.441f)]
    [InlineData(5, 0.7f, 0.882f)]
    [InlineData(5, 0.85f, 0.941f)]
    [InlineData(5, 1f, 1f)]
    [InlineData(4, 0.35f, 0.5f)]
    [InlineData(4, 0.7f, 1f)]
    public void The_gauge_ends_at_what_the_party_can_reach(int players, float progress, float fill) =>
        Assert.Equal(fill, Create(players).SceneObject.GetComponentInChildren<MultiFeverView>()!.FillOf(progress), 0.0001f);

    /// <summary>Scores of 5, 3 and 2 parts that have reached rank B.</summary>
    [Fact]
    public void Each_player_has_their_part_of_the_bar()
    {
        MultiLiveCounters counters = Create(3);
        (scores[0].totalScore, scores[1].totalScore, scores[2].totalScore) = (500_000, 300_000, 200_000);
        // The scores add up to 1,000,000 and rank B fills 0.6 of the bar, so 500,000 gets 0.5 *
        // 0.6 = 0.3. The two free seats stay at 0.
        counters.UpdateMultiLiveScore(scores, ScoreRank.B, 0);
        Assert.Equal([0.3f, 0.18f, 0.12f, 0, 0], counters.SceneObject.GetComponentInChildren<PartyGauge>()!.Parts, new Near());
    }

    /// <summary>
    /// The member's own share of the fever notes sets the mode: 28 of 40 is 0.7, just enough for
    /// the fever, and 40 of 40 makes the super fever.
    /// </summary>
    [Theory]
    [InlineData(1000, 0, 40, PartyFace.FaceState.Well, FeverMode.None)]
    [InlineData(200, 28, 40, PartyFace.FaceState.Dying, FeverMode.Fever)]
    [InlineData(0, 40, 40, PartyFace.FaceState.Dead, FeverMode.SuperFever)]
    public void A_face_tells_of_life_and_fever(int life, int caught, int notes, PartyFace.FaceState state, FeverMode fever)
    {
        MultiLiveCounters counters = Create(2);
        (scores[1].life, scores[1].feverCount, scores[1].totalFeverCount) = (life, caught, notes);
        counters.UpdateMultiLiveScore(scores, ScoreRank.D, 0);
        Step(30);
        // The second seat's face is found by its frame colour, so the test does not rest on the
        // order of the views.
        PartyFace face = counters.SceneObject.GetComponentsInChildren<PartyFace>().First(static it => it.FrameColor == (Color)ColorUtility.GetMultiLivePlayerColor(1));
        Assert.Equal((state, fever), (face.State, face.Fever));
        counters.StartMultiLiveFeverMode(FeverMode.Fever);
        // The party's fever has just begun, yet the face of one who leaves must show none.
        counters.LeaveMultiLive(1);
        Step(30);
        Assert.Equal((PartyFace.FaceState.Gone, FeverMode.None), (face.State, face.Fever));
    }

    /// <summary>The word has the place of notices for 2.5 seconds.</summary>
    /// <param name="frame">That in which the skill fires. The fever begins in the second one.</param>
    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void A_skill_is_announced_after_the_word_of_a_fever(int frame)
    {
        MultiLiveCounters counters = Create(5);
        Transform notice = counters.SceneObject.GetComponentInChildren<MultiSkillTextView>()!.Transform;
        // At 60 frames a second the word takes 150 frames. The fever begins at i = 1, so 139
        // frames of it have passed when the loop ends and the notice is still hidden; 30 more go
        // beyond the word. The skill lasts 300 frames and is still active then.
        for (int i = 0; i < 140; i++)
        {
            if (i == frame) counters.UpdateMultiLiveSkill(1, ScoreUp(seconds: 5), 0);
            if (i == 1) counters.StartMultiLiveFeverMode(FeverMode.Fever);
            Step();
        }

        Assert.Equal(Vector3.Zero, notice.LocalScale);
        Step(30);
        Assert.Equal(Vector3.One, notice.LocalScale);
    }

    /// <summary>More than one player ever shows. Too few digits would be an error in each frame.</summary>
    [Fact]
    public void Five_scores_fit_the_display()
    {
        MultiLiveCounters counters = Create(5);
        for (int i = 0; i < 5; i++) scores[i].totalScore = 9_999_999;
        counters.UpdateMultiLiveScore(scores, ScoreRank.S, 0);
        Assert.Equal(5, counters.SceneObject.GetComponentInChildren<PartyGauge>()!.Parts.Count(static part => part > 0.19f));
    }

    [Fact]
    public void Figures_make_no_garbage()
    {
        MultiLiveCounters counters = Create(5);
        counters.StartMultiLiveFeverCharge();
        Assert.Equal(0, GarbageOf(() =>
        {
            // Combo and score change in each run, so the counters cannot get by with the text they
            // already show.
            for (int i = 0; i < 5; i++) (scores[i].combo, scores[i].totalScore, scores[i].totalComboCount) = (scores[i].combo + 1, scores[i].totalScore + 1234, 300);
            counters.UpdateMultiLiveScore(scores, ScoreRank.A, 1234);
            counters.UpdateMultiLiveFeverCharge(0.8f, FeverMode.Fever);
        }));
    }

    private MultiLiveCounters Create(int players)
    {
        PartyTables.Load();
        MultiLiveCounters counters = Make<MultiLiveCounters>();
        MultiLiveBootData boot = PartyTables.BootData(PartyTables.Party(players));
        counters.Setup(boot, boot.LiveSettingData);
        Array.Fill(scores, new LiveScore { life = 1000 });
        return counters;
    }

    private sealed class Near : IEqualityComparer<float>
    {
        public bool Equals(float x, float y) => MathF.Abs(x - y) < 0.001f;

        /// <summary>
        /// Two floats that are nearly equal may have different hashes, so one value for all keeps
        /// the hash in line with Equals.
        /// </summary>
        public int GetHashCode(float value) => 0;
    }
}
