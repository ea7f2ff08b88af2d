/*
 * Makes small replacements for the game's content, as recipes whose Make step writes files into an
 * Output under a bundle's name. Bundle and file names come from the same tables, readers and name
 * builders that the content code offers, so that things can be found by name, while the data are
 * blank pictures, silent sounds, two-line stories and nearly empty layouts. Reading a property
 * only creates its recipe; files are written when Make runs. PackTown goes another way: it wraps
 * its files with Packer and returns them as bytes, sharing FilesOf with the Town recipe.
 */
using System.Text;
using Velmo.Content;
using Velmo.Content.Areas;
using Velmo.Content.Areas.Scenes;
using Velmo.Content.Charts;
using Velmo.Content.Drawing;
using Velmo.Content.Draws;
using Velmo.Content.FirstRun;
using Velmo.Content.Items;
using Velmo.Content.Living;
using Velmo.Content.Movies;
using Velmo.Content.Music;
using Velmo.Content.Shows;
using Velmo.Content.Stories;

namespace Velmo.Client.Tests;

/// <summary>Songs of a few seconds without a sound, and all other sounds as a moment of silence.</summary>
internal static class StandIns
{
    /// <summary>Taps, a flick and a hold, from the moment on when the song's title has left the field.</summary>
    private const string Chart = """
        #BPM01: 120
        #00008:01
        #00312:12121212
        #00418:12001200
        #00458:00003100
        #005320:12000022
        """;

    /// <summary>
    /// Must outlast the chart. At 120 beats a minute a bar of four beats takes 2 seconds, so the
    /// chart's last bar, number 5, is over after 12.
    /// </summary>
    private const int SongSeconds = 16;

    public static Recipe Charts => new()
    {
        Name = "stand-ins for charts",
        Make = output =>
        {
            // The tutorial has no page among the songs, so its bundle is put in front of those
            // made from the song ids.
            string[] bundles = [ChartRecipes.Tutorial, .. SongReader.ReadAll().Select(static page => AssetBundleNames.GetLiveMusicScoreName(page.Id))];
            // The same text serves all difficulties; only the file name differs, taken from the
            // name of the limits.
            foreach (string bundle in bundles)
                foreach (ChartLimits limits in ChartLimits.All) output.Add(bundle, $"{limits.Name}.txt", Encoding.UTF8.GetBytes(Chart));
        },
    };

    /// <summary>Helps that no menu opens by itself; one of them has nothing to show.</summary>
    public static Recipe Help => new()
    {
        Name = "stand-ins for help",
        Make = output =>
        {
            // The array beside each name lists its pages. An empty one still gets its data file,
            // so the help exists but has no picture.
            foreach ((string name, string[] pages) in ((string, string[])[])[("summary", ["1"]), ("multi_live", ["1", "2"]), ("virtual_in_live", [])])
            {
                string bundle = AssetBundleNames.GetTutorialSlideName(name);
                // The list holds page names without an ending, and the loop below must write a
                // picture for each: multi_live lists 1 and 2 and gets 1.png and 2.png.
                output.Add(bundle, TutorialSlideBuildData.FileName, Encoding.UTF8.GetBytes(Json.Write(new TutorialSlideBuildData { ImageList = pages })));
                foreach (string page in pages)
                {
                    using SkiaSharp.SKImage picture = Picture.Draw(4, 4, static canvas => canvas.Clear(SkiaSharp.SKColors.White));
                    output.Add(bundle, $"{page}.png", Picture.Png(picture));
                }
            }
        },
    };

