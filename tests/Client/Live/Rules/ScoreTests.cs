/*
 * Checks what notes are worth and how skills, combos and lost life change it. Most tests set up
 * skills or master data first, then Start a chart and read the score or life from View; the order
 * matters because the chart is played with what was set before. Others drive SkillLogic or the
 * gauge alone. A chart's 442,000 points are shared evenly among its notes, so the number of taps
 * sets the worth of each.
 */
using static Velmo.Engine.TouchPhase;

namespace Velmo.Client.Tests;

public sealed class ScoreTests : LiveTest
{
    /// <summary>Deck power 100,000 at play level 26 is worth 442,000.</summary>
    [Fact]
    public void A_thousand_notes_are_worth_442_points_each()
    {
        Start(string.Concat(Enumerable.Range(0, 100).Select(bar => $"#{bar:000}12:{string.Concat(Enumerable.Repeat("11", 10))}\n")));
        foreach (NoteBase note in Notes) Frame(note.Time, (Began, 0));
        // The last tap is at 199.8 s, so this frame lies well past the end and lets the live
        // finish.
        Frame(300);
        Assert.Equal((442_000, 442_000f, 1000, 1000, ScoreRank.S), (
            View.Score.totalScore, View.Score.baseTotalScore, View.Score.maxCombo, View.Score.justPerfectCount, View.Score.rank));
        Assert.Equal(LiveResult.AllParfect, Logic.Result);
    }

    /// <summary>Skills fire at 0 and 1 s; the first of four taps, each worth 110,500, comes at 2 s.</summary>
    [Theory]
    [InlineData("rate 50 5, rate 30 5", 0f, 215_474)]
    [InlineData("rate 50 5, rate 30 5", 0.06f, 172_380)]
    [InlineData("fixed 100 5, fixed 20 5", 0f, 110_620)]
    [InlineData("rate 50 2", 0f, 110_500)]
    [InlineData("rate 50 2.01", 0f, 165_750)]
    public void Skills_multiply_rates_and_add_points(string skills, float late, int score)
    {
        // Both rates together give 110,500 * 1.5 * 1.3, which falls just short of 215,475 in
        // floats and is cut to 215,474. A tap 0.06 s late is a Great and earns 0.8 of that. Where
        // only one skill is given, the second mark fires nothing.
        BootData.LiveEventData.Skills = [.. skills.Split(", ").Select(Skill)];
        Start("#00012:4141\n#00112:11111111");
        // Both skills fire in this one step, yet each counts from the time of its mark. A skill of
        // 2 s from 0 s is therefore over when the tap comes at 2 s, and one of 2.01 s is not.
        Logic.OnUpdate(1.99f);
        Frame(2 + late, (Began, 0));
        Assert.Equal(score, View.Score.totalScore);

        static SkillData Skill(string text)
        {
            string[] parts = text.Split(' ');
            return ScoreSkill(parts[0], int.Parse(parts[1]), float.Parse(parts[2], System.Globalization.CultureInfo.InvariantCulture));
        }
    }

    [Theory]
    [InlineData(34.99f, 1.5f)]
    [InlineData(35f, 1f)]
    public void A_skill_of_five_seconds_is_gone_after_five_seconds(float time, float factor)
    {
        var logic = new SkillLogic();
        // The skill starts at 30 s, and its end at 35 s no longer belongs to it.
        logic.ActivateSkill(ScoreSkill("rate", 50, 5).SkillEffects[0], 30);
        logic.Update(time);
        Assert.Equal(factor, logic.ScoreFactor);
    }

    [Theory]
    [InlineData(NoteResult.Good, NoteResult.Good)]
    [InlineData(NoteResult.Great, NoteResult.JustPerfect)]
    [InlineData(NoteResult.Perfect, NoteResult.JustPerfect)]
    public void A_skill_betters_what_is_good_enough(NoteResult before, NoteResult after)
    {
        var logic = new SkillLogic();
        // The named result is the lowest that is raised: Great and Perfect become JustPerfect,
        // Good stays.
        logic.ActivateSkill(Create(new() { skillEffectType = "judgment_up", activateNotesJudgmentType = "great" }, "fixed", 0, 5).SkillEffects[0], 0);
        Assert.Equal(after, logic.UpdateResult(before));
    }

    /// <summary>The life skill fires at 1 s, before anything is lost, and again at 3 s.</summary>
    [Fact]
    public void Life_comes_back_up_to_the_limit()
    {
        MasterSkillEffect heal = new() { skillEffectType = "life_recovery" };
        // Create writes into the effect it is given, so the second call replaces the details of
        // the shared heal. The 300 still counts because SkillData has taken its values by then.
        BootData.LiveEventData.Skills = [Create(heal, "fixed", 300, 0), Create(heal, "fixed", 5000, 0)];
        Start("#00012:0041\n#00112:1100\n#00112:0041");
        Frame(1);
        Assert.Equal(1300, View.Life);
        // Two frames are needed, as a miss is reported one frame after its window is seen to have
        // closed. It costs 80, from 1300 to 1220.
        Frame(2.2f);
        Frame(2.3f);
        Assert.Equal(1220, View.Life);
        Frame(3);
        Assert.Equal(2000, View.Life);
    }

    /// <summary>
    /// The gauge also fills between ranks: 350 lies halfway from 300 to 400 and gets 0.825. Scores
    /// above the top rank stop at 1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 0.45f)]
    [InlineData(350, 0.825f)]
    [InlineData(400, 0.9f)]
    [InlineData(9999, 1)]
    public void Each_rank_has_its_place_on_the_gauge(int score, float fill) =>
        Assert.Equal(fill, ScoreGaugeCalculator.Create(400, 300, 200, 100).CalculateGaugeProgress(score), 0.0001f);

    /// <summary>Eight taps, each worth 55,250. The third combo is above every step; then life runs out, and the last tap is played all the same.</summary>
    [Fact]
    public void Combos_and_used_up_lives_change_what_notes_are_worth()
    {
        Master.Data.ingameComboScoreFactors = [new(1, 1), new(2, 1.1f)];
        // Makes a single miss use up the whole life.
        Master.Data.ingameNotes![1].damageMiss = 1000;
        Start("#00112:1111111111111111");
        foreach (float time in (float[])[2, 2.25f, 2.5f]) Frame(time, (Began, 0));
        // By now the four taps from 2.75 to 3.5 s have run out unplayed, and they give the four
        // zeros. The last tap then earns a tenth, 5,525.
        Frame(3.7f);
        Frame(3.75f, (Began, 0));
        Assert.Equal(
            ["score +55250", "score +60775", "score +55250", "score +0", "score +0", "score +0", "score +0", "score +5525"],
            View.Told.Where(line => line.StartsWith("score", StringComparison.Ordinal)));
    }

    private static SkillData ScoreSkill(string kind, int value, float seconds) => Create(new() { skillEffectType = "score_up" }, kind, value, seconds);

    /// <summary>
    /// Builds a skill with one effect that has details for level 1 only. It changes the effect
    /// passed in.
    /// </summary>
    private static SkillData Create(MasterSkillEffect effect, string kind, int value, float seconds)
    {
        effect.skillEffectDetails =
            [new() { level = 1, activateEffectValueType = kind, activateEffectValue = value, activateEffectDuration = seconds }];
        return new SkillData(1, new MasterSkill { skillEffects = [effect] }, 1);
    }
}
