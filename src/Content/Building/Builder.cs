using System.Diagnostics;
using System.IO.Compression;
using Kt;
using Velmo.Engine;

namespace Velmo.Content;

/// <summary>
/// Makes what has changed and puts it in place when it has passed the check. What steps have made is kept by their stamps, so that nothing
/// is lost when a check fails.
/// </summary>
internal sealed class Builder(string folder, int cores, Action<string> log)
{
    /// <summary>What takes less in all is not worth a line.</summary>
    private static readonly TimeSpan LeastTold = TimeSpan.FromSeconds(1);

    private readonly string kept = Path.Join(folder, "made");

    /// <param name="write">Makes the tables, looks at all that was made, and names what is wrong.</param>
    /// <returns>Whether the content is whole. If not, the last good one stays.</returns>
    public bool Build(IReadOnlyList<Recipe> recipes, Func<Shelf, Faults, MaserDataAll> write)
    {
        var watch = Stopwatch.StartNew();
        BuiltContent? old = BuiltContent.Load(folder);
        bool isWhole = old is not null && IsWhole(old);
        if (isWhole) ShippedFiles.Lay(old!, folder);
        Step[] steps = Step.Of(recipes, kept);
        string stamp = StampOf(steps, write);
        if (isWhole && old!.stamps.GetValueOrDefault("") == stamp)
        {
            log("The content is up to date.");
            return true;
        }

        if (Check(steps, write) is not var (shelf, tables)) return false;

        BuiltContent content = new Packer(folder, cores, log).Pack(shelf, tables, old);
        Dictionary<string, AssetBundleElement> bundles = content.catalogue.bundles!;
        if (!BundleCategories.WeighFirstStart(bundles.Values, log)) return false;
        content.stamps[""] = StampOf(steps, write);
        content.Save(folder);
        ShippedFiles.Lay(content, folder);
        RemoveUnused(steps, content, old);
        log($"The content is ready after {Seconds(watch.Elapsed)}: {bundles.Count} bundles, {bundles.Values.Sum(bundle => bundle.fileSize) / 1e6:0.0} MB.");
        return true;
    }

    /// <summary>Makes what is missing for a look at everything, and changes nothing that is in place.</summary>
    public (Shelf Shelf, MaserDataAll Tables)? Check(IReadOnlyList<Recipe> recipes, Func<Shelf, Faults, MaserDataAll> write) =>
        Check(Step.Of(recipes, kept), write);

    private (Shelf Shelf, MaserDataAll Tables)? Check(Step[] steps, Func<Shelf, Faults, MaserDataAll> write)
    {
        Directory.CreateDirectory(kept);
        var faults = new Faults();
        MakeAll(steps, faults);
        var shelf = new Shelf();
        MaserDataAll? tables = null;
        if (faults.Count == 0)
        {
            foreach (Step step in steps) shelf.Add(step.Archive, step.Stamp!, step.Recipe.Name, faults);
            tables = write(shelf, faults);
        }

        foreach (string fault in faults.Lines) log(fault);
        if (tables is not null && faults.Count == 0) return (shelf, tables);

        log(faults.Count == 1
            ? "One fault: the content stays as it was."
            : $"{faults.Count} faults: the content stays as it was.");
        return null;
    }

    private static string Seconds(TimeSpan time) => FormattableString.Invariant($"{time.TotalSeconds:0.0} s");

    private static string StampOf(Step[] steps, Delegate write) => Fingerprint.Of([.. steps.Select(static step => step.Stamp ?? ""), Step.StampOf(write)]);

    private void MakeAll(Step[] steps, Faults faults)
    {
        Step[] missing = [.. steps.Where(static step => step.Stamp is null || !IsReadable(step.Archive))];
        double all = steps.Sum(static step => step.Recipe.Effort), done = all - missing.Sum(static step => step.Recipe.Effort);
        var times = new List<(string Kind, TimeSpan Time)>();
        Parallelism.ForEach(missing, cores, step =>
        {
            var watch = Stopwatch.StartNew();
            Recipe recipe = step.Recipe;
            Output output;
            try
            {
                output = step.Make();
            }
            catch (Exception error)
            {
                // The others go on, so that their work is not lost. Whoever wrote the step wants to know where it broke.
                faults.Add(recipe.Name, error is InvalidDataException ? error.Message : error.ToString());
                return;
            }

            ShippedFiles.LayNew(output, folder);
            lock (times)
            {
                times.Add((KindOf(recipe), watch.Elapsed));
                done += recipe.Effort;
                log($"{(int)(done / all * 100),3}%  {Seconds(watch.Elapsed),7}  {recipe.Name}");
            }
        });

        foreach (var kind in times.GroupBy(it => it.Kind, it => it.Time).OrderByDescending(TimeOf).TakeWhile(kind => TimeOf(kind) > LeastTold))
            log($"      {Seconds(TimeOf(kind)),7}  in all: {kind.Key} ({kind.Count()})");

        static TimeSpan TimeOf(IEnumerable<TimeSpan> times) => times.Aggregate((sum, time) => sum + time);
    }

    /// <summary>Steps of a kind differ in their last word.</summary>
    private static string KindOf(Recipe recipe) => recipe.Name.LastIndexOf(' ') is var end and > 0 ? $"{recipe.Name[..end]} …" : recipe.Name;

    private static bool IsReadable(string archive)
    {
        try
        {
            if (!File.Exists(archive)) return false;
            ZipFile.OpenRead(archive).Dispose();
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>Files are called by their fingerprints, so a damaged one betrays itself. It goes, and comes back with this build.</summary>
    private bool IsWhole(BuiltContent content)
    {
        bool isWhole = true;
        Parallelism.ForEach([.. FilesOf(content)], cores, file =>
        {
            string path = BuiltContent.PathOf(folder, file);
            if (File.Exists(path) && Fingerprint.Of(File.ReadAllBytes(path)) == file) return;
            File.Delete(path);
            isWhole = false;
        });
        return isWhole;
    }

    private static IEnumerable<string> FilesOf(BuiltContent content) =>
        [content.masterData, .. content.shipped.Values, .. content.catalogue.bundles!.Values.Select(bundle => bundle.hash!)];

    /// <summary>A server that runs may still hand out the content before this one, and another build may be under way.</summary>
    private void RemoveUnused(Step[] steps, BuiltContent content, BuiltContent? old)
    {
        HashSet<string> used = [.. steps.SelectMany(static step => (string[])[step.Stamp!, Path.GetFileName(step.PagesFile)]), .. FilesOf(content), .. old is null ? [] : FilesOf(old)];
        FileStore.DeleteUnfinished(folder);
        foreach (string file in (string[])[.. Directory.GetFiles(kept), .. Directory.GetFiles(BuiltContent.FilesFolder(folder))])
        {
            if (!used.Contains(Path.GetFileName(file)) && !file.EndsWith(FileStore.UnfinishedEnding, StringComparison.Ordinal)) File.Delete(file);
        }
    }
}
