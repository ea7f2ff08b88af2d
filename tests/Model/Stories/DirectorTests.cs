/*
 * Checks what the director makes of short scripts: poses, places, timing and the list of things to
 * load. Scripts.Direct puts a title and a place line before the given lines, reads them with the
 * words in Scripts.Words and returns a DirectedScene. In its Data, Snippets holds the steps in
 * playing order, and a step's ReferenceIndex points into the table for its action, such as
 * TalkData or LayoutData. Characters appear by number: Ann 1, Ben 2, Cy 3 and Guard 33.
 */
using ActionType = Velmo.ScenarioSnippet.ActionType;
using Layout = Velmo.ScenarioSnippetCharacterLayout.ActionType;
using Progress = Velmo.ScenarioSnippet.ProgressType;
using Side = Velmo.ScenarioCharacterLayout.Side;

namespace Velmo.Model.Tests;

public sealed class DirectorTests
{
    [Fact]
    public void Whoever_looks_elsewhere_turns_while_a_line_is_said()
    {
        ScenarioSceneData scene = Scripts.Direct("Ann left, Ben middle, Cy right", "Ben   Look there.", "Cy    Where?").Data;

        // Ben speaks first from the middle, so Ann on the left faces right, Cy on the right faces
        // left, and Ben needs no turn.
        Assert.All(scene.FirstLayout, who => Assert.Equal(who.PositionSide switch { Side.Left => "w-turn-right01", Side.Right => "w-turn-left01", _ => "" }, who.MotionName));
        // Only whoever looks elsewhere turns.
        ScenarioSnippet step = Assert.Single(scene.Snippets, static it => it.Action != ActionType.Talk);
        // When Cy speaks, Ben turns right. Ann already faces that way, so she gets no step of her
        // own.
        ScenarioSnippetCharacterLayout turn = scene.LayoutData[step.ReferenceIndex];
        Assert.Equal((2, "w-turn-right01", "default"), (turn.Character2dId, turn.MotionName, turn.FacialName));
        // Now together with a delay lets the turn happen during the line instead of holding it up.
        Assert.True(step is { ProgressBehavior: Progress.Now, Delay: > 0 });
    }

    [Fact]
    public void Whoever_has_turned_away_comes_back_only_to_speak()
    {
        ScenarioSceneData scene = Scripts.Direct("Ann left, Ben right", "        Ben turns away", "Ann   Are you cross?", "Ann   Ben?", "Ben   No.").Data;

        // The single entry is Ben's turning away; neither of Ann's lines brings him back.
        Assert.Equal("w-away-right01", Assert.Single(scene.LayoutData).MotionName);
        // His own line, the third, carries the turn to the left, towards Ann.
        Assert.Equal("w-turn-left01", scene.TalkData[2].Motions[0].MotionName);
    }

    [Fact]
    public void Whoever_sleeps_sleeps_on()
    {
        // Two things could disturb Cy: the speaker changes from Ann on the left to Ben on the
        // right, and the closing music makes people sing. One layout entry for Cy shows that
        // neither does.
        ScenarioSceneData scene = Scripts.Direct("Ann left, Cy middle, Ben right", "        Cy (asleep)", "Ann   Cy?", "Ben   Sing something.", "        music \"waltz\"").Data;

        Assert.Equal("face_asleep", Assert.Single(scene.LayoutData, static it => it.Character2dId == 3).FacialName);
    }

    [Fact]
    public void Three_people_stand_farther_apart_than_two()
    {
        ScenarioSceneData scene = Scripts.Direct("Ann left, Ben right", "Ann   Two.", "        Cy enters", "Cy    Three.", "        Cy leaves", "Ann   Two.").Data;

        Assert.All(scene.FirstLayout, static who => Assert.Equal(0, who.OffsetX));
        ScenarioSnippetCharacterLayout entrance = Assert.Single(scene.LayoutData, static it => it.Type == Layout.Apper);
        Assert.Equal((Side.Center, 0f), (entrance.SideTo, entrance.SideToOffsetX));
        // Ann and Ben step 170 outwards when Cy takes the middle, and return to 0 when Cy leaves.
        Assert.Equal([(1, -170f), (2, 170), (1, 0), (2, 0)], scene.LayoutData.Where(static it => it.Type == Layout.Move).Select(static it => (it.Character2dId, it.SideToOffsetX)));
    }

    [Fact]
    public void A_laugh_calms_down_by_itself_and_nobody_does_the_same_again_and_again()
    {
        ScenarioSceneData scene = Scripts.Direct("Ann left, Ben right", "Ann   (laugh) Ha.", "Ann   (laugh) Ha ha.", "Ben   Well.").Data;

        Assert.Equal(("w-happy-laugh01", "w-happy-laugh01_f"), (scene.TalkData[0].Motions[0].MotionName, scene.TalkData[0].Motions[0].FacialName));
        // The same gesture twice running is played once; the second line changes just the face.
        Assert.Equal(("", "face_laugh"), (scene.TalkData[1].Motions[0].MotionName, scene.TalkData[1].Motions[0].FacialName));
        // No line of the script asks for these. face_joy is the LastFace that Scripts.Words gives
        // the laugh, and face_calm follows it.
        Assert.Equal(["face_joy", "face_calm"], scene.LayoutData.Where(static it => it.Character2dId == 1).Select(static it => it.FacialName));
    }

