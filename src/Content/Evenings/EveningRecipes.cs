/*
 * Lists the recipes that write the bundles of all concerts. All walks through the parts of the
 * book: Of gives each talk its script and voices and each song its hall, while lamps, gestures,
 * faces and music are gathered over all concerts and made once for each key. Listing them already
 * builds the book and reads some pages, but sounds and clips are worked out only when a recipe's
 * Make runs.
 */
using System.Text;
using Velmo.Content.Concerts;
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Music;
using Velmo.Content.Solid;
using Velmo.Content.Stories;
using Velmo.Engine;

namespace Velmo.Content.Evenings;

/// <summary>Everything that concerts need beyond their songs: talks with voices, gestures and faces, and what the hall does to the music.</summary>
internal static class EveningRecipes
{
    /// <summary>
    /// Walked anew at each use, but the book behind it is made once, so the parts are the same
    /// objects each time.
    /// </summary>
    private static IEnumerable<EveningPart> Parts => EveningBook.All.SelectMany(static evening => evening.Parts);

    private static IEnumerable<DirectedTalk> Talks => Parts.Select(static part => part.Talk).OfType<DirectedTalk>();

    /// <summary>
    /// EveningBook checks this path before it offers a piece of music, and MusicOf reads it, so
    /// both have to go through here.
    /// </summary>
    public static string MusicPageOf(string name) => $"stories/Music/{name}.txt";

    public static IEnumerable<Recipe> All() =>
    [
        .. Parts.SelectMany(Of),
        .. Parts.Where(static part => part.Sung is not null).Select(static part => part.Song!).DistinctBy(static song => song.Id).Select(StageOf),
        .. Talks.SelectMany(static talk => talk.Gestures).DistinctBy(static it => it.Key).Select(static it => GestureOf(it.Key, it.Value.Person, it.Value.Gesture)),
        .. Talks.SelectMany(static talk => talk.Data.GetEventArray()).Select(static it => it.FaicialKey).OfType<string>().Distinct().Select(FaceOf),
        .. Talks.SelectMany(static talk => talk.Data.bgmEvents ?? []).Select(static it => it.BGMKey).OfType<string>().Distinct().Select(MusicOf),
        Sounds, Effects,
    ];

    private static Recipe Sounds
    {
        get
        {
            string[] used = UsedSounds;
            return Sheet("sounds of talks", AssetBundleNames.GetVirtualLivePerformerSeBundleName("mc_common"), sheet =>
            {
                // A cue of a talk is the sound of a story under another beginning: SoundStart is
                // cut off and OfStories put in its place to find the sound, which is then stored
                // under the cue's own name. Each used cue has to begin with SoundStart, the added
                // knock too.
                foreach (string cue in used) sheet.Add(StorySounds.Common[TalkDirector.OfStories + cue[TalkDirector.SoundStart.Length..]]().ToCue(cue));
            });
        }
    }

    private static Recipe Effects => new()
    {
        Name = "effects of concerts", Effort = 0.1,
        Make = static output =>
        {
            // A template finds its material beside it.
            foreach ((string file, string text) in EffectWork.Files().Where(static file => file.File.EndsWith(".xml", StringComparison.Ordinal)))
            {
                string bundle = AssetBundleNames.GetVirtualLiveEffectBundleName(Path.GetFileNameWithoutExtension(file));
                output.Add(bundle, file, Encoding.UTF8.GetBytes(text));
                // Each template gets a bundle of its own, and all other files are copied into
                // each. Two templates and three other files make two bundles of four files.
                foreach ((string beside, string material) in EffectWork.Files().Where(static it => !it.File.EndsWith(".xml", StringComparison.Ordinal))) output.Add(bundle, beside, Encoding.UTF8.GetBytes(material));
            }
        },
    };

    /// <summary>Something is always in the pack, so that there is one.</summary>
    private static string[] UsedSounds => [.. Talks.SelectMany(static talk => talk.Data.soundEvents ?? []).Select(static it => it.SoundKey).OfType<string>().Append("SE_MC_KNOCK").Distinct().Order(StringComparer.Ordinal)];

