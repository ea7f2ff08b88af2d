/*
 * Checks how the steps of a story follow one another and how they move people. Each test writes
 * its steps with the helpers of StoryTest, begins, lets time pass and then looks at Ends, at the
 * window or at the people. The constructor also notes each step with the time at which the player
 * turns to it. Many waits are set just before and just after a change, so altering a duration in
 * the player means working out the numbers here again.
 */
using Side = Velmo.ScenarioCharacterLayout.Side;

namespace Velmo.Client.Tests;

public class StoryStepsTests : StoryTest
{
    private readonly List<(ScenarioSnippet Step, double At)> begun = [];

    public StoryStepsTests() => Player.OnChangeCurrentSnippet = step => begun.Add((step, Time.Now));

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void A_step_that_waits_comes_after_the_longest_of_those_before_it(bool isFast, double after)
    {
        // These three are reached at once, whatever their own delay is. The fourth waits for the
        // longest, so it begins after 2 seconds and not after 1 + 2; fast forward drops the delays
        // and it begins at 0.
        foreach (float delay in (float[])[1, 2, 0]) Pause(delay, waits: false);
        Pause(0);
        double start = Time.Now;
        Begin();
        if (isFast) Menu.OnClickFastForward();
        Wait(2.2);
        Assert.All(begun[..3], it => Assert.Equal(start, it.At));
        Assert.InRange(begun[3].At - start, after, after + 0.05);
        Wait(0.3);
        Assert.Equal(1, Ends);
    }

