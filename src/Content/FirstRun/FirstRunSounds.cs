/*
 * Makes the looping music of the first run and the two sounds of choosing, as two cue sheets in
 * one bundle. All gives a recipe for each sheet, and Pack turns named sounds into the bytes of a
 * sheet. The music has its own recipe with a higher effort.
 */
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.FirstRun;

/// <summary>What is heard while five notes circle.</summary>
internal static class FirstRunSounds
{
    /// <summary>
    /// Loop is at once the name of the cue, of its file and of the page that the music is read
    /// from, so the three change together.
    /// </summary>
    private const string Bundle = AssetBundleNames.TUTORIAL_SOUND_BUNDLE_NAME, Loop = "BGM_TUTORIAL";

    /// <summary>
    /// These have to stay equal to the names that All gives to Pack.
    /// </summary>
    public static readonly string[] Cues = [Loop, "SE_TUTORIAL_CHOICE", "SE_TUTORIAL_CHOICE_END"];

    private static string Page => EmbeddedText.Read($"firstrun/{Loop}.txt");

    public static IEnumerable<Recipe> All() =>
    [
        new Recipe
        {
            Name = "music of the first run",
            Effort = 12,
            Make = static output => output.Add(Bundle, $"{Loop}.cues", Pack((Loop, GameSound.Stereo(LoopMaker.Make(SongReader.Read(Loop, Page))) with { Loops = true }))),
        },
        new Recipe
        {
            Name = "sounds of the first run",
            Make = static output => output.Add(Bundle, "se_tutorial.cues", Pack(
                // A note is plucked out of the circle, and in the end one stays.
                ("SE_TUTORIAL_CHOICE", GameSound.Mono(Chime.Together(Chime.Sweep(600, 3600, 0.9, -9), Chime.Ring("D5 F#5 A5 D6", 0.22, -3, 0.24)))),
                ("SE_TUTORIAL_CHOICE_END", GameSound.Stereo(Fanfare.Play(Timbre.Strings, "D4 A4 D5 F#5 A5", 0.16, 1.6, "D5 E5 F#5 A5 B5 D6", 0.16, -12))))),
        },
    ];

    /// <summary>
    /// Writes the cues in the order in which they are given.
    /// </summary>
    private static byte[] Pack(params (string Name, GameSound Sound)[] cues)
    {
        var writer = new CueSheetWriter();
        foreach ((string name, GameSound sound) in cues) writer.Add(sound.ToCue(name));
        return writer.ToArray();
    }
}