    /// <summary>The banners of all draws with their words, before grey squares.</summary>
    public static Recipe Draws => new()
    {
        Name = "stand-ins for draws",
        Make = output =>
        {
            using SkiaSharp.SKImage drawn = Picture.Draw(16, 16, static canvas => canvas.Clear(SkiaSharp.SKColors.Gray));
            // Encoded once, then shared by the pages and logos of all draws.
            byte[] picture = Picture.Png(drawn);
            // Goes through all cards, not only those that a draw features. Bundle, sheet and its
            // single cue all derive from the card's name.
            foreach (Card card in CardReader.All) output.Add(AssetBundleNames.GetGachaVoiceBundleName(card.Name), $"{card.Name}.cues", SilentSounds.Write([card.Name]));
            foreach (MasterGacha draw in DrawRecipes.Draws)
            {
                var banner = new DrawBanner(draw);
                // Splits the featured people into groups of at most PeopleOnAPage, in order; the
                // last group may be smaller. With 2 to a page, 5 people would make groups of 2, 2
                // and 1.
                BannerPages.AddTo(output, draw, banner.Featured.Chunk(DrawBanner.PeopleOnAPage));
                // Pages count from 1 and include the last, so three pages give page_1.png to
                // page_3.png.
                for (int page = 1; page <= banner.Pages; page++) output.Add(AssetBundleNames.GetGachaScreenName(draw.assetbundleName), $"page_{page}.png", picture);
                output.Add(AssetBundleNames.GetGachaLogoName(draw.assetbundleName!), "logo.png", picture);
                if (draw.movieAssetbundleName is not { } movie) continue;
                // Reached only by draws that name a movie. The continue above ends the turn for
                // the others, so a step that all draws need must stand before it.
                AddMovie(output, AssetBundleNames.GetMovieAssetBundleName(movie, AssetBundleNames.MovieType.Gacha));
            }
        },
    };

    /// <summary>How to catch notes.</summary>
    public static Recipe Lessons => new()
    {
        Name = "stand-ins for lessons",
        Make = static output =>
        {
            // Gives live_tutorial01 to live_tutorial04. The zero is a fixed part of the name, so a
            // tenth page would be called live_tutorial010.
            for (int page = 1; page <= 4; page++) AddMovie(output, AssetBundleNames.GetTutorialMovieName($"live_tutorial0{page}"));
        },
    };

    /// <summary>Places to walk in that have nothing but their light.</summary>
    public static Recipe Town => new()
    {
        Name = "stand-ins for the town",
        Make = static output =>
        {
            // Each area of the table gets its own set from FilesOf, where the layout file and the
            // grid depend on the area's name.
            foreach (MasterArea area in TableReader.ReadTolerantly<MasterArea>(AreaTable))
                foreach ((string name, byte[] data) in FilesOf(area.assetbundleName!)) output.Add(AssetBundleNames.GetAreaName(area.assetbundleName), name, data);
        },
    };

    /// <summary>A square that has nothing but the two things that its ring moves.</summary>
    public static Recipe Square => new()
    {
        Name = "stand-in for the square",
        Make = static output => output.Add(AssetBundleNames.GetVirtualLiveSquareName(), "square.xml", """<Part><MeshRenderer name="Band"/><Part name="Fountain"/></Part>"""u8.ToArray()),
    };

    /// <summary>A place on the map without a picture.</summary>
    public const string MapPlace = """
        <WorldMapAreaContainer areaId="{areaId}" position="{at}">
          <Part name="enableObject"/><Part name="disableObject"/><Part name="collider" class="BoxCollider EventSystemGestureHandler"/>
          <Part name="hudIconRoot"/><Part name="hudNameRoot" position="0 -100 0"/><Part name="hudBalloonRoot" position="0 100 0"/><Part name="currentIconRoot"/>
        </WorldMapAreaContainer>
        """;

