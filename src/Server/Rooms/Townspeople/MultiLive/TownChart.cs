/*
 * Turns a song's chart into the ascending moments at which something has to be hit, and the range
 * of notes that charges the fever. Read looks up the difficulty's row, ReadText unpacks the chart
 * text from its bundle, and TimesOf spreads a joined note over its judged moments. Without a text,
 * the row's note count is spread evenly instead.
 */
using System.IO.Compression;
using Kt;
using Velmo.SUS;

namespace Velmo.Server.Rooms;

/// <summary>What townspeople know of a chart: when something has to be hit, and what of it charges the fever.</summary>
internal sealed record TownChart(float[] Times, int FeverFrom, int FeverTo, int Id)
{
    private const int TicksPerBar = 8;
    private const int HeaderSize = 4;
    private const float FeverCharge = 0.9f;

    /// <summary>For a song whose chart cannot be read.</summary>
    private const float PlainLength = 90;

    /// <summary>
    /// Relies on Times being in ascending order.
    /// </summary>
    public float End => Times.Length == 0 ? 0 : Times[^1];

    public static TownChart Read(GameContent content, int song, MusicDifficulty difficulty)
    {
        MasterMusicDifficulty? known = content.Lookup.musicDifficulties!.Values.FirstOrDefault(row => row.musicId == song && row.MusicDifficulty == difficulty);
        int id = known?.id ?? 0;
        if (ReadText(content, song, difficulty) is not { } text)
        {
            // With 8 notes they fall at 0, 11.25 and so on up to 78.75, and the fever runs from
            // index 4 up to, but without, 6.
            int count = known?.noteCount ?? 0;
            return new TownChart([.. Enumerable.Range(0, count).Select(note => PlainLength * note / count)], count / 2, count * 3 / 4, id);
        }

        Chart chart = ChartReader.Read(text);
        // Sorted after flattening, since moments inside a long note can come after the start of
        // the next one, and the fever range is given as indexes.
        float[] times = [.. chart.Join(TicksPerBar).SelectMany(note => TimesOf(chart, note)).Order()];
        // A missing event lies at float.MaxValue. When both are missing, both counts take in all
        // notes and the fever range is empty.
        float begin = TimeOf(chart, EventType.FeverBegin), start = TimeOf(chart, EventType.FeverStart);
        // With the begin at 40 and the start at 60, charging ends at 40 + 20 * 0.9 = 58.
        return new TownChart(times, CountBefore(begin), CountBefore(begin + ((start - begin) * FeverCharge)), id);

        int CountBefore(float time) => times.Count(note => note < time);
    }

    private static IEnumerable<float> TimesOf(Chart chart, ChartNote note)
    {
        float[] inside = [.. note.Ticks.Select(tick => tick.time), .. note.Points.Where(point => point.Category == NoteCategory.Connection).Select(chart.TimeOf)];
        // The start counts for one. With two moments inside and a JudgedCount of 4, 4 > 3 leaves
        // one over, which is the end.
        bool hasEnd = note.JudgedCount > inside.Length + 1;
        return [chart.TimeOf(note.Start), .. inside, .. hasEnd ? [chart.TimeOf(note.End!)] : Array.Empty<float>()];
    }

    private static float TimeOf(Chart chart, EventType type) =>
        chart.Events.FirstOrDefault(mark => mark.EventType == type) is { } mark ? chart.Tempo.At(mark.Bar, mark.Rhythm, mark.Beat).time : float.MaxValue;

    /// <summary>
    /// Null when there is no bundle or no entry for the difficulty, which sends Read to the even
    /// spread. A damaged archive throws instead.
    /// </summary>
    private static string? ReadText(GameContent content, int song, MusicDifficulty difficulty)
    {
        if (content.FindBundle(AssetBundleNames.GetLiveMusicScoreName($"{song:0000}_01")) is not { } path) return null;
        byte[] file = File.ReadAllBytes(path);
        // Works in place on all but the header, and has to come before the archive is opened over
        // the same bytes.
        BundleHeader.Scramble(file.AsSpan(HeaderSize));
        using var archive = new ZipArchive(new MemoryStream(file, HeaderSize, file.Length - HeaderSize), ZipArchiveMode.Read);
        if (archive.GetEntry($"{difficulty}.txt") is not { } entry) return null;
        using var reader = new StreamReader(entry.Open());
        return reader.ReadToEnd();
    }
}
