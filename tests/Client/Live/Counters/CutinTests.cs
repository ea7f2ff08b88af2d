/*
 * Checks when the pairs of character cards slide in during a live, in what order, and that they go
 * away again. The constructor loads a manager with two cut-ins; a test calls SetupScore to fix the
 * marks for a chart's total combo and then reports combos through PlayCombo. Seen tells which
 * effects are visible. A cut-in is used up when it plays, and Clear brings both back.
 */
namespace Velmo.Client.Tests;

public class CutinTests : WidgetTest
{
    private readonly CutinManager manager;

    public CutinTests()
    {
        var card = new CutinCardData("music/jacket/jacket_ferry", "", "jacket_ferry", 1);
        var cutin = new CutinData(new MasterIngameCutinCharacters(), card, card with { SkillLevel = 2 });
        manager = Make<CutinManager>();
        manager.Setup(new FreeLiveBootData { LiveEventData = new LiveEventData { Cutins = [cutin, cutin] } }, isEnableCutIn: true);
        manager.Load();
    }

    /// <summary>
    /// Effects are told apart by scale, not by being active: a width of zero counts as hidden. The
    /// common start of the name is cut off, which leaves "l" or "r".
    /// </summary>
    private string Seen => string.Join(' ', manager.GetComponentsInChildren<CutinEffect>()
        .Where(static it => it.Transform.LocalScale.X > 0).Select(static it => it.Name["fx_cutIn_".Length..]));

    [Theory]
    [InlineData(95, "10 19 28 38 48 57 66 76 86")]
    [InlineData(4, "0 1 2 3 4")]
    public void They_come_at_every_tenth_of_the_chart(int total, string marks)
    {
        var found = new List<int>();
        manager.SetupScore(new LiveScore { totalComboCount = total });
        for (int combo = 0; combo <= total; combo++)
        {
            manager.Clear();
            // A combo beyond every mark comes first, so that the next call is a change of count,
            // even for 0.
            manager.PlayCombo(new LiveScore { combo = total + 1 });
            manager.PlayCombo(new LiveScore { combo = combo });
            if (Seen.Length > 0) found.Add(combo);
        }

        Assert.Equal(marks, string.Join(' ', found));
    }

    [Fact]
    public void The_second_card_comes_a_second_later_and_a_retry_brings_all_back()
    {
        manager.SetupScore(new LiveScore { totalComboCount = 100 });
        Assert.Equal("l", Reach(10));
        Do("wait 1.1");
        Assert.Equal("l r", Seen);
        Do("wait 2");
        Assert.Equal("", Seen);
        // The same combo reported again plays nothing; it has to leave the mark and return.
        Assert.Equal("", Reach(10));
        Reach(0);
        Assert.Equal("l", Reach(10));
        Do("wait 3");
        // Both cut-ins have been played by now, so the mark at 20 finds none left.
        Assert.Equal("", Reach(20));

        manager.Clear();
        Assert.Equal("l", Reach(10));
        manager.Clear();
        Assert.Equal("", Seen);
    }

    [Fact]
    public void Praise_comes_in_gold()
    {
        CutinView view = manager.GetComponentInChildren<CutinView>()!;
        var card = new CutinCardData("music/jacket/jacket_ferry", "", "jacket_ferry", 1);
        view.Execute(new CutinData(new MasterIngameCutinCharacters(), card, card));
        view.Execute(new CutinData(new MasterIngameCutinCharacters(), card, card, CutinData.CutinType.Outstanding));
        Do("wait 1.1");
        // The second call replaces the first at once, so no plain card remains among the gold
        // ones.
        Assert.Equal("yellow_l yellow_r", Seen);
    }

    [Fact]
    public void Cards_and_skills_leave_no_garbage()
    {
        SkillTextView notice = Make<SkillTextView>();
        notice.Setup(new FreeLiveBootData());
        var skill = new SkillData(1, new MasterSkill { descriptionSpriteName = "score_up" }, 1);
        Assert.Equal(0, GarbageOf(Play));

        void Play()
        {
            // Clearing first makes every round alike, since the cut-ins would otherwise run out.
            // The 200 frames, over three seconds, let both cards come and go.
            manager.Clear();
            manager.SetupScore(new LiveScore { totalComboCount = 100 });
            manager.PlayCombo(new LiveScore { combo = 10 });
            notice.Execute(skill);
            Step(200);
        }
    }

    private string Reach(int combo)
    {
        manager.PlayCombo(new LiveScore { combo = combo });
        return Seen;
    }
}
