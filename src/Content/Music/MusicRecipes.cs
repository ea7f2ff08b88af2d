/*
 * Lists the build steps that make the game's sounds. All yields a recipe for each vocal version of
 * a song, each loop, each sheet from Sheets and a few fixed extras. Composing, mixing and packing
 * sit in the Make callbacks, so listing the recipes does not render the songs and loops. A
 * callback hands its result on in one of two ways: Add puts a .cues sheet into a named bundle,
 * Ship puts out a file by its own name. WriteMenuSounds stands apart and writes straight to a
 * folder.
 */
using Kt;
using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>Everything that the game hears, as steps of the build.</summary>
internal static class MusicRecipes
{
    /// <summary>Decibels below other loops.</summary>
    private const double Quiet = -8;

    public static IEnumerable<Recipe> All()
    {
        foreach (SongPage page in SongReader.ReadAll())
        {
            // The index picks the singers and the name, so a page with three vocals gives three
            // recipes and one without any gives none.
            for (int i = 0; i < page.Vocals.Count; i++) yield return Song(page, i);
        }

        // The loading loop is picked out by its exact name. Under another name it would be made at
        // full level and go through BundleOfLoop.
        foreach (SongPage page in SongReader.ReadLoops()) yield return page.Name == "BGM_LIVE_LOADING" ? QuietLoop(page) : Loop(page);

        foreach ((string name, string bundle, string sheet, IReadOnlyDictionary<string, Func<GameSound>> sounds) in Sheets())
            yield return new Recipe { Name = name, Make = output => output.Add(bundle, $"{sheet}.cues", Pack(sounds)) };

        yield return new Recipe
        {
            Name = "sound configuration",
            Make = output => output.Ship(Configuration.File, Configuration.Write()),
        };
        yield return Shipped("built-in sounds", "MenuCommon_Built_in", MenuSounds.BuiltIn);
        // ToDictionary throws when two calls share a name, so title names must be unique. The same
        // holds for the calls of each character in Sheets.
        yield return Shipped("title calls", "TitleCall", Calls.Titles().ToDictionary(call => call.Name, call => call.Make));
        yield return Shipped("timing check", "SE_TIMING_CHECK", new SoundTable { ["SE_TIMING_CHECK"] = TimingCheck.Make });
    }

    /// <summary>What lies in bundles, songs and loops aside.</summary>
    public static IEnumerable<(string Name, string Bundle, string Sheet, IReadOnlyDictionary<string, Func<GameSound>> Sounds)> Sheets()
    {
        yield return ("hit sounds", "live/tap_se/default", "tap_se", HitSounds.All);
        yield return ("live sounds", "live/sound/live_se/default", "live_se", LiveSounds.All);
        yield return ("menu sounds", "sound/menu/menu_common", "menu_common", MenuSounds.Common);
        yield return ("story sounds", AssetBundleNames.GetScenarioSEName("se_pack00001"), "se_pack00001", StorySounds.Common);
        yield return ("hall sounds", AssetBundleNames.GetVirtualLiveSEBundleName("se_vl"), "se_vl", CrowdSounds.All);
        yield return ("sounds of the square", AssetBundleNames.GetVirtualLiveSEBundleName("se_square"), "se_square", SquareSounds.All);
        yield return (
            "cut-in voice", "live/voice/cutin/dummy_cutin", "dummy_cutin",
            new SoundTable { ["dummy_cutin"] = () => GameSound.Mono(Call.Speak("i ku yo", 21, [3, 5, 0], 1)) });
        yield return (
            "silent preview", "music/short/dummy", "test_bgm",
            new SoundTable { ["test_bgm"] = () => GameSound.Mono(Chime.Ring("D5 A5 D6", 0.4, -6, 0.3)) });

        // The cheer's name serves three times: as the end of the bundle's path, as the sheet's
        // name and as the only cue in it.
        foreach ((string cheer, Func<GameSound> make) in Calls.Cheers())
            yield return ($"voice {cheer}", $"live/voice/cutin/{cheer}", cheer, new SoundTable { [cheer] = make });

        // All menu calls of one character share a sheet, so each character gets one bundle, named
        // by its voice asset.
        foreach (var voice in Calls.OfMenus().GroupBy(call => call.Character))
        {
            string asset = Calls.VoiceAssetOf(voice.Key);
            yield return ($"voice {asset}", $"sound/system/voice/{asset}", asset, voice.ToDictionary(call => call.Name, call => call.Make));
        }
    }