    /// <summary>A map with the harbour alone, and grey worlds under glass.</summary>
    public static Recipe TownMap => new()
    {
        Name = "stand-ins for the map",
        Make = static output =>
        {
            string contents = AssetBundleNames.GetWorldMapContentName("normal");
            // The hour's moments attribute matches the name of hours.json, added below to the same
            // bundle. The only Place is area 1, so the map shows no other area of this kind.
            output.Add(contents, "AreaContents.xml", """
                <AreaDataController class="WorldMapAreaDataContoller" areaViewType="side_view" scrollMin="0 0" scrollMax="3600 1400"><AreaHour name="Hour" moments="hours"/><Place areaId="1" at="1000 -700 0"/></AreaDataController>
                """u8.ToArray());
            // The text is not interpolated, so {areaId} and {at} are written just as they stand.
            // The Place element above has attributes of the same names, which have to stay in step
            // with them.
            output.Add(contents, "Place.xml", Encoding.UTF8.GetBytes(MapPlace));
            output.Add(contents, "hours.json", AreaHours.Write());
            using SkiaSharp.SKImage drawn = Picture.Draw(16, 16, static canvas => canvas.Clear(SkiaSharp.SKColors.Gray));
            byte[] picture = Picture.Png(drawn);
            foreach (string name in (string[])["worldmap", "bg_velmo"]) output.Add(AssetBundleNames.GetWorldMapBackgroundName("normal"), $"{name}.png", picture);
            // Only areas of the spirit type get pictures here, three each. Ids are padded to two
            // digits: area 5 gives img_worldMap_areaS05.png and the same name with _dsb and _eff.
            foreach (MasterArea area in TableReader.ReadTolerantly<MasterArea>(AreaTable).Where(static it => it.areaType == MasterArea.AREA_TYPE_SPIRIT))
                foreach (string state in (string[])["", "_dsb", "_eff"]) output.Add(contents, $"img_worldMap_areaS{area.id:00}{state}.png", picture);
        },
    };

    /// <summary>What players buy for the town: nothing to be seen.</summary>
    public static Recipe TownThings => new()
    {
        Name = "stand-ins for things of the town",
        Make = static output =>
        {
            foreach (string thing in ItemRecipes.Names)
                output.Add(AssetBundleNames.GetAreaItemName(thing), $"{thing}.xml", """<AreaObjectAreaItemView><Part name="root"/></AreaObjectAreaItemView>"""u8.ToArray());
        },
    };

    /// <summary>Every episode is two lines long, somewhere in the light.</summary>
    public static Recipe Stories => new()
    {
        Name = "stand-ins for stories",
        Make = static output =>
        {
            foreach (StoryEpisode episode in StoryBook.Episodes)
            {
                // The first person of the episode speaks both lines. An episode without people, or
                // with a first person whom StoryWords does not know, stops the recipe with an
                // exception.
                ScriptPerson speaker = StoryWords.All.People.First(person => person.Id == episode.People[0]);
                // The lines go through the reader and the director that the content code provides,
                // rather than being written as finished scene data, so they must keep to the
                // script's form: the name, a gap, then the words.
                ScriptPage page = ScriptReader.ReadTalk(episode.Title, [(1, $"{speaker.Name}   One."), (2, $"{speaker.Name}   Two.")], StoryWords.All);
                DirectedScene scene = Director.Direct(episode.Scenario, page, StoryWords.All);
                output.Add(episode.Bundle, $"{episode.Scenario}.json", Encoding.UTF8.GetBytes(Json.Write(scene.Data)));
                // Episodes count from 1 but openings from 0: episode 1 becomes op_00, episode 2
                // op_01.
                if (episode.Series == "first_evening") AddOpening(output, $"op_{episode.Number - 1:00}", speaker.Name);
            }

            // Music and movies are added for all names that StoryWords knows, whether or not one
            // of the short scenes uses them.
            foreach (string music in StoryWords.All.Music) output.Add(AssetBundleNames.GetScenarioBgmName(music), $"{music}.cues", SilentSounds.Write([music]));
            foreach (string movie in StoryWords.All.Movies) AddMovie(output, AssetBundleNames.GetScenarioMovieName(movie));
            foreach (Traits guest in TraitsReader.All.Values.Where(static it => it.Unit == UnitNames.Vokari))
            {
                // Made of the guest's model and unit. The bundle goes by this name alone, while
                // the sheet and its cue add _calls.
                string calls = $"{CharacterTables.ModelOf(guest.Id)}_{guest.Unit}";
                output.Add(AssetBundleNames.GetScenarioPartVoiceBundleName(calls), $"{calls}_calls.cues", SilentSounds.Write([$"{calls}_calls"]));
            }
        },
    };

