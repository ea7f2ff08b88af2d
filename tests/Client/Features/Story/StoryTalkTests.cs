/*
 * Checks lines of talk as a story plays them: the pace of the letters, the gestures and mouths of
 * those who speak, auto mode, the player's name and the log. The tests write lines with Say, begin
 * with the speakers already standing there, and compare times, motion names or mouth values. The
 * times rest on two numbers, about 0.2 seconds for the window to open and 0.06 seconds for a
 * letter.
 */
namespace Velmo.Client.Tests;

public class StoryTalkTests : StoryTest
{
    [Fact]
    public void Forty_letters_are_there_after_two_seconds_and_two_fifths()
    {
        Say(new string('x', 40));
        Begin();
        Wait(0.25);
        Game.Devices.KeyUp(Key.Space); // Nothing that would touch the line.
        Wait(2.25);
        // After 2.5 seconds the letters have had 2.3, and 2.3 / 0.06 is about 38. All forty need
        // 0.2 + 2.4 = 2.6 seconds, so they are there at 2.7.
        Assert.InRange(Window.VisibleLength, 37, 39);
        Wait(0.2);
        Assert.Equal(40, Window.VisibleLength);
    }

    [Theory]
    [InlineData(ScenarioSnippetTalk.MotionChangeFactor.Text, 5, false, "m-one-pose_a m-two-pose_a")]
    [InlineData(ScenarioSnippetTalk.MotionChangeFactor.Text, 5, true, "m-one-pose_a")]
    [InlineData(ScenarioSnippetTalk.MotionChangeFactor.PlayTime, 0.3, false, "m-one-pose_a m-two-pose_a")]
    public void Gestures_come_with_letters_or_seconds_and_not_after_a_tap(ScenarioSnippetTalk.MotionChangeFactor by, float when, bool taps, string seen)
    {
        ScenarioSnippetTalk line = Say("Ten letters and more");
        line.MotionChangeFrom = by;
        line.Motions =
        [
            new() { Character2dId = Left, MotionName = "m-one-pose_a", FacialName = "default" },
            new() { Character2dId = Left, MotionName = "m-two-pose_a", FacialName = "default", TimingSyncValue = when },
        ];
        Begin(Left);
        Wait(0.25);
        HashSet<string> played = [People[Left].Model!.CurrentMotionName];
        // The tap falls before the second gesture is due and completes the line, which must drop
        // that gesture.
        if (taps) Window.OnClick();
        // Looks at the motion after each step, because one that came and went between two longer
        // waits would be missed.
        for (int i = 0; i < 90; i++)
        {
            Step();
            played.Add(People[Left].Model!.CurrentMotionName);
        }

        // Motions that lead from one pose to another have "_to_" in their names and are not
        // counted.
        Assert.Equal(seen, string.Join(' ', played.Where(static it => !it.Contains("_to_"))));
    }

