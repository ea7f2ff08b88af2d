/*
 * Turns the loops and sound tables of the shows into recipes for the build, and into exhibits that
 * write the same sounds as WAV files. Both ways draw on the same tables and on Play, so they give
 * the same music. Sounds are composed only when a recipe or an exhibit runs, not when it is
 * listed.
 */
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Shows;

/// <summary>What the shows of cards sound with, as steps of the build.</summary>
internal static class ShowRecipes
{
    private const string Texts = "shows/", Menu = "BGM_GACHA", Waiting = "BGM_GACHA1", Cards = "BGM_GACHA2";

    /// <summary>The music, each piece with its bundle.</summary>
    public static readonly (string Name, string Bundle)[] Loops =
    [
        (Menu, AssetBundleNames.GetMenuBGMName("gacha")), (Waiting, AssetBundleNames.GetMenuBGMName("gacha_scene")), (Cards, AssetBundleNames.GetMenuBGMName("gacha_scene")),
    ];

    public static IEnumerable<Recipe> All()
    {
        // Two loops share a bundle, so the name of the loop must keep their files apart.
        foreach ((string name, string bundle) in Loops) yield return new Recipe
        {
            Name = $"loop {name}",
            Effort = 12,
            Make = output => output.Add(bundle, $"{name}.cues", Pack((GameSound.Stereo(Play(name)) with { Loops = true }).ToCue(name))),
        };

        // A new sound table has to be named here and in Sounds, since neither list is made from
        // the other.
        yield return Ship("SE_GACHA", [.. GachaSounds.All, .. CardSounds.OfDraws]);
        yield return Ship("SE_LESSON", CardSounds.OfTraining);
    }

    public static IEnumerable<Exhibit> Sounds() =>
    [
        .. Loops.Select(static loop => new Exhibit($"loops/{loop.Name}", path => SoundFile.Write($"{path}.wav", Play(loop.Name)))),
        .. GachaSounds.All.Concat(CardSounds.OfDraws).Concat(CardSounds.OfTraining).Select(static sound => new Exhibit($"sounds/{sound.Key}", path => SoundFile.Write($"{path}.wav", sound.Value()))),
    ];

    /// <summary>Comes with the program.</summary>
    private static Recipe Ship(string sheet, IEnumerable<KeyValuePair<string, Func<GameSound>>> sounds) => new()
    {
        Name = $"sounds {sheet}",
        Effort = 6,
        Make = output => output.Ship($"{sheet}.acb", Pack([.. sounds.Select(static sound => sound.Value().ToCue(sound.Key))])),
    };

    /// <summary>
    /// Only the waiting music is composed in code. Any other name is read as a song from the
    /// embedded text called after it, such as "shows/BGM_GACHA.txt", so a new loop needs such a
    /// text.
    /// </summary>
    private static StereoSound Play(string loop) => loop == Waiting ? GachaMusic.Wait() : LoopMaker.Make(SongReader.Read(loop, Text(loop)));

    private static byte[] Pack(params CueSource[] cues)
    {
        var writer = new CueSheetWriter();
        foreach (CueSource cue in cues) writer.Add(cue);
        return writer.ToArray();
    }

    private static string Text(string name) => EmbeddedText.Read($"{Texts}{name}.txt");
}
