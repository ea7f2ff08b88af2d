using BenchmarkDotNet.Attributes;
using Velmo.Client.Bench.Live;

namespace Velmo.Client.Bench.Stage;

/// <summary>
/// What three thousand listeners cost the main thread in a frame, up to what a graphics card is told: through the eyes of one of them, from the steps at the side,
/// and from the stage. Needs "./play content look audience".
/// </summary>
[InProcess]
[MemoryDiagnoser]
public class FullHall
{
    private readonly DrawList list = new();
    private GameLoop game = null!;
    private Audience audience = null!;
    private Camera camera = null!;

    public enum Seat
    {
        FourthRow, Side, Stage,
    }

    [Params(Seat.FourthRow, Seat.Side, Seat.Stage)]
    public Seat From { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new GameLoop(static () => 0);
        game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        Templates.Library.AddAll(typeof(Audience).Assembly);
        audience = new SceneObject("audience").AddComponent<Audience>();
        audience.Load(Bundle.Open("data/look/audience.bundle") ?? throw new InvalidOperationException("./play content look audience"), poses: 7, bones: 10);
        audience.Seat([.. Enumerable.Range(0, 3000).Select(i => new Listener
        {
            Place = new Vector3(i % 50 * 0.64f - 16, HallPlan.Ground(4.5f + i / 50 * 0.6f), -4.5f - i / 50 * 0.6f), Pose = i % 7, Thing = i % (audience.ThingCount + 1), IsShown = true,
        })]);
        camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.IsOrthographic, camera.Far) = (false, 140);
        (camera.Transform.Position, Vector3 at) = From switch
        {
            Seat.FourthRow => (new Vector3(0, 1.5f, -8.9f), new Vector3(0, 2, 0)), Seat.Side => (new Vector3(-21, 6.5f, -28), new Vector3(2, 0.6f, -4)), _ => (new Vector3(0, 2.7f, 3), new Vector3(0, 1.5f, -16)),
        };
        camera.Transform.LookAt(at);
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    [Benchmark]
    public int Frame()
    {
        list.Clear();
        audience.AddTo(list, camera);
        return audience.Drawn.All;
    }
}
