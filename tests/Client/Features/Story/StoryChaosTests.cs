using Effect = Velmo.ScenarioSnippetSpecialEffect.SpecialEffectType;
using Layout = Velmo.ScenarioSnippetCharacterLayout;

namespace Velmo.Client.Tests;

/// <summary>Stories that nobody would write, read in a way that nobody would read.</summary>
public class StoryChaosTests : StoryTest
{
    private static readonly string[] Gestures = ["", "m-one-pose_a", "m-two-pose_a"], Faces = ["", "default", "f_joy"];

    private Random random = new(7);

    [Fact]
    public void A_thousand_random_stories_come_to_an_end_and_leave_nothing_behind()
    {
        const int count = 1000, warm = 100;
        var alive = new List<AliveThings>();
        for (int i = 0; i < count; i++)
        {
            random = new Random(i);
            Story.Snippets = [];
            (Story.TalkData, Story.LayoutData, Story.SpecialEffectData, Story.SoundData) = ([], [], [], []);
            for (int steps = random.Next(1, 8); steps > 0; steps--) AddAnything();
            Player.IsPlayVoice = random.Next(2) == 0;
            Begin(random.Next(2) == 0 ? [Left] : [Left, Middle, Right]);
            ReadToItsEnd(i);
            Player.Unload();
            TakeErrors();
            if (i is warm or count - 1)
            {
                Step(300, 0.1);
                alive.Add(AliveThings.Now());
            }
        }

        AliveThings.CheckNoGrowth([.. alive]);
    }

    [Fact]
    public void A_damaged_story_ends_all_the_same()
    {
        Say("Two {{playerName}}").Motions = [new() { Character2dId = Left, MotionName = "nod", TimingSyncValue = 2 }];
        Act(new Layout { Character2dId = Left, Type = Layout.ActionType.Move, SideTo = ScenarioCharacterLayout.Side.Right });
        Hear(new ScenarioSnippetSound { Se = "SE_CANCEL", Duration = 0.1f });
        Story.FirstLayout = [new() { Character2dId = Left, PositionSide = ScenarioCharacterLayout.Side.Left }];
        string whole = Json.Write(Story);
        for (int i = 0; i < whole.Length; i++)
        {
            random = new Random(i);
            string damaged = i % 9 == 0 ? whole[..i] : $"{whole[..i]}{(char)random.Next(32, 126)}{whole[(i + 1)..]}";
            if (TryRead(damaged) is not { } story) continue;
            Player.AttachSceneData(story);
            Player.HasEverybody = true;
            Player.CreateFirstLayout(() => Player.Play(() => { }));
            Step(2, 0.1);
            ReadToItsEnd(i);
            TakeErrors();
        }
    }

    private static ScenarioSceneData? TryRead(string text)
    {
        try
        {
            return Json.Read<ScenarioSceneData>(text);
        }
        catch (System.Text.Json.JsonException)
        {
            return null;
        }
    }

    private T Any<T>() where T : struct, Enum => Enum.GetValues<T>()[random.Next(Enum.GetValues<T>().Length)];

    private T Any<T>(IReadOnlyList<T> from) => from[random.Next(from.Count)];

    private void AddAnything()
    {
        bool waits = random.Next(3) > 0;
        float delay = random.Next(3) == 0 ? random.NextSingle() : 0;
        switch (random.Next(7))
        {
            case 0 or 1:
                ScenarioSnippetTalk line = Say("Words enough", Any([Left, Middle, Right, 9, ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL]), delay, waits);
                (line.LipSync, line.MotionChangeFrom) = (Any<ScenarioSnippetTalk.LipSyncMode>(), Any<ScenarioSnippetTalk.MotionChangeFactor>());
                line.Motions = [new() { Character2dId = Any([Left, Right, 9]), MotionName = Any(Gestures), FacialName = Any(Faces), TimingSyncValue = random.Next(4) }];
                line.Voices = [new() { Character2dId = Any([0, Left, 9, ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL]), VoiceId = Any(["", "voice", "lost"]) }];
                (line.WhenFinishCloseWindow, line.RequirePlayEffect, line.RequirePlaySound) = (random.Next(2) == 0, random.Next(2) == 0, random.Next(2) == 0);
                break;
            case 2 or 3:
                Act(
                    new Layout
                    {
                        Type = Any<Layout.ActionType>(), Character2dId = Any([Left, Middle, Right, 9]), SideFrom = Any<ScenarioCharacterLayout.Side>(),
                        SideTo = Any<ScenarioCharacterLayout.Side>(), MotionName = Any(Gestures), FacialName = Any(Faces), MoveSpeedType = Any<Layout.LayoutMoveSpeedType>(),
                    },
                    waits, random.Next(2) == 0 ? ScenarioSnippet.ActionType.CharacerLayout : ScenarioSnippet.ActionType.CharacterMotion, delay);
                break;
            case 4:
                Hear(new ScenarioSnippetSound { Bgm = Any(["", "voice", "lost"]), Se = Any(["", "SE_CANCEL"]), Duration = random.NextSingle() }, delay, waits);
                break;
            case 5:
                Add(ScenarioSnippet.ActionType.SpecialEffect, Story.SpecialEffectData.Length, delay, waits);
                Story.SpecialEffectData =
                [
                    .. Story.SpecialEffectData,
                    new() { EffectType = Any<Effect>(), StringVal = Any(["", "lost", "Yes/No", "hologram"]), StringValSub = Any(["", "lost"]), Duration = random.NextSingle(), IntVal = Left },
                ];
                break;
            default:
                Add(Any<ScenarioSnippet.ActionType>(), 0, delay, waits);
                break;
        }
    }

    private void ReadToItsEnd(int seed)
    {
        const int most = 2000;
        for (int frames = 0; Player.IsPlaying; frames++)
        {
            Assert.True(frames < most, $"Story {seed} stands still");
            Step(1, 0.1);
            foreach (DialogBase dialog in Screens.SceneObject.GetComponentsInChildren<DialogBase>()) Answer(dialog);
            switch (random.Next(12))
            {
                case 0: Menu.OnClickAuto(); break;
                case 1: Menu.OnClickFastForward(); break;
                case 2: Menu.OnClickVisible(); break;
                case 3 when !Menu.IsHideUI: Menu.OnClickLog(); break;
                case 4: Press(Key.Escape); break;
                case 5: Press(Key.Space); break;
                default: Player.OnClickStory(); break;
            }
        }
    }

    private void Answer(DialogBase dialog)
    {
        if (dialog.CurrentState != DialogState.Show) return;
        if (dialog is Common2ButtonDialog question && random.Next(3) > 0) question.OnClickCancel();
        else if (dialog is AnswerChoiceDialog answers) answers.OnClick(0);
        else if (dialog is Common1ButtonDialog answer) answer.OnClickOK();
        else if (dialog is Common2ButtonDialog yes) yes.OnClickOK();
    }
}
