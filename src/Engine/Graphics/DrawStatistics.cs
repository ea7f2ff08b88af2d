namespace Velmo.Engine;

/// <summary>What a frame took to draw, and why each draw call ended.</summary>
public sealed class DrawStatistics
{
    private readonly int[] ends = new int[Enum.GetValues<BatchEnd>().Length];

    public int DrawCalls { get; private set; }

    public int Vertices { get; internal set; }

    /// <summary>Bytes of textures that went to the graphics card.</summary>
    public long TextureBytes { get; internal set; }

    public int EndedBy(BatchEnd reason) => ends[(int)reason];

    public override string ToString()
    {
        string reasons = string.Join(", ", Enum.GetValues<BatchEnd>().Where(it => EndedBy(it) > 0).Select(it => $"{it} {EndedBy(it)}"));
        return $"{DrawCalls} draw calls ({reasons}), {Vertices} vertices, {TextureBytes} texture bytes";
    }

    internal void Count(BatchEnd reason)
    {
        DrawCalls++;
        ends[(int)reason]++;
    }

    internal void Clear()
    {
        Array.Clear(ends);
        (DrawCalls, Vertices, TextureBytes) = (0, 0, 0);
    }
}
