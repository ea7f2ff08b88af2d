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
        Exhibit.Of("stages/crowd", CrowdPeople.Draw),
    ];
}
