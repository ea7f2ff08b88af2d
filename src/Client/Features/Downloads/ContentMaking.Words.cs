using System.Diagnostics;

namespace Velmo;

/// <summary>What players read meanwhile.</summary>
public sealed partial class ContentMaking
{
    /// <summary>How much must have been made before anybody can say how long the rest takes.</summary>
    private const float LeastShare = 0.03f;

    /// <summary>By the first word of a step's name.</summary>
    private static readonly (string WordingKey, string[] Steps)[] Works =
    [
        ("MSG_MAKING_HARBOUR", ["title", "picture", "backdrop", "place", "scenes", "map", "world", "thing"]),
        ("MSG_MAKING_SONGS", ["song", "loop", "band", "music", "sounds"]),
        ("MSG_MAKING_CARDS", ["pictures", "reveal", "blink", "phrase", "draw"]),
        ("MSG_MAKING_SINGERS", ["person", "standing", "small", "model", "clothes", "dances", "voice", "calls", "lines"]),
        ("MSG_MAKING_STAGE", ["stage", "hall", "lamps", "show", "movie"]),
    ];

    private string activity = "MSG_MAKING_BEGINS";
    private (long Time, float Progress)? start;

    /// <summary>Such as "Painting the harbour · about 3 minutes". Empty once all is there, and as long as it may be.</summary>
    public static string Words => Current is { IsFinished: false, start: not null } making
        ? $"{WordingManager.Get(making.activity)} · {making.TimeLeft}"
        : "";

    private string TimeLeft
    {
        get
        {
            if (start is not var (time, first) || progress - first < LeastShare) return WordingManager.Get("MSG_MAKING_LONG");
            double minutes = Stopwatch.GetElapsedTime(time).TotalMinutes * (1 - progress) / (progress - first);
            return minutes <= 1 ? WordingManager.Get("MSG_MAKING_SHORT") : string.Format(null, WordingManager.Get("MSG_MAKING_MINUTES"), Math.Ceiling(minutes));
        }
    }

    private void Note(float value, string step)
    {
        start ??= (Stopwatch.GetTimestamp(), value);
        progress = value;
        string kind = step.Split(' ')[0];
        if (Array.Find(Works, it => it.Steps.Contains(kind)).WordingKey is { } key) activity = key;
    }
}
