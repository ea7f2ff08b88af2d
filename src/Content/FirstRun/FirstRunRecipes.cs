/*
 * Makes the pictures of the first run and passes on the recipes of its sounds. MakeNotes writes
 * the small pictures and the harbour, MakePoster the two places of one unit, and both take the
 * drawings from PosterPictures. File numbers come from the order of PosterPictures.Units and of
 * the lines in the answers page, so moving an entry in either changes which picture the first run
 * shows. Expected names files without their endings and also asks for some that are not drawn
 * here, such as the names of people.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.FirstRun;

/// <summary>What the first run shows and plays beside its stories.</summary>
internal static class FirstRunRecipes
{
    private const string Bundle = AssetBundleNames.TUTORIAL_UNIT_SELECT_BUNDLE_NAME;

    /// <summary>The pictures that the poster asks for.</summary>
    public static IEnumerable<(string Bundle, string File)> Expected =>
    [
        (Bundle, "harbour"), (Bundle, "icon_tutorial_centerDefault"),
        .. Enumerable.Range(1, 15).Select(static number => (Bundle, $"text_tutorial_{number}")),
        .. Enumerable.Range(1, 10).Select(static number => (AssetBundleNames.TUTORIAL_VOKARI_ICON_BUNDLE_NAME, $"chr_tutorial_{number}")),
        .. Enumerable.Range(1, 20).Select(static person => (AssetBundleNames.MEMBER_SMALL_NAME_BUNDLE_NAME, $"text_character_{person}")),
        .. PosterPictures.Units.SelectMany(static (unit, index) => ((string, string)[])
        [
            (Bundle, $"icon_tutorial_{index + 1}"), (Bundle, $"icon_tutorial_center{index + 1}"), (Bundle, $"text_tutorial_velmo{index + 1}"),
            (AssetBundleNames.GetUnitBackgroundAssetBundleName(), $"poster_{unit.Unit}"),
            (AssetBundleNames.UNIT_SETIMAGE_BUNDLE_NAME, $"{unit.Unit}"), (AssetBundleNames.UNIT_SETIMAGE_BUNDLE_NAME, $"{unit.Unit}_shadow"),
        ]),
    ];

    private static string Answers => EmbeddedText.Read("firstrun/answers.txt");

    /// <summary>
    /// The index is handed on to MakePoster because the number in a file name depends on it, not on
    /// the unit.
    /// </summary>
    public static IEnumerable<Recipe> All() =>
    [
        new Recipe { Name = "notes of the first run", Make = MakeNotes },
        .. PosterPictures.Units.Select(static (unit, index) => new Recipe { Name = $"poster of {unit.Unit}", Effort = 2, Make = output => MakePoster(output, index) }),
        .. FirstRunSounds.All(),
    ];

    /// <summary>
    /// The same drawings for looking at, without any bundle. The answers page is read when the list
    /// is walked, but a picture is drawn only when its exhibit is asked for.
    /// </summary>
    public static IEnumerable<Exhibit> Pictures() =>
    [
        .. PosterPictures.Units.Select(static unit => Exhibit.Of($"firstrun/note_{unit.Unit}", () => PosterPictures.DrawNote(unit.Unit))),
        Exhibit.Of("firstrun/centre", static () => PosterPictures.DrawCentre(UnitType.none)),
        .. ReadAnswers().Select(static (answer, index) => Exhibit.Of($"firstrun/answer_{index + 1}", () => PosterPictures.DrawAnswer(answer.Unit, answer.Lines))),
    ];

    private static void MakeNotes(Output output)
    {
        // Index counts from 0 and the files from 1: mastnine, the first unit, becomes
        // icon_tutorial_1 and icon_tutorial_center1.
        foreach ((int index, (UnitType unit, _, _, _)) in PosterPictures.Units.Index())
        {
            Add($"icon_tutorial_{index + 1}", PosterPictures.DrawNote(unit));
            Add($"icon_tutorial_center{index + 1}", PosterPictures.DrawCentre(unit));
        }

        Add("icon_tutorial_centerDefault", PosterPictures.DrawCentre(UnitType.none));
        // Numbered through all units in the order of the page. Expected asks for fifteen, so an
        // answer more or less has to be matched there.
        foreach ((int index, (UnitType unit, string[] lines)) in ReadAnswers().Index()) Add($"text_tutorial_{index + 1}", PosterPictures.DrawAnswer(unit, lines));
        output.Add(Bundle, "harbour.webp", Picture.Webp(PosterPictures.DrawPlace("harbour", "night", 1600, 986, 0)));

        void Add(string name, SKImage picture) => output.Add(Bundle, $"{name}.png", Picture.Png(picture));
    }

    /// <summary>
    /// The world beyond is sharp and shown at night for each unit; the home has its own hour and is
    /// blurred, as a background.
    /// </summary>
    private static void MakePoster(Output output, int index)
    {
        (UnitType unit, string home, string hour, string world) = PosterPictures.Units[index];
        output.Add(Bundle, $"text_tutorial_velmo{index + 1}.webp", Picture.Webp(PosterPictures.DrawPlace(world, "night", 1180, 944, 0)));
        output.Add(AssetBundleNames.GetUnitBackgroundAssetBundleName(), $"poster_{unit}.webp", Picture.Webp(PosterPictures.DrawPlace(home, hour, 2338, 1440, 5)));
    }

    /// <summary>
    /// Lines that are empty or begin with # are skipped. The first field has to be the name of a
    /// unit, spelled exactly, or Enum.Parse throws; the other fields are the lines on the sign.
    /// "mastnine | Sing | with me" gives mastnine with the two lines "Sing" and "with me".
    /// </summary>
    private static IEnumerable<(UnitType Unit, string[] Lines)> ReadAnswers() =>
        from line in Answers.ReplaceLineEndings("\n").Split('\n')
        where line.Length > 0 && line[0] != '#'
        let parts = line.Split('|', StringSplitOptions.TrimEntries)
        select (Enum.Parse<UnitType>(parts[0]), parts[1..]);
}
