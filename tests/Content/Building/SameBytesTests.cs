/*
 * Builds the same content twice, on one core and then on all cores under a foreign number and date
 * format, and expects equal hashes and versions. The recipes take in a shortened song with its
 * chart, a drawing, the icons, the templates and the real master tables, so that many kinds of
 * writers are covered. Each build has its own folder, so the second cannot take anything kept by
 * the first.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Velmo.Content.Charts;
using Velmo.Content.Drawing;
using Velmo.Content.Icons;
using Velmo.Content.Music;

namespace Velmo.Content.Tests;

public sealed partial class SameBytesTests : IDisposable
{
    // The runtime here knows no languages, so this one writes as a machine in some country might.
    private static readonly CultureInfo Foreign = new("")
    {
        NumberFormat = { NumberDecimalSeparator = ",", NumberGroupSeparator = ".", NegativeSign = "−" },
        DateTimeFormat = { DateSeparator = ".", TimeSeparator = "h" },
    };

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-content-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Multiline lets the pattern match one line inside the page, so the rest of the song stays as
    /// it is.
    /// </summary>
    [GeneratedRegex("^form:.*$", RegexOptions.Multiline)]
    private static partial Regex Form { get; }

    /// <summary>A song of some twenty seconds, sung by two.</summary>
    private static SongPage ShortSong()
    {
        SongPage page = SongReader.ReadAll()[1];
        return SongReader.Read(page.Name, Form.Replace(page.Text, "form: intro:4 verse:4 build:4 chorus:8 end:1"));
    }

    private BuiltContent Build(string name, int cores)
    {
        // The song is read and the recipes are made inside the build, so the foreign culture
        // applies to reading as well as to writing.
        SongPage song = ShortSong();
        string place = Path.Join(folder, name);
        Recipe card = DrawingRecipes.All().First();
        Recipe[] recipes = [ChartRecipes.Of(song), MusicRecipes.Song(song, 0), card, .. IconRecipes.All(), .. TemplateRecipes.All()];
        var log = new List<string>();
        // On failure the log is shown, as it names the step or table at fault.
        Assert.True(new Builder(place, cores, log.Add).Build(recipes, MasterTables.Write), string.Join('\n', log));
        return BuiltContent.Load(place)!;
    }

    private static IEnumerable<(string, string)> HashesOf(BuiltContent content) =>
        content.catalogue.bundles!.Select(bundle => (bundle.Key, bundle.Value.hash!));

    [Fact]
    public void A_song_a_card_icons_and_all_tables_are_the_same_on_one_core_on_many_and_in_another_country()
    {
        BuiltContent here = Build("here", 1);
        (CultureInfo current, CultureInfo? others) = (CultureInfo.CurrentCulture, CultureInfo.DefaultThreadCurrentCulture);
        try
        {
            // CurrentCulture covers this thread and what flows from it. The default is needed for
            // other threads, on which the builder may run its steps.
            CultureInfo.CurrentCulture = CultureInfo.DefaultThreadCurrentCulture = Foreign;
            BuiltContent abroad = Build("abroad", Environment.ProcessorCount);
            Assert.Equal(HashesOf(here), HashesOf(abroad));
            Assert.Contains("live/note/default", here.catalogue.bundles!.Keys);
            Assert.Equal((here.dataVersion, here.assetHash), (abroad.dataVersion, abroad.assetHash));
        }
        finally
        {
            (CultureInfo.CurrentCulture, CultureInfo.DefaultThreadCurrentCulture) = (current, others);
        }
    }
}