    [Fact]
    public void Whatever_is_wrong_with_a_step_it_ends_and_the_story_goes_on()
    {
        // Index 7 lies outside the talk data, which holds one line in the end. Nobody with the
        // number 77 was dressed, and 99 is no known action.
        Add(ScenarioSnippet.ActionType.Talk, 7, 0, waits: true);
        Add(ScenarioSnippet.ActionType.Selectable, 0, 0, waits: true);
        Add((ScenarioSnippet.ActionType)99, 0, 0, waits: true);
        Act(new ScenarioSnippetCharacterLayout { Character2dId = 77, Type = ScenarioSnippetCharacterLayout.ActionType.Apper, MotionName = "nod" });
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, Type = (ScenarioSnippetCharacterLayout.ActionType)99 });
        Say("", who: 77).TalkCharacters = [];
        Begin();
        Wait(0.5);
        // The last line is empty but still waits for its reader, so this click is needed to end
        // the story.
        Window.OnClick();
        Wait(0.5);
        Assert.Equal(1, Ends);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void Who_is_still_on_the_way_is_waited_for_but_not_for_ever()
    {
        Act(new ScenarioSnippetCharacterLayout { Character2dId = 5, Type = ScenarioSnippetCharacterLayout.ActionType.ShakeX });
        Begin();
        // Has to come after Begin, which sets it to true. Person 5 was never dressed, so the step
        // waits until the player gives up, somewhere between 7.5 and 8.5 seconds.
        Player.HasEverybody = false;
        Wait(7.5);
        Assert.Equal(0, Ends);
        Wait(1);
        Assert.Equal(1, Ends);
        Assert.Contains("onErrorCharacterLoaded! characterId=5", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void A_line_that_takes_the_place_of_another_ends_it()
    {
        Say("First", waits: false);
        Say("Second", waits: false, delay: 0.2f);
        Pause(0);
        Begin();
        Wait(1);
        Assert.Equal("Second", Window.Words);
        // One click is enough: "Second" starts at 0.2 seconds and its six letters take 0.36, so it
        // is complete by now. The pause waits for both lines, so the story could not end if
        // "First" were still open.
        Window.OnClick();
        Wait(0.5);
        Assert.Equal(1, Ends);
    }

    [Theory]
    [InlineData(Side.Left, Side.LeftOver, 0.4, 0.5)]
    [InlineData(Side.Left, Side.Left, 0.15, 0.25)]
    public void Who_leaves_fades_on_the_last_of_the_way(Side from, Side to, double fadesAt, double goneAt)
    {
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, Type = ScenarioSnippetCharacterLayout.ActionType.Hide, SideFrom = from, SideTo = to });
        Begin(Left);
        Step(2);
        Assert.Equal(-350, People[Left].CurrentPosition.X);
        // Looks 0.03 seconds before the fade, then 0.07 seconds into it, then 0.17 seconds after
        // its start, when the 0.1 seconds of fading are over.
        Wait(fadesAt - 0.03);
        Assert.Equal(1, People[Left].ModelColor.A);
        Wait(0.1);
        Assert.InRange(People[Left].ModelColor.A, 0.01, 0.99);
        Wait(goneAt - fadesAt);
        Assert.Equal(ScenarioModelView.DisplayStatus.Hide, People[Left].CurrentDisplayStatus);
        // Somebody who leaves without changing sides stays at -350 while fading; the other ends at
        // -1779.2.
        Assert.Equal(to == from ? -350 : -(960 + 819.2f), People[Left].CurrentPosition.X, 1);
    }

    [Theory]
    [InlineData(false, 0.5)]
    [InlineData(true, 0.25)]
    public void Who_reads_fast_sees_people_move_in_half_the_time(bool isFast, double seconds)
    {
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, Type = ScenarioSnippetCharacterLayout.ActionType.Move, SideFrom = Side.Left, SideTo = Side.Right, SideToOffsetX = 50 });
        Story.Snippets[0].Delay = 0.1f;
        Begin(Left);
        if (isFast) Menu.OnClickFastForward();
        // Fast forward drops the delay of 0.1 seconds as well, so there is less to wait before the
        // movement starts.
        Wait(isFast ? 0.02 : 0.12);
        Wait(seconds / 2);
        // The way goes from -350 to 350 + 50 = 400, so its middle is 25, and the range allows 125
        // to either side.
        Assert.InRange(People[Left].CurrentPosition.X, -100, 150);
        Wait(seconds / 2 + 0.03);
        Assert.Equal(400, People[Left].CurrentPosition.X);
    }

    [Fact]
    public void Two_shakes_of_one_person_end_each_for_itself()
    {
        foreach (var speed in (ScenarioSnippetCharacterLayout.LayoutMoveSpeedType[])[ScenarioSnippetCharacterLayout.LayoutMoveSpeedType.Fast, ScenarioSnippetCharacterLayout.LayoutMoveSpeedType.Normal])
            Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, Type = ScenarioSnippetCharacterLayout.ActionType.ShakeX, MoveSpeedType = speed }, waits: false);
        Begin(Left);
        Wait(0.3);
        Assert.NotEqual(Vector3.Zero, People[Left].ShakePosition);
        Wait(0.4);
        Assert.Equal(0, Ends);
        Wait(0.4);
        // The shake must be exactly zero, so neither of the two may leave a remainder behind when
        // it ends.
        Assert.Equal((1, Vector3.Zero), (Ends, People[Left].ShakePosition));
    }

    [Fact]
    public void Other_clothes_wait_until_somebody_appears_in_them()
    {
        // Dress adds the clothes to Clothes alone. People[Left] still shows the first ones until
        // the player exchanges the entry in the dictionary it was given.
        ScenarioModelView other = Dress(Left, "other");
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, CostumeType = "other", Type = ScenarioSnippetCharacterLayout.ActionType.None });
        // Clothes that do not exist change nothing: the person keeps "other".
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, CostumeType = "lost", Type = ScenarioSnippetCharacterLayout.ActionType.None });
        Pause(1);
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, Type = ScenarioSnippetCharacterLayout.ActionType.Apper, SideFrom = Side.Center, SideTo = Side.Center });
        Begin(Left);
        Wait(0.5);
        Assert.Equal(ScenarioModelView.DisplayStatus.Hide, Clothes["clothes_1"].CurrentDisplayStatus);
        Assert.Equal((other, ScenarioModelView.DisplayStatus.NoneAppear), (People[Left], other.CurrentDisplayStatus));
        Wait(1);
        Assert.Equal(ScenarioModelView.DisplayStatus.Appear, other.CurrentDisplayStatus);
    }

    [Fact]
    public void A_tap_shortens_the_wait_for_a_sound_but_none_for_a_line()
    {
        Hear(new ScenarioSnippetSound { Se = "SE_CANCEL", Duration = 5 });
        Hear(new ScenarioSnippetSound { Se = "SE_DECIDE1" }, delay: 5);
        Pause(0);
        Say("Late", delay: 2);
        Begin();
        Wait(0.1);
        Heard.Clear();
        Player.OnClickWaitSkip();
        Wait(0.1);
        // The second sound still waits for its own delay of 5 seconds, so one skip shortens one
        // wait and does not run on into the next.
        Assert.Equal(["SE_CANCEL"], Heard);
        Player.OnClickWaitSkip();
        Wait(1);
        // The second skip leads up to the line, whose delay of 2 seconds then runs in full:
        // nothing after 1 second, "Late" after 2.1. Without the skips it would take about 12.
        Assert.Equal("", Window.Words);
        Wait(1.1);
        Assert.Equal("Late", Window.Words);
    }
}
