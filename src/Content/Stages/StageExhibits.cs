using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>Stages for people who make them: each as a file that the scene "EmptyStage" shows, and its pictures at all hours.</summary>
internal static class StageExhibits
{
    public static IEnumerable<Exhibit> All() =>
    [
        .. StageBook.All.Select(static plan => new Exhibit($"stages/{plan.Word}", path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write([.. StageFiles.Of(plan), .. StageRecipes.CrowdFiles()])))),
        .. StageProp.All.Select(static prop => new Exhibit($"stages/{prop.Word}", path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(prop.Files())))),
        .. LensFrame.Words.Select(static word => new Exhibit($"stages/{word}", path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(LensFrame.Files(word))))),
        Exhibit.Of("stages/crowd", CrowdPeople.Draw),
    ];
}
