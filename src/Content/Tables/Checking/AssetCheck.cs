/*
 * Checks that what the tables and the game name can be found on the shelf, and adds a fault for
 * what is missing instead of stopping there. Run drives it: ReadCues fills the shared map from
 * sound to place, then songs, cards and rows are walked, with the lists of ExpectedAssets last.
 * Require looks for an asset in a bundle, RequireCue for a sound in exactly the bundle named.
 * Charts are also read as text and judged against their limits and their song.
 */
using System.Text;
using Velmo.Content.Charts;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content;

/// <summary>Looks for the pictures, sounds and charts that rows and the game itself name.</summary>
internal sealed class AssetCheck(MaserDataAll tables, Origins origins, Shelf shelf, Faults faults)
{
    private const string SheetEnding = ".cues";

    private static readonly string[] CardStates = ["normal", "after_training"];

    /// <summary>
    /// From the name of a sound to the bundle, or shipped file, whose sheet holds it. Upper and
    /// lower case count as different, so "BGM_TITLE" and "bgm_title" are two sounds.
    /// </summary>
    private readonly Dictionary<string, string> cues = new(StringComparer.Ordinal);

    public void Run()
    {
        // Must come first: with the map still empty, RequireCue would report every sound as
        // missing.
        ReadCues();
        CheckSongs();
        CheckCards();
        CheckRows();
        foreach (Expected asset in ExpectedAssets.All) Require("the game", asset.Bundle, asset.Name);
        foreach (string file in ExpectedAssets.Shipped)
        {
            // Expected names have no ending, so it is cut from the shipped file before they are
            // compared: "Exchange/hearts.png" would meet "Exchange/hearts".
            if (!shelf.FilesIn(FilePlace.Shipped).Any(shipped => Path.ChangeExtension(shipped, null) == file))
                faults.Add("the game", $"\"{file}\" does not come with the program");
        }

        // Here any sheet will do, shipped or in a bundle, while RequireCue also wants the sound in
        // the right bundle.
        foreach (string cue in ExpectedAssets.Cues.Where(cue => !cues.ContainsKey(cue)))
            faults.Add("the game", $"no sheet holds the sound \"{cue}\"");
    }

    /// <summary>Sounds are found by their names alone, so no two sheets may hold the same.</summary>
    private void ReadCues()
    {
        foreach (string bundle in (string[])[.. shelf.Bundles, FilePlace.Shipped])
        {
            foreach (string file in shelf.FilesIn(bundle)
                .Where(file => file.EndsWith(SheetEnding, StringComparison.Ordinal) || file.EndsWith(".acb", StringComparison.Ordinal)))
            {
                // Shipped files share one place on the shelf, so the file itself is noted for them
                // to tell sheets apart. For the rest the bundle is noted, because RequireCue
                // compares it with the bundle a row leads to.
                string place = bundle == FilePlace.Shipped ? file : bundle;
                foreach (Cue cue in CueSheet.Read(file, shelf.Read(bundle, file)).Cues)
                {
                    // The first sheet keeps the sound and the later one gets the fault, which
                    // names the first. RequireCue then knows only the first place.
                    if (!cues.TryAdd(cue.Name, place)) faults.Add(place, $"the sound \"{cue.Name}\" is in {cues[cue.Name]} too");
                }
            }
        }
    }

    private void CheckSongs()
    {
        foreach (MasterMusic song in tables.musics!)
        {
            string place = $"song {song.assetbundleName}";
            Require(place, $"music/jacket/{song.assetbundleName}", song.assetbundleName!);
            Require(place, "thumbnail/music_jacket", song.assetbundleName!);
            CheckCharts(AssetBundleNames.GetLiveMusicScoreName(song.id));
        }

        // These come from the song pages, not from the rows above: the score is composed anew from
        // each page and its charts are held against it.
        foreach (SongPage page in SongReader.ReadAll()) CheckMusic(page);

        CheckCharts(ChartRecipes.Tutorial);
        foreach (MasterMusicVocal vocal in tables.musicVocals!)
        {
            // Both bundles carry the plain name, but the sound in the short one has an ending: for
            // "abc", "music/long/abc" must hold "abc" and "music/short/abc" must hold "abc_short".
            RequireCue($"song {vocal.assetbundleName}", $"music/long/{vocal.assetbundleName}", vocal.assetbundleName!);
            RequireCue($"song {vocal.assetbundleName}", $"music/short/{vocal.assetbundleName}", $"{vocal.assetbundleName}_short");
        }
    }

