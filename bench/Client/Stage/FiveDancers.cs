using System.Text;
using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;

namespace Velmo.Client.Bench.Stage;

/// <summary>
/// A frame of five people who dance and sing, on the main thread, from the timeline to what a graphics card is told: poses, mouths, and hair and skirts that swing. Beside
/// it the same without anything that swings. Needs "./play content look models".
/// </summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(8)]
[MemoryDiagnoser]
public class FiveDancers
{
    private static readonly int[] People = [2, 6, 16, 21, 26];

    private GameLoop game = null!;
    private double now;

    [Params(true, false)]
    public bool Swings { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new GameLoop(() => now);
        game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        Templates.Library.AddAll(typeof(CharacterModel).Assembly);
        var score = new StringBuilder("length 60\n");
        TimelineDirector director = new SceneObject("show").AddComponent<TimelineDirector>();
        Bundle? bundle = null;
        for (int i = 0; i < People.Length; i++)
        {
            bundle = Bundle.Open(FormattableString.Invariant($"data/look/models/{People[i]:00}.bundle")) ?? throw new InvalidOperationException("./play content look models");
            CharacterModel dancer = DressedPerson.Assemble(bundle, 1.6f, i);
            dancer.PauseSpringBone(!Swings);
            director.Bind($"Character{i}", dancer.SceneObject);
            score.Append(FormattableString.Invariant($"dance Character{i}\n  0 60 point,wave beats 120 at {i - 2},0\nsing Character{i}\n"));
            for (int beat = 0; beat < 120; beat++) score.Append(FormattableString.Invariant($"  {beat * 0.5f} 0.4 {"ka mi su ne to".Split(' ')[beat % 5]}\n"));
        }

        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Near, camera.Transform.LocalPosition, camera.Transform.LocalEulerAngles) = (false, 0.1f, new Vector3(0, 1, 6), new Vector3(0, 180, 0));
        DressedPerson.AddLights();
        director.Timeline = TimelineFile.Read(bundle!, "dance", Encoding.UTF8.GetBytes(score.ToString()));
        director.End = TimelineEnd.Loop;
        director.Play();
        for (int i = 0; i < 300; i++) Frame();
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public void Frame()
    {
        now += 1 / 60.0;
        game.Step();
    }
}