    public static Recipe Song(SongPage page, int vocal)
    {
        string name = page.VocalName(vocal);
        return new Recipe
        {
            Name = $"song {name}",
            Effort = 15,
            Make = output =>
            {
                // The song is composed and mixed once, and both versions come from that mix. Cut
                // needs the same score, because it finds the chorus by the score's bars.
                Score score = Composer.Compose(page);
                StereoSound song = SongMixer.Mix(score, page.Vocals[vocal]).Sound;
                // The long sheet holds one cue that answers to two names: for a song "abc" these
                // are "abc" and "abc_VR". The short version gets its own bundle, where both sheet
                // and cue are called "abc_short".
                output.Add($"music/long/{name}", $"{name}.cues", new CueSheetWriter().Add(GameSound.Stereo(song).ToCue(name)).AddName(InHall(name)).ToArray());
                output.Add($"music/short/{name}", $"{name}_short.cues",
                    Pack($"{name}_short", GameSound.Stereo(ShortVersion.Cut(score, song))));
            },
        };
    }

    /// <summary>The name of a song's cue at concerts.</summary>
    public static string InHall(string song) => $"{song}_VR";

    /// <summary>The sounds of menus, for scenes that are played before anything was built or fetched.</summary>
    public static void WriteMenuSounds(string resources)
    {
        const string sheet = "menu_common.cues";
        string folder = Path.Join(resources, "Bundles/sound/menu/menu_common");
        (string manifest, byte[] list) = SoundManifest.For([sheet])!.Value;
        FileUtility.CreateDirectory(folder);
        FileUtility.WriteAllBytes(Path.Join(folder, manifest), list);
        FileUtility.WriteAllBytes(Path.Join(folder, sheet), Pack(MenuSounds.Common));
        // These two go to the root of the resources, not into the bundle's folder. Their contents
        // are made by the same calls as in the "built-in sounds" and "sound configuration"
        // recipes.
        FileUtility.WriteAllBytes(Path.Join(resources, "MenuCommon_Built_in.acb"), Pack(MenuSounds.BuiltIn));
        FileUtility.WriteAllBytes(Path.Join(resources, Configuration.File), Configuration.Write());
    }

    /// <summary>None for music that comes with the program.</summary>
    public static string? BundleOfLoop(string name) => name switch
    {
        "BGM_LIVE_RESULT" => "sound/menu/menu_bgm/live_result",
        "BGM_LOGIN_BONUS" => "sound/menu/menu_bgm/login_bonus",
        "BGM_MULTI_LIVE" => "sound/menu/menu_bgm/multi_live",
        "BGM_AREA" => "sound/area_bgm/normal_area",
        _ when name.StartsWith("BGM_WORLD_", StringComparison.Ordinal) => "sound/area_bgm/" + name["BGM_WORLD_".Length..].ToLowerInvariant(),
        _ => null,
    };

    private static Recipe Loop(SongPage page) => new()
    {
        Name = $"loop {page.Name}",
        Effort = 12,
        Make = output =>
        {
            byte[] sheet = Pack(page.Name, GameSound.Stereo(LoopMaker.Make(page)) with { Loops = true });
            // The name decides where a loop goes: "BGM_AREA" lands in the bundle
            // "sound/area_bgm/normal_area", and a name such as "BGM_WORLD_SEA" would land in
            // "sound/area_bgm/sea". A name without a bundle is shipped as an .acb file.
            if (BundleOfLoop(page.Name) is not { } bundle) output.Ship($"{page.Name}.acb", sheet);
            else output.Add(bundle, $"{page.Name}.cues", sheet);
        },
    };

    /// <summary>For those who wait between the menus and a song, where no bundle stays open.</summary>
    private static Recipe QuietLoop(SongPage page) => new()
    {
        Name = $"loop {page.Name}",
        Effort = 4,
        Make = output =>
        {
            StereoSound loop = LoopMaker.Make(page);
            // Lowered before packing: -8 dB leaves about 0.4 of the amplitude. This loop is
            // shipped without asking BundleOfLoop.
            loop.Scale((float)Tone.Gain(Quiet));
            output.Ship($"{page.Name}.acb", Pack(page.Name, GameSound.Stereo(loop) with { Loops = true }));
        },
    };

    private static Recipe Shipped(string name, string sheet, IReadOnlyDictionary<string, Func<GameSound>> sounds) =>
        new() { Name = name, Make = output => output.Ship($"{sheet}.acb", Pack(sounds)) };

    private static byte[] Pack(string name, GameSound sound) => new CueSheetWriter().Add(sound.ToCue(name)).ToArray();

    private static byte[] Pack(IReadOnlyDictionary<string, Func<GameSound>> sounds)
    {
        var writer = new CueSheetWriter();
        // Sorting by ordinal name makes the order of cues independent of how the dictionary was
        // filled and of the machine's language. Each sound is made only when its turn comes.
        foreach ((string name, Func<GameSound> make) in sounds.OrderBy(sound => sound.Key, StringComparer.Ordinal))
            writer.Add(make().ToCue(name));
        return writer.ToArray();
    }
}
