using Velmo.Content.Stories;
using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>
/// Endless music whose instruments join in one after the other. Each is a cue of its own, and all together are the whole band: the game decides
/// how many of them are heard.
/// </summary>
internal static class BandMusic
{
    /// <summary>In LUFS, with all of them.</summary>
    private const double Loudness = -17;

    private static IEnumerable<SongPage> Pages => EmbeddedText.Pages("bands/").Select(static page => SongReader.Read(page.Name, page.Text));

    public static IEnumerable<string> Names => Pages.Select(static page => page.Name);

    public static IEnumerable<Recipe> All() => Pages.Select(static page => new Recipe
    {
        Name = $"band {page.Name}",
        Effort = 12,
        Make = output =>
        {
            var sheet = new CueSheetWriter();
            foreach ((string name, StereoSound sound) in Play(page)) sheet.Add((GameSound.Stereo(sound) with { Loops = true }).ToCue(name));
            output.Add(MusicRecipes.BundleOfLoop(page.Name)!, $"{page.Name}.cues", sheet.ToArray());
        },
    });

    public static IEnumerable<Exhibit> Sounds() => Pages.Select(static page => new Exhibit($"loops/{page.Name}", path =>
    {
        foreach ((string name, StereoSound sound) in Play(page)) SoundFile.Write(Path.Join(Path.GetDirectoryName(path), $"{name}.wav"), sound);
    }));

    /// <summary>The chords begin; bass, drums, the other strings and the tune come to them.</summary>
    public static IEnumerable<(string Name, StereoSound Sound)> Play(SongPage page)
    {
        Score score = Composer.Compose(page);
        Timbre first = score.Band[0].Layer.Timbre;
        IReadOnlyDictionary<StemKind, StereoSound> opening = Hear(part => part.Layer.Timbre == first, hasLead: false);
        StereoSound[] band =
        [
            opening[StemKind.Melody], opening[StemKind.Bass], opening[StemKind.Drums],
            Hear(part => part.Layer.Timbre != first, hasLead: false)[StemKind.Melody], Hear(static _ => false, hasLead: true)[StemKind.Melody],
        ];

        var together = new StereoSound(band[0].Length);
        foreach (StereoSound instrument in band) together.Add(instrument, 1);
        var gain = (float)Tone.Gain(Loudness - Music.Loudness.Measure(together));
        for (int i = 0; i < band.Length; i++)
        {
            band[i].Scale(gain);
            yield return (i == 0 ? page.Name : $"{page.Name}_WITH_{i + 1}", band[i]);
        }

        IReadOnlyDictionary<StemKind, StereoSound> Hear(Func<BandPart, bool> plays, bool hasLead) => StoryMusic.Play(
            new Score
            {
                Page = score.Page, Tempo = score.Tempo, Sections = score.Sections, Chords = score.Chords, Voice = [], Lead = hasLead ? score.Lead : [],
                Bass = score.Bass, Drums = score.Drums, Band = [.. score.Band.Where(plays)], Length = score.Length,
            },
            []);
    }
}
