using Velmo.Client.Tests;
using BenchmarkDotNet.Attributes;
using Velmo.SUS;

namespace Velmo.Client.Bench.Live.Field;

/// <summary>
/// One frame of the fullest field: note speed 1 shows 4 s of a chart at once, here 64 taps and flicks in pairs and two winding holds. Notes,
/// ribbons and draw lists count, a graphics card does not. "Allocated" must stay empty.
/// </summary>
[MemoryDiagnoser]
[InProcess]
[WarmupCount(2)]
[IterationCount(5)]
public class FullField
{
    private readonly LiveSettingData settings = new() { NoteSpeed = 1 };
    private GameLoop game = null!;
    private LiveField field = null!;
    private NoteBase[] notes = [];
    private FieldListener listener = null!;
    private int frame;

    [GlobalSetup]
    public void Build()
    {
        double now = 0;
        game = new GameLoop(() => now += 1 / 60.0);
        game.Graphics.Device = new GraphicsDevice(IdleCard.FindFunction);
        SingletonManager.CreateInstance<SingletonManager>();
        Templates.Library.AddAll(typeof(LiveField).Assembly);
        new SceneObject("camera").AddComponent<Camera>().Transform.Position = new Vector3(0, 0, -10);

        string taps = string.Concat(Enumerable.Repeat("11", 15));
        string bars = string.Concat(Enumerable.Range(0, 2).Select(bar =>
            $"#{bar:000}16:00{taps}\n#{bar:000}18:00{taps}\n#{bar:000}58:0000{string.Concat(Enumerable.Repeat("1100", 7))}\n"));
        notes = new Converter(LiveBundleBuildData.Load())
            .Convert($"#BPM01: 120\n#00008:01\n{bars}#000320:0013330033003300\n#001340:3300330033000023\n#000390:0013330033003300\n#0013b0:3300330033000023")
            .NoteArray;
        field = Templates.Create<LiveField>();
        field.Setup(settings);
        field.CreateNotes(settings, notes);
        listener = new FieldListener(field);
        foreach (NoteBase note in notes) note.Listener = listener;
        for (int i = 0; i < 100; i++) Step();
    }

    [GlobalCleanup]
    public void End()
    {
        int pieces = field.GetComponentInChildren<NoteLineView>()!.Pieces.Length / 4;
        Console.WriteLine($"// {listener.Shown} notes, {pieces} pieces of ribbons, {game.Graphics.Device!.Statistics}");
        game.Dispose();
    }

    /// <summary>Time runs to and fro before the first note, so that the field stays as full as it is.</summary>
    [Benchmark]
    public void Step()
    {
        float time = ++frame % 100 * 0.001f;
        var now = new LiveFrame(frame, time, LiveConfig.GetNoteDisplayOffsetTime(settings.NoteSpeed));
        foreach (NoteBase note in notes)
            if (note.Time < time + now.Arrival) note.Excute(now);
        field.MoveNotes(time);
        game.Step();
    }
}
