/*
 * Offers one exhibit for each vocal of each song; nothing is composed until an exhibit's callback
 * runs with its path. Write then composes the page, mixes it with that vocal and saves sound,
 * picture and text, all with names that begin with that path.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Music;

/// <summary>
/// Writes songs as files that any player opens: whole, short, and in four parts, with a picture and the checks beside each.
/// </summary>
internal static class SongExhibits
{
    public static IEnumerable<Exhibit> All()
    {
        foreach (SongPage page in SongReader.ReadAll())
        {
            for (int i = 0; i < page.Vocals.Count; i++)
            {
                // A for loop has one variable for all its rounds, so a callback that captured i
                // itself would see its later value.
                int vocal = i;
                yield return new Exhibit($"songs/{page.VocalName(i)}", path => Write(page, vocal, path));
            }
        }
    }

    private static void Write(SongPage page, int vocal, string path)
    {
        Score score = Composer.Compose(page);
        // The stems are kept because the files of the parts and the measure of voice against band
        // both need them.
        MixedSong song = SongMixer.Mix(score, page.Vocals[vocal], keepStems: true);
        SoundFile.Write($"{path}.wav", song.Sound);
        SoundFile.Write($"{path}.short.wav", ShortVersion.Cut(score, song.Sound));
        foreach ((StemKind kind, StereoSound stem) in song.Stems) SoundFile.Write($"{path}.{kind.ToString().ToLowerInvariant()}.wav", stem);

        SoundReport report = SoundReport.Of(score, song);
        using SKImage picture = SongPicture.Draw(score, song, report);
        Shared.SafeFile.Write($"{path}.png", Picture.Png(picture));
        string[] faults = [.. ScoreReport.Of(score).Faults(), .. report.Faults()];
        File.WriteAllLines($"{path}.txt",
            [ScoreReport.Of(score).ToString(), report.ToString(), .. faults.DefaultIfEmpty("All well."), "", ScoreText.Write(score)]);
        if (faults.Length > 0) Console.WriteLine($"{page.VocalName(vocal)}: {string.Join("; ", faults)}");
    }
}