    [Fact]
    public void Brackets_in_a_line_happen_at_their_letter()
    {
        ScenarioSnippetTalk line = Scripts.Direct("Ann left, Ben right", "Ann   {player}, (knock) listen. (Ben shy) There.").Data.TalkData[0];

        Assert.Equal("{{playerName}}, listen. There.", line.Body);
        // 18 is the place of "There." counted with {player} as its 8 letters, plus 10 for ",
        // listen. ". In the finished body, where the placeholder is longer, the same word begins
        // at 24.
        Assert.Equal([(1, "face_calm", 0f), (2, "face_shy", 18)], line.Motions.Select(static it => (it.Character2dId, it.FacialName, it.TimingSyncValue)));
        // The knock leaves no motion behind, only this flag on the line.
        Assert.True(line.RequirePlaySound);
    }

    /// <summary>What happens to the whole picture lets the rest wait, all else goes on side by side.</summary>
    [Fact]
    public void Only_pauses_and_changes_of_the_picture_hold_others_up()
    {
        ScenarioSceneData scene = Scripts.Direct("Ann left, Ben right", "Ann   One.", "        knock, Ann (shy), 1 s, black, place deck night, light day, black off, Ben leaves", "Ann   Two.").Data;

        Assert.True(scene.TalkData[0].WhenFinishCloseWindow);
        // Cuts out the steps from the knock up to the next spoken line, so steps outside this
        // stretch don't count.
        ScenarioSnippet[] between = [.. scene.Snippets.SkipWhile(static it => it.Action != ActionType.Sound).TakeWhile(static it => it.Action != ActionType.Talk)];
        Assert.Equal(
            [Progress.WaitFinished, Progress.Now, Progress.WaitFinished, Progress.WaitFinished, Progress.WaitFinished, Progress.WaitFinished, Progress.WaitFinished, Progress.WaitFinished],
            between.Select(static it => it.ProgressBehavior));
    }

    [Fact]
    public void Whoever_comes_and_goes_in_one_line_leaves_no_gap()
    {
        DirectedScene scene = Scripts.Direct("Ann left, Ben right", "Ann   One.", "        Cy enters, 1 s, Cy leaves", "Ann   Two.");

        Assert.Empty(scene.Faults);
        // Ann and Ben would make room for Cy; after the line both have to be back at 0.
        Assert.All(scene.Moments[^1].People, static who => Assert.Equal(0, who.OffsetX));
    }

    [Fact]
    public void A_story_that_ends_with_music_ends_with_singing()
    {
        ScenarioSceneData scene = Scripts.Direct("Ann left, Ben right, Guard middle", "Ann   One.", "        music \"waltz\"").Data;

        // Guard gets no motion, being marked IsExtra in Scripts.Words, while Ann and Ben sing.
        Assert.Equal(["w-happy-sing01", "w-happy-sing01", ""], scene.LayoutData.TakeLast(3).Select(static it => it.MotionName));
        // The step before the last is an empty one of 8 that leaves time for the song; the
        // blackout comes after it.
        Assert.Equal((ActionType.None, 8f), (scene.Snippets[^2].Action, scene.Snippets[^2].Delay));
        Assert.Equal(ScenarioSnippetSpecialEffect.SpecialEffectType.BlackOut, scene.SpecialEffectData[^1].EffectType);
    }

    [Fact]
    public void All_that_has_to_be_loaded_is_found()
    {
        ScenarioSceneData scene = Scripts.Direct(
            "Ann left", "Ann   One.", "        Ann wears stage, Guard enters, effect \"rain\", movie \"midnight\"", "Guard & Ann   Two.", "\"Radio\"   Three.", "All   Four.").Data;

        // Changing clothes adds a second entry for Ann, as both costumes have to be loaded. Its
        // name is her asset name with the clothes appended.
        Assert.Equal([(1, "chr_001"), (1, "chr_001_stage"), (33, "mob_033")], scene.AppearCharacters.Select(static it => (it.Character2dId, it.CostumeType)));
        Assert.Equal(["scenario/effect/rain", "scenario/movie/midnight"], scene.NeedBundleNames);
        // A single known speaker leaves the name empty, while a pair, a quoted name and All bring
        // their own text.
        Assert.Equal(["", "Guard & Ann", "Radio", "All"], scene.TalkData.Select(static it => it.WindowDisplayName));
        // The first talk character of a pair is the one named first; a quoted name has number 0.
        Assert.Equal([1, 33, 0, 900000], scene.TalkData.Select(static it => it.TalkCharacters[0].Character2dId));
    }

    [Fact]
    public void A_moment_is_enough_to_begin_in_the_middle()
    {
        DirectedScene scene = Scripts.Direct("Ann left, Ben right", "Ann   One.", "        Ben leaves, place deck night, music off", "Ann   (shy) Two.", "        still zoom 1.3", "Ann   Three.");

        // Lines count from the title, so 5 is "Two.", after the title, the place, "One." and the
        // stage directions.
        ScriptMoment moment = scene.Moments.First(static it => it.Line == 5);
        // A moment's Sequence leads to a snippet, and that snippet's ReferenceIndex to the spoken
        // line. Music that was turned off reads as silence.
        Assert.Equal(("deck_night", "silence", "Two."), (moment.Place, moment.Music, scene.Data.TalkData[scene.Data.Snippets[moment.Sequence].ReferenceIndex].Body));
        Assert.Equal("Ann", Assert.Single(moment.People).Person.Name);
        // The still keeps the face that Ann's last line gave her.
        Assert.Equal(("shy", "zoom 1.3"), (scene.Still.People[0].Face, scene.StillLook));
    }
}