    /// <summary>It asks for the player's name, and one call can be heard.</summary>
    private static void AddOpening(Output output, string name, string speaker)
    {
        // The second line begins with spaces where a speaker's name would stand: it is an
        // instruction to the script, not something said.
        ScriptPage page = ScriptReader.ReadTalk(name, [(1, $"{speaker}   One."), (2, "        ask name")], StoryWords.All);
        // All openings share this one bundle and are told apart by file name, whereas each has a
        // voice bundle of its own.
        output.Add(AssetBundleNames.TUTORIALSTORY_BUNDLE_NAME, $"{name}.json", Encoding.UTF8.GetBytes(Json.Write(Director.Direct(name, page, StoryWords.All).Data)));
        // The only cue is numbered 01: for op_00 it is voice_op_00_01.
        output.Add(AssetBundleNames.GetTutorialStoryVoiceBundleName(name), $"{name}.cues", SilentSounds.Write([$"voice_{name}_01"]));
    }

    private static string AreaTable => EmbeddedText.Read("tables/areas.txt");

    /// <summary>
    /// The layout refers to its companions by name without an ending: moments to hours.json and
    /// grid to grid.json. Renaming one of these files means changing the attribute too. The grid is
    /// worked out for the given area, while the positions in the layout are the same for all.
    /// </summary>
    private static (string Name, byte[] Data)[] FilesOf(string area) =>
    [
        ($"{area}.xml", """
            <AreaDataController areaViewType="side_view" defaultPosition="1500 700" scrollMin="0 0" scrollMax="3600 1400" grid="grid">
              <AreaHour name="Hour" moments="hours"/>
              <Part name="Pers">
                <Part name="AreaItems"><AreaObjectAreaItem name="point_01" position="1500 -790 0"/><AreaObjectAreaItem name="point_02" position="1800 -790 0"/></Part>
                <Part name="DynamicObjects"/>
              </Part>
              <Part name="View"/>
            </AreaDataController>
            """u8.ToArray()),
        ("hours.json", AreaHours.Write()), ("grid.json", Encoding.UTF8.GetBytes(Json.Write(AreaGround.Of(area).Grid))),
    ];

    /// <summary>For a server that has hardly anything else.</summary>
    public static (string Bundle, byte[] File)[] PackTown() =>
    [
        (AssetBundleNames.GetAreaName("area01"), Packer.Wrap(FilesOf("area01"))),
        ("area_sd/base_model", Packer.Wrap(PaperFigure.Base)),
        ("areaitem/areaitem_01", Packer.Wrap([("areaitem_01.xml", "<AreaObjectAreaItemView/>"u8.ToArray())])),
    ];

