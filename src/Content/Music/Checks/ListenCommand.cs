/*
 * Composes and mixes the chosen songs in parallel and writes sounds, text and picture for each
 * into one folder. Run picks the pages and prints the results; Write does all the work for one
 * song and returns its lines of the report.
 */
using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>Writes songs as files that any player opens: whole, short, and in four parts, with a picture and the checks beside each.</summary>
internal static class ListenCommand
{
    /// <summary>Songs whose names contain one of the given words, or all; "threads=3" leaves room for others.</summary>
    public static int Run(IReadOnlyList<string> args)
    {
        const string threads = "threads=", folder = "data/listen";
        // The first such argument counts, and without one all processors are used. What is not a
        // number throws here, and 0 throws when the options are made.
        int most = args.Where(arg => arg.StartsWith(threads, StringComparison.Ordinal)).Select(arg => int.Parse(arg[threads.Length..])).FirstOrDefault(Environment.ProcessorCount);
        List<string> words = [.. args.Where(arg => !arg.StartsWith(threads, StringComparison.Ordinal))];
        // Upper and lower case matter, and one matching word is enough.
        List<SongPage> pages = [.. SongReader.ReadAll().Where(page => words.Count == 0 || words.Exists(word => page.Name.Contains(word, StringComparison.Ordinal)))];
        Directory.CreateDirectory(folder);

        // Each song fills only its own place, so no lock is needed and the lines come out in the
        // order of the pages, whichever song is done first.
        var faults = new string[pages.Count];
        Parallel.For(0, pages.Count, new ParallelOptions { MaxDegreeOfParallelism = most }, i => faults[i] = Write(pages[i], Path.Combine(folder, pages[i].Name)));
        foreach (string fault in faults) Console.Write(fault);
        return 0;
    }

    private static string Write(SongPage page, string path)
    {
        Score score = Composer.Compose(page);
        // The stems have to be kept, since the loop below writes each to a file of its own.
        MixedSong song = SongMixer.Mix(score, page.Vocals[0], keepStems: true);
        WriteSound($"{path}.wav", song.Sound);
        foreach ((StemKind kind, StereoSound stem) in song.Stems) WriteSound($"{path}.{kind.ToString().ToLowerInvariant()}.wav", stem);

        File.WriteAllLines($"{path}.txt", [ScoreText.Write(score)]);
        SoundReport report = SoundReport.Of(score, song);
        using FileStream picture = File.Create($"{path}.png");
        SongPicture.Write(score, song, report, picture);
        // Faults of score and sound share one line; "all well" stands there only if both have
        // none.
        return $"{page.Name}: {string.Join("; ", ScoreReport.Of(score).Faults().Concat(report.Faults()).DefaultIfEmpty("all well"))}\n  {ScoreReport.Of(score)}\n  {report}\n";
    }

    private static void WriteSound(string path, StereoSound sound)
    {
        using var file = new WaveFile(path);
        file.Write(sound.Interleave(0, sound.Length));
    }
}
