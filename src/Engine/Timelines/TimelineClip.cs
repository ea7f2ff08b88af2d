namespace Velmo.Engine;

/// <summary>A section of a track. Its time, length and content can be changed; that counts when the timeline is started next.</summary>
public sealed class TimelineClip(string name, double start, double length)
{
    public string Name { get; } = name;

    /// <summary>Seconds.</summary>
    public double Start { get; set; } = start;

    public double Length { get; set; } = length;

    public double End => Start + Length;

    /// <summary>Seconds in which it comes. Where it begins before the one before it ends, they blend in any case.</summary>
    public double FadeIn { get; set; }

    public double FadeOut { get; set; }

    /// <summary>Seconds of its content that are left out at the beginning.</summary>
    public double From { get; set; }

    public double Speed { get; set; } = 1;

    /// <summary>What its track plays here.</summary>
    public object? Content { get; set; }

    /// <summary>The clip's end belongs to whatever comes next.</summary>
    public bool Contains(double time) => time >= Start && time < End;

    /// <summary>Where its content is at a moment of the timeline.</summary>
    public double ContentTime(double time) => From + (Math.Clamp(time, Start, End) - Start) * Speed;
}
