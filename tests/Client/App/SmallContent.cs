using System.Runtime.CompilerServices;
using Velmo.Content;
using Velmo.Content.Areas.Scenes;
using Velmo.Content.Drawing;
using Velmo.Content.Evenings;
using Velmo.Content.Solid;
using Velmo.Content.Stories;

namespace Velmo.Client.Tests;

/// <summary>
/// The game's real tables, and a stand-in for everything that they name. It is made by the first test that needs it, and kept until the builder
/// changes.
/// </summary>
public static class SmallContent
{
    private static readonly Lazy<string> Built = new(Build);

    public static string Folder => Built.Value;

    private static string Build()
    {
        DirectoryInfo kept = Directory.CreateDirectory(Path.Join(Path.GetDirectoryName(SourceFile()), "../bin/small-content"));
        using FileStream turn = AwaitTurn(Path.Join(kept.FullName, "turn"));
        string folder = Path.Join(kept.FullName, Fingerprint.Of([VersionOf(typeof(Builder)), VersionOf(typeof(MaserDataAll)), VersionOf(typeof(SmallContent))]));
        if (BuiltContent.Load(folder) is not null) return folder;

        foreach (DirectoryInfo old in kept.GetDirectories().Where(it => it.FullName != folder)) old.Delete(recursive: true);
        var log = new List<string>();
        var builder = new Builder(folder, Environment.ProcessorCount, log.Add);
        Recipe[] standIns = [StandIns.Charts, StandIns.Sounds, StandIns.People, StandIns.Help, StandIns.Draws, StandIns.Lessons, StandIns.Town, StandIns.TownMap, StandIns.TownThings, StandIns.Square, StandIns.Stories, .. AirPictures.Recipes(), .. TemplateRecipes.In(AssetBundleNames.GetScenarioEffectName("")), .. SceneRecipes.All(), .. AudienceRecipes.All(), .. ItemEffects.Recipes(), .. EveningRecipes.All().Where(static recipe => recipe.Name.StartsWith("talk ", StringComparison.Ordinal)), PaperFigure.Everybody, PaperModels.Everybody];
        var pictures = new WantedPictures();
        MaserDataAll tables = new();
        builder.Check(standIns, (shelf, faults) =>
        {
            tables = MasterTables.Write(shelf, faults);
            new AssetCheck(tables, new Origins(), pictures, new Faults()).Run();
            return tables;
        });
        foreach (MasterCard card in tables.cards!)
        {
            card.OnAfterDeserialize();
            foreach ((string bundle, string file) in CardReveal.PicturesOf(card, Array.Find(tables.gameCharacters!, it => it.id == card.characterId)?.unit)) pictures.Has(bundle, file);
        }

        // No table names the banners of the news, nor what lies behind the results of a draw.
        foreach (PicturePage page in PicturePage.ReadAll().Where(static it => it.Bundle == AssetBundleNames.NOTICE_BANNER_BUNDLE_NAME))
            pictures.Has(page.Bundle!, page.File);
        foreach (string place in (string[])["deck_dusk", "deck_night", "harbour_dusk", "street_night"]) pictures.Has(AssetBundleNames.GetScenarioBackgroundName(place), place);
        if (!builder.Build([.. standIns, .. pictures.ToRecipes()], MasterTables.Write)) throw new InvalidDataException(string.Join('\n', log));
        return folder;
    }

    /// <summary>Several test programs may want it at once: the others wait for the one that makes it.</summary>
    private static FileStream AwaitTurn(string path)
    {
        FileStream? turn = null;
        SpinWait.SpinUntil(() =>
        {
            try
            {
                turn = new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }

            return turn is not null;
        });
        return turn!;
    }

    /// <summary>Programs with tests lie in folders of their own.</summary>
    private static string SourceFile([CallerFilePath] string path = "") => path;

    private static string VersionOf(Type type) => type.Module.ModuleVersionId.ToString();
}
