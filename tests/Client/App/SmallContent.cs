using Velmo.Content;
using Velmo.Content.Charts;
using Velmo.Content.Drawing;

namespace Velmo.Client.Tests;

/// <summary>
/// The game's real tables and charts, and a small picture in place of each that they name. It is made by the first test that needs it, and
/// kept until the builder changes.
/// </summary>
internal static class SmallContent
{
    private static readonly Lazy<string> Built = new(Build);

    public static string Folder => Built.Value;

    private static string Build()
    {
        DirectoryInfo kept = Directory.CreateDirectory(Path.Join(AppContext.BaseDirectory, "small-content"));
        string folder = Path.Join(kept.FullName, Fingerprint.Of([VersionOf(typeof(Builder)), VersionOf(typeof(MaserDataAll))]));
        if (BuiltContent.Load(folder) is not null) return folder;

        foreach (DirectoryInfo old in kept.GetDirectories().Where(it => it.FullName != folder)) old.Delete(recursive: true);
        var log = new List<string>();
        var builder = new Builder(folder, Environment.ProcessorCount, log.Add);
        Recipe[] charts = [.. ChartRecipes.All()];
        var wanted = new WishList();
        builder.Check(charts, (shelf, faults) =>
        {
            MaserDataAll tables = MasterTables.Write(shelf, faults);
            new AssetCheck(tables, new Origins(), wanted, new Faults()).Run();
            return tables;
        });
        if (!builder.Build([.. charts, wanted.ToRecipe()], MasterTables.Write)) throw new InvalidDataException(string.Join('\n', log));
        return folder;
    }

    private static string VersionOf(Type type) => type.Module.ModuleVersionId.ToString();

    /// <summary>Has everything that it is asked for, and remembers what that was.</summary>
    private sealed class WishList : Shelf
    {
        private readonly SortedSet<string> pictures = new(StringComparer.Ordinal);

        public override bool Has(string bundle, string asset)
        {
            pictures.Add($"{bundle}:{asset}");
            return true;
        }

        public Recipe ToRecipe() => new()
        {
            Name = "stand-ins for pictures",
            Code = ["Content/Tables/"],
            Texts = [.. pictures],
            Make = output =>
            {
                byte[] picture = PictureFile.WritePng(Enumerable.Repeat<byte>(200, 16 * 16 * 4).ToArray(), 16, 16);
                byte[] cuts = SpriteAtlasFile.Write(1, Cut.Sheet.Select(static cut => (cut.Name, new PixelArea(0, 0, 16, 16), 0)));
                foreach (string[] place in pictures.Select(static it => it.Split(':')))
                {
                    output.Add(place[0], $"{place[1]}.png", picture);
                    if (place[0].StartsWith("character/member_cutout/", StringComparison.Ordinal)) output.Add(place[0], place[1] + SpriteAtlasFile.Extension, cuts);
                }
            },
        };
    }
}