    private static IEnumerable<Recipe> Of(EveningPart part)
    {
        if (part.Talk is { } talk)
        {
            // The script is written while the recipes are listed, so Make only stores finished
            // text. The voices below wait until their Make runs.
            string script = Json.Write(talk.Data);
            yield return new Recipe
            {
                Name = $"talk {part.Name}", Effort = 0.05,
                Make = output => output.Add(AssetBundleNames.GetVirtualLivePerformerScenarioBundleName(part.Name), $"{part.Name}.json", Encoding.UTF8.GetBytes(script)),
            };
            yield return Sheet(
                $"voices of {part.Name}", AssetBundleNames.GetVirtualLivePerformerVoiceBundleName(part.Name),
                sheet =>
                {
                    foreach (ScriptCall call in talk.Calls) sheet.Add(HallVoice.Speak(call).ToCue(call.Cue));
                });
            yield break;
        }

        // A part without a talk comes from a song that was found, so both Song and Sung are set
        // here.
        SongPage song = part.Song!;
        yield return new Recipe
        {
            Name = $"hall of {part.Name}", Effort = 0.5,
            Make = output => output.Add(
                AssetBundleNames.GetVirtualLivePerformanceDataBundleName(part.Name), $"{part.Name}.json",
                Encoding.UTF8.GetBytes(Json.Write(new SongDirector(song).Hall(part.Name, part.Sung!.Wishes)))),
        };
    }

    /// <summary>The same in every concert that has the song.</summary>
    private static Recipe StageOf(SongPage song) => new()
    {
        Name = $"lamps of {song.Name}", Effort = 0.5,
        Make = output =>
        {
            // Each clip goes into a bundle named after itself, unlike the clips of a gesture,
            // which share one.
            foreach (Clip clip in new SongDirector(song).StageClips()) output.Add(AssetBundleNames.GetVirtualLiveStageAnimationBundleName(clip.Name), clip.Name + ClipFile.Extension, ClipFile.Write(clip));
        },
    };

    /// <summary>
    /// Most gestures give two clips, a beginning and a loop to stay in; "walk", "step" and "wait"
    /// give only the loop. The key names the bundle, and All keeps the first of equal keys.
    /// </summary>
    private static Recipe GestureOf(string key, int person, string gesture) => new()
    {
        Name = $"gesture {key}", Effort = 0.2,
        Make = output =>
        {
            foreach (Clip clip in PerformerMotions.Of(person, gesture)) output.Add(AssetBundleNames.GetVirtualLivePerformerMotionBundleName(key), clip.Name + ClipFile.Extension, ClipFile.Write(clip));
        },
    };

    private static Recipe FaceOf(string face) => new()
    {
        Name = $"face {face}", Effort = 0.02,
        Make = output => output.Add(AssetBundleNames.GetVirtualLivePerformerFacialBundleName(face), face + ClipFile.Extension, ClipFile.Write(PerformerMotions.Face(face))),
    };

    /// <summary>
    /// The cue without MusicStart is the name of the page. The page is read at once, while the
    /// music is made in Make and loops.
    /// </summary>
    private static Recipe MusicOf(string cue)
    {
        string name = cue[TalkDirector.MusicStart.Length..], page = EmbeddedText.Read(MusicPageOf(name));
        return Sheet(
            $"music of talks {name}", AssetBundleNames.GetVirtualLivePerformerBGMBundleName(cue),
            sheet => sheet.Add((GameSound.Stereo(StoryMusic.Make(SongReader.Read(name, page))) with { Loops = true }).ToCue(cue)));
    }

    /// <summary>
    /// The fill action runs inside Make, so nothing is synthesized before that. The file takes the
    /// last piece of the bundle's path: "a/b/c" gives "c.cues", and a name without a slash is used
    /// whole.
    /// </summary>
    private static Recipe Sheet(string name, string bundle, Action<CueSheetWriter> fill) => new()
    {
        Name = name, Effort = 1,
        Make = output =>
        {
            var sheet = new CueSheetWriter();
            fill(sheet);
            output.Add(bundle, $"{bundle[(bundle.LastIndexOf('/') + 1)..]}.cues", sheet.ToArray());
        },
    };
}
