/*
 * Offers charts as exhibits, each a name and an action that makes it when asked. Every kind goes
 * the same way: a page is composed into a score, ChartWriter writes a chart for each set of
 * limits, and the result is drawn, measured or mixed with the song.
 */
using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Charts to look at beside the melody, and to hear over the song.</summary>
internal static class ChartExhibits
{
    public static IEnumerable<Exhibit> Pictures() =>
    [
        .. from page in SongReader.ReadAll()
           from limits in ChartLimits.All
           select Exhibit.Of($"charts/{page.Name}_{limits.Name}", () =>
           {
               // Composing waits until the exhibit is made; listing the pictures only reads the
               // pages.
               Score score = Composer.Compose(page);
               return ChartPicture.Draw(score, ChartWriter.Write(score, limits), $"{page.Title}, {limits.Name}");
           }),
        new("charts/measures", path => File.WriteAllLines($"{path}.txt", SongReader.ReadAll().SelectMany(Measure))),
    ];

    private static IEnumerable<string> Measure(SongPage page)
    {
        Score score = Composer.Compose(page);
        yield return page.Name;
        // Yielded lazily, so WriteAllLines drives the work page by page, with one score for all
        // difficulties.
        foreach (ChartLimits limits in ChartLimits.All) yield return $"  {limits.Name,-7}{ChartReport.Of(score, ChartWriter.Write(score, limits))}";
    }

    /// <summary>The song is mixed once for all five.</summary>
    public static IEnumerable<Exhibit> Sounds() => SongReader.ReadAll().Select(page => new Exhibit($"charts/{page.Name}", path =>
    {
        Score score = Composer.Compose(page);
        StereoSound song = SongMixer.Mix(score, page.Vocals[0]).Sound;
        foreach (ChartLimits limits in ChartLimits.All)
            SoundFile.Write($"{path}_{limits.Name}.wav", ChartSound.Mix(song, score, ChartWriter.Write(score, limits)));
    }));
}
