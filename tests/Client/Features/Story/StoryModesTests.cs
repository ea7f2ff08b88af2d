namespace Velmo.Client.Tests;

public class StoryModesTests : StoryTest
{
    private int readToTheEnd;

    public StoryModesTests()
    {
        UseShippedTexts();
        WordingManager.ForceInit();
        Player.OnStoryEnd = () => readToTheEnd++;
    }

    private Common2ButtonDialog? Question => Screens.SceneObject.GetComponentsInChildren<Common2ButtonDialog>().SingleOrDefault(static it => it.CurrentState < DialogState.PlayCloseAnimation);

    [Fact]
    public void Taps_and_keys_turn_the_pages()
    {
        for (int i = 0; i < 3; i++) Say($"Line {i} is not read to its end");
        Begin();
        Wait(0.4);
        foreach (Action turn in (Action[])[Tap, () => Press(Key.Space), () => Press(Key.Enter)])
        {
            Assert.False(Window.IsEndShowWords());
            turn();
            Assert.True(Window.IsEndShowWords());
            turn();
            Wait(0.1);
        }

        Wait(0.4);
        Assert.Equal((1, 1), (Ends, readToTheEnd));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)] // With the words hidden by the reader before.
    public void Who_is_asked_whether_to_skip_can_go_on_reading(bool isHidden)
    {
        Say("A line that is long enough");
        Begin();
        Wait(0.4);
        if (isHidden) Menu.OnClickVisible();
        else Menu.OnClickAuto();
        Press(Key.Escape);
        Wait(0.3);
        Assert.True(Menu.IsHideUI && !Menu.IsAutoMode);
        Press(Key.Escape);
        Wait(0.3);
        Assert.Equal((false, false, 0), (Menu.IsHideUI, Menu.IsAutoMode, Ends));
        Assert.True(Window.TakesClicks);
    }

    [Fact]
    public void A_skipped_story_ends_once_and_silently()
    {
        Player.IsPlayVoice = true;
        Hear(new ScenarioSnippetSound { Se = "SE_CANCEL", Duration = 1 }, waits: false);
        Say("Never read");
        Pause(1);
        Begin();
        Wait(0.4);
        Menu.OnClickSkip();
        Menu.OnClickSkip();
        Wait(0.3);
        Question!.OnClickOK();
        Wait(3);
        Assert.Equal((1, 0, false), (Ends, readToTheEnd, Player.IsPlaying));
    }

    [Fact]
    public void Nothing_new_begins_behind_the_log()
    {
        Pause(1);
        Say("Which half?");
        Begin();
        Wait(0.9);
        Menu.OnClickLog();
        Wait(1);
        Assert.Empty(Window.Words);
        Press(Key.Escape);
        Assert.Equal("Which half?", Window.Words);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_story_does_not_end_behind_the_question_or_the_log(bool isLog)
    {
        Pause(1);
        Begin();
        Wait(0.9);
        if (isLog) Menu.OnClickLog();
        else Menu.OnClickSkip();
        Wait(1);
        Assert.Equal(0, Ends);
        if (isLog) Press(Key.Escape);
        else Question!.OnClickCancel();
        Wait(0.1);
        Assert.Equal((1, 1), (Ends, readToTheEnd));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(false, 1)]
    public void A_name_that_is_still_to_be_asked_is_asked_when_the_story_is_skipped(bool isAhead, int ends)
    {
        if (!isAhead) Add(ScenarioSnippet.ActionType.InputName, 0, 0, waits: false);
        Say("Who are you?");
        if (isAhead) Add(ScenarioSnippet.ActionType.InputName, 0, 0, waits: true);
        Begin();
        Wait(0.4);
        foreach (InputNameDialog first in Names()) first.OnClickOK();
        Wait(0.3);
        Menu.OnClickSkip();
        Wait(0.3);
        Question!.OnClickOK();
        Wait(0.3);
        Assert.Equal(ends, Ends);
        foreach (InputNameDialog asked in Names()) asked.OnClickOK();
        Wait(0.3);
        Assert.Equal(1, Ends);

        InputNameDialog[] Names() => [.. Screens.SceneObject.GetComponentsInChildren<InputNameDialog>()];
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_reads_by_themselves_does_so_in_the_next_story(bool skips)
    {
        Say("ABC");
        Begin();
        Wait(0.4);
        Menu.OnClickAuto();
        if (skips)
        {
            Menu.OnClickSkip();
            Wait(0.3);
            Question!.OnClickOK();
        }

        Wait(4);
        Assert.Equal(1, Ends);
        Player.AttachSceneData(Story);
        Player.HasEverybody = true;
        Player.CreateFirstLayout(null);
        Assert.True(Menu.IsAutoMode);
        Menu.OnClickAuto();
        Say("DEF");
        Player.Play(null);
        Wait(0.4);
        Window.OnClick();
        Window.OnClick();
        Window.OnClick();
        Wait(0.4);
        Window.OnClick();
        Window.OnClick();
        Wait(0.5); // The last one has left it off for other tests.
        Assert.False(Player.IsPlaying);
    }

    [Fact]
    public void The_words_can_be_hidden_until_the_next_tap()
    {
        Say("A line that is long enough");
        Begin();
        Wait(0.4);
        Menu.OnClickVisible();
        Wait(0.3);
        Assert.False(Window.TakesClicks);
        Tap();
        Wait(0.3);
        Assert.True(Window.TakesClicks);
        Assert.False(Window.IsEndShowWords());
    }
}
