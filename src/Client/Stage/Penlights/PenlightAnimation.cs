using System.Runtime.InteropServices;

namespace Velmo.Live;

/// <summary>
/// A movement that a single penlight repeats in each bar. Templates write it out: "rotateZ 0:-0.5 0.5:0.5 1:-0.5, positionY 0:0 0.25:0.1 0.5:0".
/// </summary>
public sealed class PenlightAnimation
{
    private const int Steps = 128;

    private static readonly Curve Rest = Curve.Parse("0:0"), Always = Curve.Parse("0:1");

    /// <summary>To the front, in radians.</summary>
    public Curve RotateX { get; init; } = Rest;

    /// <summary>To the side, in radians.</summary>
    public Curve RotateZ { get; init; } = Rest;

    /// <summary>In metres.</summary>
    public Curve PositionY { get; init; } = Rest;

    /// <summary>The light is on above a half.</summary>
    public Curve Active { get; init; } = Always;

    /// <summary>How often it comes in a bar.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>How much later than the others somebody may be, in bars.</summary>
    public float OffsetTime { get; init; } = 0.05f;

    /// <exception cref="FormatException">It names something that a movement does not have, or is no curve.</exception>
    public static PenlightAnimation Parse(string text)
    {
        Dictionary<string, string> words = text.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(static part => part.Split(' ', 2)).ToDictionary(static part => part[0], static part => part.ElementAtOrDefault(1) ?? "");
        var read = new PenlightAnimation
        {
            RotateX = Take("rotateX") ?? Rest, RotateZ = Take("rotateZ") ?? Rest, PositionY = Take("positionY") ?? Rest, Active = Take("active") ?? Always,
            Speed = Take("speed")?.At(0) ?? 1, OffsetTime = Take("offsetTime")?.At(0) ?? 0.05f,
        };
        return words.Count == 0 ? read : throw new FormatException($"A penlight has no \"{words.Keys.First()}\"");

        Curve? Take(string name) => words.Remove(name, out string? keys) ? Curve.Parse(keys.Contains(':') ? keys : "0:" + keys) : null;
    }

    /// <summary>A bar from left to right, as shaders read it.</summary>
    public Texture CreateTexture()
    {
        var numbers = new Half[Steps * 4];
        for (int i = 0; i < Steps; i++)
        {
            float time = (float)i / Steps;
            ((ReadOnlySpan<Half>)[(Half)RotateX.At(time), (Half)RotateZ.At(time), (Half)PositionY.At(time), (Half)Active.At(time)]).CopyTo(numbers.AsSpan(i * 4));
        }

        var texture = new Texture(Steps, 1, TextureFormat.RgbaHalf) { Name = "penlight", IsRepeating = true };
        texture.Write(MemoryMarshal.AsBytes(numbers.AsSpan()));
        return texture;
    }
}