    private void CheckMusic(SongPage page)
    {
        Score score = Composer.Compose(page);
        foreach (string fault in ScoreReport.Of(score).Faults()) faults.Add($"Music/Songs/{page.Name}.txt", fault);
        string bundle = AssetBundleNames.GetLiveMusicScoreName(page.Id);
        // Only charts that exist are compared with the score. A missing one is passed over here,
        // as CheckCharts is the check that reports those.
        foreach (ChartLimits limits in ChartLimits.All.Where(limits => shelf.FilesIn(bundle).Contains($"{limits.Name}.txt")))
            foreach (string fault in ChartReport.Of(score, ReadChart(bundle, limits)).Faults()) faults.Add($"{bundle}, {limits.Name}", fault);
    }

    /// <summary>
    /// Callers first make sure that the bundle holds the file; this does not check again.
    /// </summary>
    private string ReadChart(string bundle, ChartLimits limits) => Encoding.UTF8.GetString(shelf.Read(bundle, $"{limits.Name}.txt"));

    private void CheckCharts(string bundle)
    {
        foreach (ChartLimits limits in ChartLimits.All)
        {
            string file = $"{limits.Name}.txt";
            if (!shelf.FilesIn(bundle).Contains(file))
            {
                faults.Add(bundle, $"there is no chart \"{limits.Name}\"");
                // Without a file there is nothing to read, so the other limits go on from here.
                continue;
            }

            foreach (string fault in ChartCheck.Faults(ReadChart(bundle, limits), limits)) faults.Add($"{bundle}, {limits.Name}", fault);
        }
    }

    private void CheckCards()
    {
        foreach (MasterCard card in tables.cards!)
        {
            string name = card.assetbundleName!;
            // Every card needs both states in five places, which makes ten pictures. The state is
            // written in three ways: "card_normal" in the card's own two bundles, plain "normal"
            // in the cutouts, and after the card's name in the thumbnails that all cards share.
            foreach (string state in CardStates)
            {
                Require(name, $"character/member/{name}", $"card_{state}");
                Require(name, $"character/member_small/{name}", $"card_{state}");
                Require(name, $"character/member_cutout/{name}", state);
                Require(name, $"character/member_cutout_trm/{name}", state);
                Require(name, "thumbnail/chara", $"{name}_{state}");
            }
        }
    }

