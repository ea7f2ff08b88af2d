/*
 * Measures a frame in which the first Counting of 200 texts get a new number. Open builds the
 * texts and runs the measured method itself to warm up.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Texts;

/// <summary>A frame that shows 200 texts. The column "Allocated" must stay empty.</summary>
[MemoryDiagnoser]
[ShortRunJob]
public class TextFrames
{
    private readonly char[] digits = new char[16];
    private GameLoop game = null!;
    private Text[] texts = null!;
    private int score;

    /// <summary>How many of them change in every frame.</summary>
    [Params(0, 20, 200)]
    public int Counting { get; set; }

    [GlobalSetup]
    public void Open()
    {
        game = new GameLoop(() => 0);
        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        texts = [.. Enumerable.Range(0, 200).Select(_ => new SceneObject("text", canvas.SceneObject, isRect: true).AddComponent<Text>())];
        foreach (Text text in texts) text.Content = "港の灯 1,182,450";
        // Many different numbers are shown beforehand, so that buffers can grow before the
        // measurement.
        for (int i = 0; i < 10_000; i++) Frame();
    }

    [GlobalCleanup]
    public void Close() => game.Dispose();

    [Benchmark]
    public void Frame()
    {
        // 7919 has no factor in common with 1,000,000, so the score takes each value once before
        // it repeats.
        score = (score + 7919) % 1_000_000;
        // The numbers stay between 1,000,000 and 2,000,198, so they have seven digits throughout.
        for (int i = 0; i < Counting; i++)
        {
            (1_000_000 + score + i).TryFormat(digits, out int length, "N0");
            texts[i].SetContent(digits.AsSpan(0, length));
        }

        game.Step();
    }
}
