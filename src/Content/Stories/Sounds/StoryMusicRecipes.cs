using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Stories;

/// <summary>What plays in stories: loops to talk over, the choruses that chapters end with, and Vokari's song in five jars.</summary>
internal static class StoryMusicRecipes
{
    private const string Pages = "stories/Music/", Off = "silence";

    /// <summary>In LUFS: a chorus is what the whole chapter was about.</summary>
    private const double ChorusLoudness = -15.5;

    /// <summary>The parts in the order of Bibi's visits: each brings those before it along, so that the last one is the song.</summary>
    private static readonly string[] Jars = ["part_bass", "part_breath", "part_tune", "part_chords", "part_ticks"];

    /// <summary>As pages of stories call them.</summary>
    public static IEnumerable<string> Names => [.. Loops.Select(static page => page.Name), .. Jars, .. Choruses.Select(ChorusName)];

    private static IEnumerable<SongPage> Loops => EmbeddedText.Pages(Pages).Select(static page => SongReader.Read(page.Name, page.Text));

    /// <summary>The oldest song of each unit; that of Vokari lies in the jars.</summary>
    private static IEnumerable<SongPage> Choruses => SongReader.ReadAll().DistinctBy(static page => page.Unit).Where(static page => page.Unit != UnitType.vokari);

    public static SongPage SongOf(string unit) => SongReader.ReadAll().First(page => page.Unit.ToString() == unit);

    public static IEnumerable<Recipe> All() =>
    [
        .. Loops.Select(static page => Of(page.Name, 6, output => Add(output, page.Name, StoryMusic.Make(page), loops: true))),
        Of(Off, 0.1, static output => Add(output, Off, StoryMusic.Silence, loops: true)),
        .. Choruses.Select(static page => Of(
            ChorusName(page), 5, output => Add(output, ChorusName(page), MakeChorus(page), loops: false))),
        Jarred(SongOf(UnitNames.Vokari)),
    ];

    /// <summary>For whoever wants to hear them.</summary>
    public static IEnumerable<Exhibit> Sounds() =>
    [
        .. Loops.Select(static page => new Exhibit($"stories/music/{page.Name}", path => SoundFile.Write($"{path}.wav", StoryMusic.Make(page)))),
        .. Choruses.Select(static page => new Exhibit($"stories/music/{ChorusName(page)}", path => SoundFile.Write($"{path}.wav", MakeChorus(page)))),
        new Exhibit("stories/music/jars", static path =>
        {
            foreach ((string name, StereoSound sound) in FillJars(SongOf(UnitNames.Vokari))) SoundFile.Write(Path.Join(Path.GetDirectoryName(path), $"{name}.wav"), sound);
        }),
    ];

    private static string ChorusName(SongPage page) => $"chorus_{page.Unit}";

    private static Recipe Of(string name, double effort, Action<Output> make) =>
        new() { Name = $"music of stories {name}", Effort = effort, Make = make };

    private static void Add(Output output, string name, StereoSound sound, bool loops) => output.Add(
        AssetBundleNames.GetScenarioBgmName(name), $"{name}.cues", new CueSheetWriter().Add((GameSound.Stereo(sound) with { Loops = loops }).ToCue(name)).ToArray());

    private static StereoSound MakeChorus(SongPage page)
    {
        Score song = Composer.Compose(page), chorus = Excerpt.Of(song, Excerpt.ChorusOf(song));
        StereoSound sound = SongMixer.Mix(chorus, page.Vocals[0]).Sound;
        sound.Scale((float)Tone.Gain(ChorusLoudness - SongMixer.LoudnessTarget));
        int fade = StereoSound.FrameAt(2.5);
        for (int i = 1; i <= fade; i++)
        {
            sound.Left[^i] *= (float)i / fade;
            sound.Right[^i] *= (float)i / fade;
        }

        return sound;
    }

    private static Recipe Jarred(SongPage page) => Of("in jars", 8, output =>
    {
        foreach ((string name, StereoSound sound) in FillJars(page)) Add(output, name, sound, loops: true);
    });

    private static IEnumerable<(string Name, StereoSound Sound)> FillJars(SongPage page)
    {
        Score song = Composer.Compose(page), chorus = Excerpt.Of(song, Excerpt.ChorusOf(song));
        IReadOnlyDictionary<StemKind, StereoSound> stems = StoryMusic.Play(chorus, page.Vocals[0]);
        StereoSound[] parts = [stems[StemKind.Bass], Yawn.Sing(chorus), stems[StemKind.Voice], stems[StemKind.Melody], stems[StemKind.Drums]];
        for (int i = 0; i < Jars.Length; i++)
        {
            var sound = new StereoSound(parts[0].Length);
            // The new one stands before the others.
            for (int j = 0; j <= i; j++) sound.Add(parts[j], (float)Tone.Gain(j == i ? 0 : -3));
            yield return (Jars[i], StoryMusic.Finish(sound, -19 + 0.8 * i));
        }
    }
}
