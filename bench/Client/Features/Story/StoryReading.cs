using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;
using Velmo.Desktop;

namespace Velmo.Client.Bench.Features;

/// <summary>
/// A frame in which three people stand there and a line is being written: a twentieth of a sixtieth of a second at most, and no garbage. Before it,
/// the longest frames from the tap on a story to its first letter: two sixtieths at most.
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
[MemoryDiagnoser]
public class StoryReading : GalleryGame
{
    private const string Story = "first_evening_02";

    [GlobalSetup]
    public void Open()
    {
        Open(MenuScreenType.LiveTop);
        GameLoop.Current.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        CodeAhead.Compile(typeof(ScreenLayer).Assembly, typeof(GameLoop).Assembly, typeof(UserAccountData).Assembly);
        Stand(); // The menu's singer arrives.
        for (int round = 0; round < 3; round++)
        {
            ScreenLayerScenario screen = ScenarioUtility.PlayScenario("", "", Story, null);
            List<double> frames = [];
            while (!screen.Player.GetComponentsInChildren<TalkWindow>().Any(static it => it.VisibleLength > 0))
            {
                double start = WorkClock.Milliseconds;
                Step();
                frames.Add(WorkClock.Milliseconds - start);
                Thread.Sleep(5); // Files are read and unpacked beside the game.
            }

            Console.WriteLine($"// {frames.Count} frames to the first letter, the longest took {string.Join(", ", frames.OrderDescending().Take(4).Select(static it => $"{it:0.0}"))} ms");
            if (round == 2) Talk(screen.Player);
            else Leave(screen);
        }
    }

    [Benchmark]
    public void Frame() => Step();

    private void Leave(ScreenLayerScenario screen)
    {
        screen.FinishScreen();
        Stand();
    }

    private void Stand()
    {
        for (int i = 0; i < 120; i++)
        {
            Step();
            Thread.Sleep(5);
        }
    }

    /// <summary>Says one line for ever.</summary>
    private void Talk(ScenarioPlayer player)
    {
        ScenarioCharacterLayout.Side[] places = [ScenarioCharacterLayout.Side.Left, ScenarioCharacterLayout.Side.Center, ScenarioCharacterLayout.Side.Right];
        int[] people = [.. player.CurrentSceneData.AppearCharacters.Select(static it => it.Character2dId).Distinct().Take(places.Length)];
        player.AttachSceneData(new ScenarioSceneData
        {
            FirstLayout = [.. people.Select((who, i) => new ScenarioCharacterLayout { Character2dId = who, PositionSide = places[i] })],
            Snippets = [new ScenarioSnippet { Action = ScenarioSnippet.ActionType.Talk }],
            TalkData = [new ScenarioSnippetTalk { TalkCharacters = [new() { Character2dId = people[0] }], Body = new string('x', 90) }],
        });
        player.HasEverybody = true;
        player.CreateFirstLayout(() => player.Play(null));
        for (int i = 0; i < 60; i++) Step();
        TalkWindow window = player.GetComponentsInChildren<TalkWindow>().Single();
        window.WordInterval = 1;
        Console.WriteLine($"// {people.Length} people");
    }
}
