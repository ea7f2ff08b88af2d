using System.Globalization;
using Velmo.Shared;

namespace Velmo.Engine;

public enum EmitterShape
{
    /// <summary>From one point, in all directions of the plane.</summary>
    Point,

    /// <summary>From anywhere within an ellipse, outwards.</summary>
    Circle,

    /// <summary>From the edge of an ellipse, outwards.</summary>
    Ring,

    /// <summary>From anywhere within a box, upwards.</summary>
    Box,

    /// <summary>From one point, upwards, within an angle.</summary>
    Cone,

    /// <summary>From anywhere within a ball, outwards.</summary>
    Ball,
}

/// <summary>Where particles begin and which way they fly.</summary>
public sealed class Emitter
{
    public EmitterShape Shape { get; set; }

    /// <summary>The middle of the shape, from its object.</summary>
    public Vector3 Position { get; set; }

    /// <summary>Width, height and depth of the whole shape.</summary>
    public Vector3 Size { get; set; } = Vector3.One;

    /// <summary>Of a cone, between its sides.</summary>
    public float Degrees { get; set; } = 30;

    /// <summary>Written "Box 2400 1400": the shape, its width and its height.</summary>
    public static Emitter Parse(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (words.Length != 3 || !Enum.TryParse(words[0], ignoreCase: true, out EmitterShape shape)) throw new FormatException($"\"{text}\" is no Emitter");
        return new Emitter
        {
            Shape = shape,
            Size = new Vector3(float.Parse(words[1], CultureInfo.InvariantCulture), float.Parse(words[2], CultureInfo.InvariantCulture), 1),
        };
    }

    internal (Vector3 Place, Vector3 Direction) Next(ref SeededRandom random)
    {
        float turn = random.NextFloat() * MathF.Tau;
        var around = new Vector3(MathF.Cos(turn), MathF.Sin(turn), 0);
        switch (Shape)
        {
            case EmitterShape.Circle:
                return (Position + around * Size / 2 * MathF.Sqrt(random.NextFloat()), around);
            case EmitterShape.Ring:
                return (Position + around * Size / 2, around);
            case EmitterShape.Box:
                var within = new Vector3(random.NextFloat(), random.NextFloat(), random.NextFloat());
                return (Position + (within - new Vector3(0.5f)) * Size, Vector3.UnitY);
            case EmitterShape.Cone:
                float aside = float.DegreesToRadians(Degrees) * (random.NextFloat() - 0.5f);
                return (Position, new Vector3(MathF.Sin(aside), MathF.Cos(aside), 0));
            case EmitterShape.Ball:
                float height = random.NextFloat() * 2 - 1;
                Vector3 outwards = around * MathF.Sqrt(1 - height * height) + new Vector3(0, 0, height);
                return (Position + outwards * Size / 2 * MathF.Cbrt(random.NextFloat()), outwards);
            default:
                return (Position, around);
        }
    }
}
