using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Shows;

/// <summary>What the shows of cards sound with, as steps of the build.</summary>
internal static class ShowRecipes
{
    private const string Texts = "shows/", Menu = "BGM_GACHA", Waiting = "BGM_GACHA1", Cards = "BGM_GACHA2";

    private static readonly string[] Code = [.. MusicRecipes.SoundCode, "Content/Shows/ShowBand.cs"], LoopCode = [.. Code, "Content/Music/Loops/", "Content/Shows/GachaMusic.cs"];

    public static IEnumerable<Recipe> All()
    {
        yield return Loop(Menu, "gacha", () => LoopMaker.Make(Page(Menu))) with { Texts = [Text(Menu)], Effort = 12 };
        yield return Loop(Waiting, "gacha_scene", GachaMusic.Wait) with { Effort = 4 };
        yield return Loop(Cards, "gacha_scene", () => LoopMaker.Make(Page(Cards))) with { Texts = [Text(Cards)], Effort = 12 };
        yield return Ship("SE_GACHA", [.. GachaSounds.All, .. CardSounds.OfDraws]);
        yield return Ship("SE_LESSON", CardSounds.OfTraining);
    }

    public static IEnumerable<Exhibit> Sounds() =>
    [
        new Exhibit($"loops/{Menu}", path => SoundFile.Write($"{path}.wav", LoopMaker.Make(Page(Menu)))),
        new Exhibit($"loops/{Waiting}", path => SoundFile.Write($"{path}.wav", GachaMusic.Wait())),
        new Exhibit($"loops/{Cards}", path => SoundFile.Write($"{path}.wav", LoopMaker.Make(Page(Cards)))),
        .. GachaSounds.All.Concat(CardSounds.OfDraws).Concat(CardSounds.OfTraining).Select(static sound => new Exhibit($"sounds/{sound.Key}", path => SoundFile.Write($"{path}.wav", sound.Value()))),
    ];

    /// <summary>Comes with the program.</summary>
    private static Recipe Ship(string sheet, IEnumerable<KeyValuePair<string, Func<GameSound>>> sounds) => new()
    {
        Name = $"sounds {sheet}",
        Code = [.. Code, "Content/Shows/GachaSounds.cs", "Content/Shows/CardSounds.cs"],
        Effort = 6,
        Make = output => output.Ship($"{sheet}.acb", Pack([.. sounds.Select(static sound => sound.Value().ToCue(sound.Key))])),
    };

    private static Recipe Loop(string name, string bundle, Func<StereoSound> make) => new()
    {
        Name = $"loop {name}",
        Code = LoopCode,
        Make = output => output.Add(AssetBundleNames.GetMenuBGMName(bundle), $"{name}.cues", Pack((GameSound.Stereo(make()) with { Loops = true }).ToCue(name))),
    };

    private static byte[] Pack(params CueSource[] cues)
    {
        var writer = new CueSheetWriter();
        foreach (CueSource cue in cues) writer.Add(cue);
        return writer.ToArray();
    }

    private static string Text(string name) => EmbeddedText.Read($"{Texts}{name}.txt");

    private static SongPage Page(string name) => SongReader.Read(name, Text(name));
}