    private void CheckRows()
    {
        foreach (MasterAreaPlaylist playlist in tables.areaPlaylists!)
            RequireCue(Of(playlist, "areaPlaylists", "bgmName"), $"sound/area_bgm/{playlist.assetbundleName}", playlist.bgmName);
        // A tip may do without a picture, so an empty or null name is no fault.
        foreach (MasterTip tip in tables.tips!.Where(tip => !string.IsNullOrEmpty(tip.assetbundleName)))
        {
            string bundle = tip.GetViewType() == MasterTip.ViewType.TYPE_COMIC ? "comic/one_frame" : "tips/image";
            Require(Of(tip, "tips", "assetbundleName"), bundle, tip.assetbundleName!);
        }

        foreach (MasterHonor honor in tables.honors!)
        {
            Require(Of(honor, "honors", "assetbundleName"), $"honor/{honor.assetbundleName}", "degree_main");
            Require(Of(honor, "honors", "assetbundleName"), $"honor/{honor.assetbundleName}", "degree_sub");
        }

        foreach (MasterCharacterProfile profile in tables.characterProfiles!)
        {
            string row = Of(profile, "characterProfiles", "characterId");
            Require(row, AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, $"chr_tl_{profile.characterId}");
            Require(row, AssetBundleNames.GetCharacterTrimAssetBundlelName(), $"chr_trim_{profile.characterId}");
            Require(row, AssetBundleNames.GetCharacterLabelVerticalAssetBundlelName(), $"chr_v_lb_{profile.characterId}");
        }

        foreach (MasterLimitedLoginBonus season in tables.limitedLoginBonuses!)
            Require(Of(season, "limitedLoginBonuses", "assetbundleName"), AssetBundleNames.EVENT_LOGINBONUS, season.assetbundleName!);
        foreach (MasterMultiLiveLobby lobby in tables.multiLiveLobbies!)
            Require(Of(lobby, "multiLiveLobbies", "assetbundleName"), $"multi_room/{lobby.assetbundleName}", "panel");
        foreach (MasterStamp stamp in tables.stamps!)
            Require(Of(stamp, "stamps", "assetbundleName"), $"stamp/{stamp.assetbundleName}", stamp.assetbundleName!);
        // Mobs are left out. For the others only the voice bundle itself must exist; which sounds
        // it holds is checked line by line in CheckLine.
        foreach (MasterCharacter2D character in tables.character2ds!.Where(static it => it.characterType != MasterCharacter2D.CHARATER_TYPE_MOB))
        {
            if (!shelf.Has($"sound/system/voice/{character.assetName}"))
                faults.Add(Of(character, "character2ds", "assetName"), $"there is no bundle \"sound/system/voice/{character.assetName}\"");
        }

        foreach (MasterSystemLive2D line in tables.systemLive2ds!)
            CheckLine(line.characterId, line.serif, line.assetbundleName, line.voice, line.motion, line.expression);
        foreach (MasterLoginBonusLive2D line in tables.loginBonusLive2ds!)
            CheckLine(line.characterId, line.serif, line.assetbundleName, line.voice, line.motion, line.expression);
        foreach (MasterCostume2D costume in tables.costume2ds!)
            Require(Of(costume, "costume2ds", "spineAssetbundleName"), $"area_sd/{costume.spineAssetbundleName}", "BuildData");
        foreach (MasterArea area in tables.areas!)
            Require(Of(area, "areas", "assetbundleName"), AssetBundleNames.GetAreaName(area.assetbundleName), area.assetbundleName!);
        foreach (MasterAreaItem thing in tables.areaItems!)
            Require(Of(thing, "areaItems", "assetbundleName"), AssetBundleNames.GetAreaItemName(thing.assetbundleName), thing.assetbundleName!);

        // Pictures hands the row and its table along with each picture, so that a fault can be
        // traced to where the row came from.
        foreach ((string bundle, string picture, object row, string table) in Pictures.Of(tables))
            Require(Of(row, table, "assetbundleName"), bundle, picture);
    }

    /// <summary>Whoever speaks must be heard, and move while they do.</summary>
    private void CheckLine(int person, string? says, string? voices, string? voice, params ReadOnlySpan<string?> clips)
    {
        // Movements are looked for in one base bundle for each model, so all lines of a person
        // draw on the same clips.
        string place = $"the page of {person}, \"{says}\"", motions = AssetBundleNames.GetModel2DMotionName($"{CharacterTables.ModelOf(person)}_motion_base");
        RequireCue(place, AssetBundleNames.GetSystemLive2DVoiceBundleName(voices), voice);
        // Both the motion and the expression of a line arrive here and are looked up as files in
        // the same bundle. A null clip leaves only the extension as the file name, so it is
        // reported unless such a file exists.
        foreach (string? clip in clips)
            if (!shelf.FilesIn(motions).Contains(clip + ClipFile.Extension)) faults.Add(place, $"\"{motions}\" has no movement \"{clip}\"");
    }

    private string Of(object row, string table, string column) => origins.Of(row, table, column);

    private void Require(string place, string bundle, string asset)
    {
        if (!shelf.Has(bundle, asset)) faults.Add(place, $"\"{bundle}\" has no \"{asset}\"");
    }

    private void RequireCue(string place, string bundle, string? cue)
    {
        // Null is tested first because a dictionary throws on a null key. An unknown sound yields
        // null, which differs from the bundle, so a sound that is missing and one that lies in
        // another bundle give the same fault.
        if (cue is null || cues.GetValueOrDefault(cue) != bundle) faults.Add(place, $"\"{bundle}\" has no sound \"{cue}\"");
    }
}
