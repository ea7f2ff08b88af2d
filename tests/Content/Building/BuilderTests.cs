/*
 * Runs the content builder on small recipes in a temporary folder and checks what it makes, keeps
 * and refuses. A recipe notes in a shared queue that it ran, so a second build shows which steps
 * were taken from the kept work. Other tests look at how a step is stamped by its code, the values
 * it holds and the pages it opens, since these decide whether it is made again. The rest covers
 * faults, damaged files, shipped files and the limits on bundles.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text;
using Kt;
using Velmo.Content.Charts;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public sealed class BuilderTests : IDisposable
{
    /// <summary>Not of one test: whatever a step holds counts as what it is made from.</summary>
    private static readonly ConcurrentQueue<string> made = [];

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-content-").FullName;
    private readonly List<string> log = [];

    /// <summary>
    /// A new instance is made for each test, with its own folder and log, but the queue is static
    /// and has to be emptied. That suffices because xunit runs the tests of one class one after
    /// another.
    /// </summary>
    public BuilderTests() => made.Clear();

    private const BindingFlags All = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>
    /// The whole catalogue is made once and shared by the cases that look up a step by name.
    /// </summary>
    private static readonly Lazy<IReadOnlyList<Recipe>> Recipes = new(Catalogue.Recipes);

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// Static, so that the step holds just the song and the text, and a new text makes it a changed
    /// step. It writes into two bundles, one of its own and one that the songs share.
    /// </summary>
    private static Recipe Jacket(string song, string text) => new()
    {
        Name = $"jacket {song}",
        Make = output =>
        {
            made.Enqueue(song);
            output.Add($"music/jacket/{song}", $"{song}.txt", Encoding.UTF8.GetBytes(text));
            output.Add("thumbnail/music_jacket", $"{song}.txt", Encoding.UTF8.GetBytes(text));
        },
    };

    /// <summary>
    /// The tables are left empty. A fault is added while they are written, so the steps can succeed
    /// and the build still fails.
    /// </summary>
    private bool Build(Recipe[] recipes, string? fault = null, int cores = 2) => new Builder(folder, cores, Log).Build(recipes, (_, faults) =>
    {
        if (fault is not null) faults.Add("Tables/musics.txt, line 3, column title", fault);
        return new MaserDataAll();
    });

    private void Log(string line)
    {
        // With two cores, lines may come from several threads, and a List cannot take that without
        // a lock.
        lock (log) log.Add(line);
    }

    /// <summary>
    /// Read from the folder and not from the builder, so this is what a later start would find.
    /// </summary>
    private Dictionary<string, string> Hashes() =>
        BuiltContent.Load(folder)!.catalogue.bundles!.ToDictionary(bundle => bundle.Key, bundle => bundle.Value.hash!);

    [Fact]
    public void Only_what_changed_is_made_again()
    {
        Assert.True(Build([Jacket("a", "1"), Jacket("b", "1")]));
        Dictionary<string, string> before = Hashes();
        made.Clear();
        log.Clear();

        Assert.True(Build([Jacket("a", "1"), Jacket("b", "1")]));
        // The recipes are new objects here, so they are known by what they hold and not by
        // identity.
        Assert.Empty(made);
        Assert.Equal("The content is up to date.", Assert.Single(log));

        Assert.True(Build([Jacket("a", "1"), Jacket("b", "2")]));
        Assert.Equal(["b"], made);
        // The shared thumbnails change along with jacket b. They still need the file of jacket a,
        // which comes from the kept work, as a was not made again.
        Assert.Equal(["music/jacket/b", "thumbnail/music_jacket"], Hashes().Except(before).Select(bundle => bundle.Key));
    }

    /// <summary>Nobody names what a step is made from.</summary>
    [Theory]
    [InlineData("help balloons", typeof(Palette), "Ink", true)]
    [InlineData("pictures of what Sanna wears", typeof(Palette), "Ink", true)]
    [InlineData("charts antenna_bouquet", typeof(ChartLimits), "All", true)]
    [InlineData("charts antenna_bouquet", typeof(Palette), "Ink", false)]
    [InlineData("song antenna_bouquet", typeof(ChartLimits), "All", false)]
    [InlineData("talk first_light_talk_01", typeof(Palette), "Ink", false)]
    public void A_step_knows_what_its_code_uses(string step, Type type, string field, bool isUsed)
    {
        // The print of the Make delegate is where the search begins, and Leads tells whether the
        // field can be reached from there through the code. The cases with false matter as much: a
        // new colour must not cause charts to be made again.
        var code = new CodeMap();
        Print given = new ValuePrints(code).Of(Recipes.Value.First(recipe => recipe.Name == step).Make);
        // Ink or All may be a field or an automatic property. A property keeps its value in a
        // field named like <Ink>k__BackingField, which is tried second.
        FieldInfo value = type.GetField(field, All) ?? type.GetField($"<{field}>k__BackingField", All)!;
        Assert.Equal(isUsed, code.Leads(given.Next, value));
    }

    private sealed record Piece(string Name, Func<string>? Make = null);

    [Fact]
    public void All_that_a_step_holds_counts()
    {
        int two = 2;
        // Neighbours differ in one respect: type, name, the code of a delegate, a captured number,
        // the kind or length of a collection, or a single member of a record.
        object[] held =
        [
            "hat", 1, 2.5f, new Piece("hat"), new Piece("cap"), new Piece("hat", static () => "a"), new Piece("hat", static () => "b"), new Piece("hat", () => $"{two}"),
            (Piece[])[new Piece("hat")], (Piece[])[new Piece("cap")], (Piece[])[new Piece("cap"), new Piece("hat")], new List<Piece> { new("cap"), new("hat"), new("hat") },
            new Dictionary<string, Piece[]> { ["day"] = [new Piece("hat")] }, new Dictionary<string, Piece[]> { ["day"] = [new Piece("cap")] },
            TraitsReader.All[3], TraitsReader.All[3] with { Outfits = TraitsReader.All[4].Outfits },
        ];
        // The recipes have the same empty name and the same code, so their stamps can differ by
        // the captured value alone. The stamp is read from the name of the pages file.
        string[] Stamps() => [.. Step.Of(held.Select(static it => new Recipe { Name = "", Make = output => output.Add("", "", [(byte)it.GetHashCode()]) }), folder).Select(static step => step.PagesFile)];
        Assert.Distinct(Stamps());
        // Each call makes new delegates around the same values, so equal stamps show that they
        // rest on content and not on addresses.
        Assert.Equal(Stamps(), Stamps());
    }

    [Fact]
    public void Pages_count_for_those_steps_that_open_them()
    {
        // The singer is looked up while the step runs, so the page is opened inside the step and
        // is noted for it.
        Recipe OfSinger(int id) => new()
        {
            Name = $"singer {id}", Make = output => output.Add("singers", $"{id}.txt", Encoding.UTF8.GetBytes(TraitsReader.All[id].FullName)),
        };
        Build([OfSinger(3), OfSinger(4)]);
        // Sorted by their first line, since the order in which a folder lists its files is not
        // fixed.
        string[][] opened = [.. Directory.GetFiles(Path.Join(folder, "made"), "*.pages").Select(File.ReadAllLines).OrderBy(static pages => pages[0], StringComparer.Ordinal)];
        Assert.Equal(["3", "4"], opened.Select(static pages => Assert.Single(pages).Split(' ')[^1]));
    }

    [Fact]
    public void A_fault_leaves_the_last_good_content_and_loses_no_work()
    {
        Build([Jacket("a", "1")]);
        byte[] good = File.ReadAllBytes(Path.Join(folder, "index"));
        made.Clear();

        // The step itself succeeds and is kept, but the index stays as it was because the tables
        // have a fault.
        Assert.False(Build([Jacket("a", "2")], "\"Loud\" is there twice"));
        Assert.Contains("Tables/musics.txt, line 3, column title: \"Loud\" is there twice", log);
        Assert.Equal(good, File.ReadAllBytes(Path.Join(folder, "index")));

        Assert.True(Build([Jacket("a", "2")]));
        // The queue was emptied before the failed build, so the single "a" comes from that one and
        // the good build did not make it again.
        Assert.Equal(["a"], made);
    }

    [Theory]
    [InlineData("index")]
    [InlineData("files")]
    [InlineData("made")]
    public void What_is_damaged_is_made_again(string place)
    {
        Recipe[] recipes = [Jacket("a", "1"), Jacket("b", "1")];
        Build(recipes);
        Dictionary<string, string> whole = Hashes();
        string path = Path.Join(folder, place);
        // The index is a single file, while the other two places are folders in which each file
        // loses its last nine bytes.
        foreach (string file in File.Exists(path) ? [path] : Directory.GetFiles(path)) FileUtility.WriteAllBytes(file, [.. File.ReadAllBytes(file).SkipLast(9)]);
        // Without the index the builder has to go back to the kept steps, which are what this case
        // damages.
        if (place == "made") File.Delete(Path.Join(folder, "index"));

        Assert.True(Build(recipes));
        Assert.Equal(whole, Hashes());
        // A file is named by the fingerprint of its content, so reading it back shows that the
        // repair reached the disk.
        Assert.All(whole.Values, file => Assert.Equal(file, Fingerprint.Of(File.ReadAllBytes(BuiltContent.PathOf(folder, file)))));
    }

    [Fact]
    public void A_page_that_nobody_can_read_is_named_and_the_other_steps_are_kept()
    {
        Recipe faulty = Jacket("b", "1") with { Make = _ => throw new InvalidDataException("There is no colour \"loud\".") };
        Assert.False(Build([Jacket("a", "1"), faulty]));
        Assert.Contains("jacket b: There is no colour \"loud\".", log);

        Assert.True(Build([Jacket("a", "1")]));
        // The queue is not emptied in between: "a" was made in the failed build and taken from
        // there in the second.
        Assert.Equal(["a"], made);
    }

    [Fact]
    public void What_counts_as_shipped_is_there_with_its_step_but_replaces_older_files_only_when_all_is_whole()
    {
        // Ship puts the file into the shipped folder under its own path instead of into a bundle.
        Recipe Town(string text) => new()
        {
            Name = "town", Make = output => output.Ship("Title/town.txt", Encoding.UTF8.GetBytes(text)),
        };
        string town = Path.Join(BuiltContent.ShippedFolder(folder), "Title", "town.txt");
        // Nothing is there yet, so the file is written although the build fails. The next failing
        // build finds an older file and leaves it.
        Assert.False(Build([Town("evening")], "\"Loud\" is there twice"));
        Assert.Equal("evening", File.ReadAllText(town));
        Assert.Contains(log, line => line.StartsWith("100%", StringComparison.Ordinal));

        Assert.False(Build([Town("morning")], "\"Loud\" is there twice"));
        Assert.Equal("evening", File.ReadAllText(town));
        Assert.True(Build([Town("morning")]));
        Assert.Equal("morning", File.ReadAllText(town));

        // The step has not changed, yet its shipped file must come back from the kept work.
        File.Delete(town);
        Assert.True(Build([Town("morning")]));
        Assert.Equal("morning", File.ReadAllText(town));
    }

    /// <summary>
    /// Exactly 100,000,000 bytes still pass and one more does not. The Sandbox category does not
    /// count towards the first start, so its 900,000,000 are fine.
    /// </summary>
    [Theory]
    [InlineData(AssetBundleCategory.StartApp, 100_000_000, true)]
    [InlineData(AssetBundleCategory.AdditionalVoice, 100_000_001, false)]
    [InlineData(AssetBundleCategory.Sandbox, 900_000_000, true)]
    public void A_first_start_that_fetches_too_much_is_a_fault(AssetBundleCategory category, int size, bool isFine)
    {
        var bundle = new AssetBundleElement { category = category.ToString(), fileSize = size };
        Assert.Equal(isFine, BundleCategories.WeighFirstStart([bundle], log.Add));
        Assert.Equal(isFine, !log.Single().Contains("That is more than 100"));
    }

    [Fact]
    public void Of_many_like_faults_few_are_named()
    {
        var faults = new Faults();
        for (int i = 0; i < 9; i++)
        {
            faults.Add("chart", $"at {i} s a note is too narrow");
            faults.Add($"line {i}", "there is no 7");
        }

        // The first nine share their place and, but for the number, their text; the others share
        // just the text. Each group shows five lines and one for the remaining four, so 2 × 6 =
        // 12.
        Assert.Equal(12, faults.Lines.Count);
        Assert.Contains("… and 4 more: chart", faults.Lines);
        Assert.Contains("… and 4 more: there is no 7", faults.Lines);
    }

    [Fact]
    public void Two_steps_that_make_the_same_file_are_a_fault()
    {
        Assert.False(Build([Jacket("a", "1"), Jacket("a", "2") with { Name = "other" }]));
        // The later of the two steps is blamed, with the file and the bundle they share.
        Assert.Contains("other: \"a.txt\" in \"music/jacket/a\" is made by another step too", log);
    }

    [Fact]
    public void A_bundle_is_scrambled_and_opens_once_unscrambled()
    {
        var cues = new CueSheetWriter().Add(new CueSource("beat", new float[960], 1) { Encoding = CueEncoding.Pcm }).ToArray();
        Build([Jacket("a", "1") with { Make = output => output.Add("sound/menu", "menu.cues", cues) }]);

        AssetBundleElement element = BuiltContent.Load(folder)!.catalogue.bundles!["sound/menu"];
        byte[] bundle = File.ReadAllBytes(BuiltContent.PathOf(folder, element.hash!));
        Assert.Equal(element.fileSize, bundle.Length);
        Assert.Equal(16, BitConverter.ToInt32(bundle));

        // Scramble works in place, and a second pass undoes the first. The header is left out here
        // because it is not scrambled.
        BundleHeader.Scramble(bundle.AsSpan(Bundle.HeaderSize));
        string path = Path.Join(folder, "plain");
        FileUtility.WriteAllBytes(path, bundle);
        // The header is still in the file, so the bundle is opened behind it.
        Bundle opened = Bundle.Open(path, Bundle.HeaderSize)!;
        // The recipe added just the cue sheet. The list that names it was put into the bundle by
        // the builder.
        SoundBundleBuildData sounds = opened.Load<TextAsset>("SoundBundleBuildData")!.Read<SoundBundleBuildData>()!;
        Assert.Equal("menu", Assert.Single(sounds.AcbFiles).CueSheetName);
        Assert.NotNull(opened.Load<CueSheet>("menu")!.Find("beat"));
    }
}
