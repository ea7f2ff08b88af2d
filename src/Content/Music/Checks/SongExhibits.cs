using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>Writes songs as files that any player opens: whole, short, and in four parts, with a picture and the checks beside each.</summary>
internal static class SongExhibits
{
    public static IEnumerable<Exhibit> All() => SongReader.ReadAll().Select(page => new Exhibit(page.Name, path => Console.Write(Write(page, path))));

    private static string Write(SongPage page, string path)
    {
        Score score = Composer.Compose(page);
        MixedSong song = SongMixer.Mix(score, page.Vocals[0], keepStems: true);
        WriteSound($"{path}.wav", song.Sound);
        foreach ((StemKind kind, StereoSound stem) in song.Stems) WriteSound($"{path}.{kind.ToString().ToLowerInvariant()}.wav", stem);

        File.WriteAllLines($"{path}.txt", [ScoreText.Write(score)]);
        SoundReport report = SoundReport.Of(score, song);
        using FileStream picture = File.Create($"{path}.png");
        SongPicture.Write(score, song, report, picture);
        return $"{page.Name}: {string.Join("; ", ScoreReport.Of(score).Faults().Concat(report.Faults()).DefaultIfEmpty("all well"))}\n  {ScoreReport.Of(score)}\n  {report}\n";
    }

    private static void WriteSound(string path, StereoSound sound)
    {
        using var file = new WaveFile(path);
        file.Write(sound.Interleave(0, sound.Length));
    }
}
