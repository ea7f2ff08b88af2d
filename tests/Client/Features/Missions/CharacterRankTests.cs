/*
 * Checks how gained character points are shown: by a row of notes, by the dialog that holds it and
 * by the rank-up screen. The constructor sets up a small table of ranks and collects the sounds
 * asked for; each test then steps through frames and looks at the outcome. StateOf puts a layout
 * into words such as "1/3 1", so that a whole animation can be compared as a list of states.
 */
namespace Velmo.Client.Tests;

public sealed class CharacterRankTests : ScreenTest
{
    private readonly List<string> sounds = [];

    /// <summary>Three points make the second rank, five more the third and highest.</summary>
    public CharacterRankTests()
    {
        // The totals count from the very beginning: 0, 3 and 8 make the first rank three points
        // long and the second five.
        MasterDataManager.Instance.Data.levels = new()
        {
            [MasterLevel.LEVEL_TYPE_CHARACTER] = new[] { 0, 3, 8 }
                .Select(static (exp, i) => new MasterLevel { levelType = MasterLevel.LEVEL_TYPE_CHARACTER, level = i + 1, totalExp = exp })
                .ToDictionary(static level => level.level),
        };
        SoundManager.Instance.Asked += sounds.Add;
    }

    /// <summary>How many notes are lit, of how many, and the rank beside them.</summary>
    [Theory]
    [InlineData(1, 5, "1/3 1, 2/3 1, 3/3 1, 3/3 2, 1/5 2, 2/5 2", 1)]
    [InlineData(2, 3, "2/3 1, 3/3 1, 3/3 2, 0/5 2", 1)]
    [InlineData(4, 4, "1/5 2, 2/5 2, 1/5 2", 0)]
    [InlineData(8, 10, "5/5 3", 2)]
    public void Points_are_counted_across_ranks(int start, int end, string states, int newRanks)
    {
        CharacterRankExpLayout layout = Templates.Create<CharacterRankExpLayout>(Manager.SceneObject);
        layout.RankBadge = Templates.Create<UIPartsCharacterRankBadge>(Manager.SceneObject);
        bool isFinished = false;
        layout.Play(start, end, () => isFinished = true);
        List<string> seen = [];
        // The limit of 1200 frames ends the loop even if the layout never reports its end.
        for (int frame = 0; !isFinished && frame < 1200; frame++)
        {
            // Only changes are noted. From 1 to 5 the row fills to 3/3, the rank turns to 2 while
            // the row is still full, and then five notes begin anew, with 5 - 3 = 2 lit at the
            // end.
            if (seen.LastOrDefault() != StateOf(layout)) seen.Add(StateOf(layout));
            Step();
        }

        Assert.Equal(states, string.Join(", ", seen));
        // Going from 8 to 10 leaves the state at 5/5 3 and still gives two cues.
        Assert.Equal(newRanks, sounds.Count(static cue => cue == "SE_RANKUP"));
        Assert.False(layout.IsPlay());
    }

    /// <summary>Nobody taps; one tap shows the end for two seconds; another one closes at once.</summary>
    [Theory]
    [InlineData(0, 2.6, 4.5)]
    [InlineData(1, 2.3, 2.8)]
    [InlineData(2, 0.5, 1)]
    public void The_dialog_of_a_gain_closes_by_itself_and_once(int taps, double opened, double closed)
    {
        // A count instead of a flag, because a second call has to be noticed.
        int finished = 0;
        CharacterRankExpRewardDialog dialog = Manager.Show1ButtonDialog<CharacterRankExpRewardDialog>(() => finished++)!;
        dialog.Setup(1, 0, 4);
        Step(20);
        for (int i = 0; i < taps; i++) dialog.OnClickScreen();
        // Four points are one beyond the 3 that the second rank needs, so the tap has to jump to
        // one of five.
        if (taps == 1) Assert.Equal("1/5 2", StateOf(dialog.GetComponentsInChildren<CharacterRankExpLayout>().Single()));
        if (taps < 2)
        {
            // With the 20 frames already passed, this stops 20 frames before the time given as
            // opened. The step after it ends 40 frames past closed, so both checks keep some
            // distance from the exact moment.
            Step((int)(opened * 60) - 40);
            Assert.Equal(0, finished);
        }

        Step((int)((closed - opened) * 60) + 60);
        Assert.Equal(1, finished);
        Step(200);
        Assert.Equal(1, finished);
        TakeErrors(); // No pictures.
    }

    [Fact]
    public void Whoever_celebrates_a_rank_gets_control_back_when_the_screen_has_gone()
    {
        string finished = "";
        Manager.AddScreen(MenuScreenType.CharacterRankUp);
        ScreenLayerCharacterRankUp screen = Manager.GetLayerComponent<ScreenLayerCharacterRankUp>(MenuScreenType.CharacterRankUp)!;
        // The callback notes whether the screen is still active at the moment of the call, and
        // appending would show a second call as well.
        screen.SetData(new()
        {
            masterCharacterRank = new() { power1BonusRate = 1.5f }, prevRank = 1, currentRank = 2,
            OnFinished = () => finished += screen.SceneObject.ActiveSelf ? "too early" : "gone",
        });
        Step(30);
        Assert.Equal("", finished);
        screen.GetComponentInChildren<RankUpCharacter>()!.OnClickButton();
        Step(30);
        Assert.Equal("gone", finished);
    }

    private static string StateOf(CharacterRankExpLayout layout)
    {
        RankExpIcon[] icons = [.. layout.GetComponentsInChildren<RankExpIcon>()];
        // The rank is read from the picture of its digit, whose name carries the number after the
        // first underscore.
        string rank = layout.RankBadge!.GetComponentsInChildren<Velmo.UI.AtlasImage>().First(static it => it.Name == "number1").SpriteName.Split('_')[1];
        // A note counts as lit while its enableImageObj is active.
        return $"{icons.Count(static icon => icon.SceneObject.FindDeep("enableImageObj")!.ActiveSelf)}/{icons.Length} {rank}";
    }
}