    /// <summary>People who are a single square, but know every movement and line by its name.</summary>
    public static Recipe People => new()
    {
        Name = "stand-ins for people",
        Make = output =>
        {
            // Runs over all ids of the traits table, and each must also be among
            // PersonPage.Singers, since the voices are looked up there by the same id.
            foreach (int id in TraitsReader.All.Keys)
            {
                string asset = CharacterTables.ModelOf(id), model = AssetBundleNames.GetLive2DModelName(asset);
                output.Add(model, "paper.puppet", PuppetFile.Write(PaperPerson.Create()));
                // ModelFileName has to repeat the name under which the puppet was added just
                // above.
                output.Add(model, Model2DBuildModelData.FileName, Encoding.UTF8.GetBytes(Json.Write(new Model2DBuildModelData { ModelFileName = "paper.puppet" })));
                var script = new Script(id);
                // Has to be set before Add is called, because that local function writes into this
                // bundle.
                string motions = AssetBundleNames.GetModel2DMotionName($"{asset}_motion_base");
                // Both calls of Add run while this object is built, so the clip files enter the
                // bundle before the list that names them.
                output.Add(motions, Model2DBuildMotionData.FileName, Encoding.UTF8.GetBytes(Json.Write(new Model2DBuildMotionData
                {
                    Motions = Add(script.Movements), Facials = Add(script.Faces),
                })));
                // The cues are the voice names of the person's spoken lines, so a line's voice is
                // found although nothing is heard.
                string[] voices = [.. SpokenLine.Of(PersonPage.Singers[id]).Select(static line => line.Voice)];
                output.Add(AssetBundleNames.GetSystemLive2DVoiceBundleName(asset), $"{asset}_lines.cues", SilentSounds.Write(voices));

                // Does two things for each clip: it writes a file and returns the entry that lists
                // it. Spreading into an array runs the Select at once and only once; a lazy
                // sequence would put off the writing until somebody read it.
                Model2DBuildMotion[] Add(IEnumerable<Clip> clips) => [.. clips.Select(clip =>
                {
                    // A clip that has a length and moves nothing.
                    output.Add(motions, clip.Name + ClipFile.Extension, "length 1"u8.ToArray());
                    return new Model2DBuildMotion { ClipAssetName = clip.Name };
                })];
            }
        },
    };

    public static Recipe Sounds => new()
    {
        Name = "stand-ins for sounds",
        Make = output =>
        {
            // Only the keys are used, as cue names; the sounds that belong to them are left out.
            foreach ((_, string bundle, string sheet, var sounds) in MusicRecipes.Sheets())
                output.Add(bundle, $"{sheet}.cues", SilentSounds.Write(sounds.Keys));
            // Loops of the songs and of the bands are treated alike. One for which BundleOfLoop
            // gives null is passed over.
            foreach (string loop in SongReader.ReadLoops().Select(static page => page.Name).Concat(BandMusic.Names))
                if (MusicRecipes.BundleOfLoop(loop) is { } bundle) output.Add(bundle, $"{loop}.cues", SilentSounds.Write([loop]));
            output.Add(AssetBundleNames.TUTORIAL_SOUND_BUNDLE_NAME, "se_tutorial.cues", SilentSounds.Write(FirstRunSounds.Cues));
            foreach ((string loop, string bundle) in ShowRecipes.Loops) output.Add(bundle, $"{loop}.cues", SilentSounds.Write([loop]));
            // The index is what VocalName needs, so a song with two vocals gives two names, for 0
            // and 1.
            foreach (string vocal in SongReader.ReadAll().SelectMany(static page => page.Vocals.Select((_, i) => page.VocalName(i))))
            {
                // The long version lasts as long as SongSeconds says, since a chart is played to
                // it. The short one takes the default length, and adds _short to its sheet and cue
                // but not to its bundle.
                output.Add($"music/long/{vocal}", $"{vocal}.cues", SilentSounds.Write([vocal], SongSeconds));
                output.Add($"music/short/{vocal}", $"{vocal}_short.cues", SilentSounds.Write([$"{vocal}_short"]));
            }
        },
    };

    /// <summary>
    /// One second of film: 30 frames at 30 a second, from black to a red of 29 × 8 = 232. The cast
    /// to a byte would wrap to 0 at frame 32, so a longer film needs a smaller step.
    /// </summary>
    private static void AddMovie(Output output, string bundle) =>
        MovieBundle.Add(output, bundle, Film.Draw(32, 18, rate: 30, frames: 30, static (canvas, frame) => canvas.Clear(new SkiaSharp.SKColor((byte)(frame * 8), 0, 0))));
}