    [Fact]
    public void A_movement_that_would_come_after_the_line_is_dropped()
    {
        // Due at 2 seconds, but the line is clicked away after 1. The wait then goes on to 3
        // seconds, well past that time, to show that the movement does not come after all.
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, MotionName = "nod" }, waits: false, ScenarioSnippet.ActionType.CharacterMotion, delay: 2);
        Say("Yes", delay: 0.1f, waits: false);
        Begin(Left);
        Wait(1);
        Window.OnClick();
        Wait(2);
        Assert.Equal((1, ""), (Ends, People[Left].Model!.CurrentMotionName));
    }

    [Theory]
    [InlineData(Left)]
    [InlineData(ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL)]
    public void Mouths_go_with_the_letters(int who)
    {
        Say(new string('x', 30), who);
        Begin(Left, Right);
        float widest = 0;
        for (int i = 0; i < 60; i++)
        {
            Step();
            widest = Math.Max(widest, Value(People[Left].Model!, "PARAM_MOUTH_OPEN_Y"));
        }

        Assert.InRange(widest, 0.5f, 1);
        // With Left as the speaker the other mouth has to stay shut; when the line belongs to all,
        // both move.
        Assert.Equal(who != Left, Value(People[Right].Model!, "PARAM_MOUTH_OPEN_Y") > 0);
        Window.OnClick();
        Wait(1);
        Assert.Equal(0, Value(People[Left].Model!, "PARAM_MOUTH_OPEN_Y"), 2);
    }

    [Fact]
    public void Whoever_sang_between_two_lines_closes_their_mouth_for_the_next()
    {
        Act(new ScenarioSnippetCharacterLayout { Character2dId = Left, MotionName = "m-sing-pose_a" }, action: ScenarioSnippet.ActionType.CharacterMotion);
        Pause(0.5f);
        // The line belongs to Right, so Left's mouth is not closed by a line of their own but
        // because another one begins.
        Say("Lovely", Right);
        Begin(Left, Right);
        Wait(0.4);
        TakeErrors(); // A paper person has no such motion.
        Assert.True(Value(People[Left].Model!, "PARAM_MOUTH_OPEN_Y") > 0);
        Wait(1);
        Assert.Equal(0, Value(People[Left].Model!, "PARAM_MOUTH_OPEN_Y"), 2);
    }

    /// <summary>Somebody else is told each level a moment later, and does the same.</summary>
    [Fact]
    public void A_lone_mouth_takes_another_level_with_each_half_letter()
    {
        const double halfLetter = 0.03;
        Say(new string('x', 30));
        Begin(Left, Right);
        Model2DVoice other = People[Right].Model!.Voice!;
        // Takes Right's mouth out of the player's hands, so that it follows the values set below.
        other.LipControlMode = Model2DVoice.LipMode.Manual;
        while (Window.VisibleLength == 0) Step(1, halfLetter);
        for (int i = 1; i <= 12; i++)
        {
            float before = Value(People[Left].Model!, "PARAM_MOUTH_OPEN_Y");
            other.SetValue(ScenarioPlayer.LipLevels[i]);
            Step(1, halfLetter);
            // Right gets the level that Left already has, so after the step Right must stand where
            // Left stood before it. Twelve rounds cover six letters.
            Assert.Equal(before, Value(People[Right].Model!, "PARAM_MOUTH_OPEN_Y"), 3);
        }
    }

    [Theory]
    [InlineData("voice", Left, 0.5)]
    [InlineData("nobody has it", Left, 0.5)]
    [InlineData("", Left, 3)]
    [InlineData("voice", 77, 3)] // Nobody is there to say it.
    public void By_itself_the_next_line_comes_after_the_voice_or_the_reader(string voice, int speaker, double after)
    {
        // A voice gives way after half a second, even when no such sound exists. Without a voice,
        // or with a speaker who is not there, the reader gets 3 seconds.
        Player.IsPlayVoice = true;
        Say("ABC").Voices = [new() { Character2dId = speaker, VoiceId = voice }];
        Begin(Left);
        Menu.OnClickAuto();
        // Opening takes 0.2 seconds and three letters 0.18. The first look is 0.15 seconds before
        // the line should end, the second half a second after.
        Wait(0.2 + 0.18 + after - 0.15);
        Assert.False(Window.TakesClicks && Ends > 0);
        Assert.Equal(0, Ends);
        Wait(0.25 + 0.3 + 0.1);
        Assert.Equal(1, Ends);
        TakeErrors();
    }

    [Fact]
    public void A_player_may_be_called_anything()
    {
        // The name looks like markup, but must be shown letter for letter in the window and in the
        // log, at both places of the line.
        UserDataManager.Instance.information = new() { userGamedata = new() { name = "<size=9>" } };
        Say("Hello, {{playerName}}. Is it {{playerName}}?");
        Begin();
        Wait(0.3);
        Assert.Equal("Hello, <size=9>. Is it <size=9>?", Window.Words);
        Menu.OnClickLog();
        Wait(0.2);
        Assert.Contains("Hello, <size=9>. Is it <size=9>?", ReadableTexts.All.Select(static it => it.Content));
    }

    [Fact]
    public void The_log_opens_at_the_newest_line_and_forgets_the_story_before()
    {
        for (int i = 0; i < 12; i++) Say($"Line {i}", waits: false);
        Story.TalkData[3].Body = "This one is so long that it needs\ntwo rows, and then\na third";
        Begin();
        Wait(0.3);
        TalkLogWindowCell[] cells = [.. Player.SceneObject.GetComponentsInChildren<TalkLogWindowCell>(includeInactive: true)];
        Assert.Equal((12, 170f, true), (cells.Length, cells[0].GetCellHeight(), cells[3].GetCellHeight() > 170));
        // A cell lies below the sum of the heights before it, so the long fourth line has to push
        // the fifth further down.
        Assert.Equal(cells[..4].Sum(static it => it.GetCellHeight()), -cells[4].RectTransform.AnchoredPosition.Y);

        Press(Key.Space); // Completes the line.
        Menu.OnClickLog();
        Wait(0.3);
        // A position of 0 is the lower end of the list, where the newest line stands.
        Assert.Equal(0, Player.SceneObject.GetComponentsInChildren<CustomScrollRect>()[0].NormalizedPosition.Y, 3);
        // While the log is open the key must not reach the complete line behind it, or that line
        // would end and its words would go.
        Press(Key.Space);
        Assert.NotEqual("", Window.Words);
        Press(Key.Escape);
        Wait(0.3);
        Assert.DoesNotContain("Line 10", ReadableTexts.All.Select(static it => it.Content));

        Player.AttachSceneData(Story);
        Step();
        Assert.Empty(Player.SceneObject.GetComponentsInChildren<TalkLogWindowCell>(includeInactive: true));
    }

    [Fact]
    public void A_voice_in_the_log_gives_way_to_the_next_one()
    {
        Sounds.Load("speech", SilentSounds.Write(["speech"], seconds: 5));
        for (int i = 0; i < 2; i++) Say($"Line {i}", waits: false).Voices = [new() { VoiceId = "speech" }];
        Player.IsPlayVoice = true;
        Begin();
        Wait(0.3);
        Menu.OnClickLog();
        Wait(0.3);
        TalkLogWindowCell[] cells = [.. Player.SceneObject.GetComponentsInChildren<TalkLogWindowCell>()];
        foreach (TalkLogWindowCell cell in cells)
        {
            cell.OnClickVoiceButton();
            // Exactly the cell clicked last shows the stop icon. The sound lasts 5 seconds, so the
            // one before has not simply run out.
            Assert.Equal([cell], cells.Where(static it => it.SceneObject.FindDeep("iconStop")!.ActiveSelf));
        }

        Assert.True(Window.IsFinishVoice); // Nor does the story wait for its own.
    }
}
