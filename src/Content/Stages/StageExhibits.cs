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
        .. SongProp.All.Select(static prop => new Exhibit($"stages/{prop.Word}", path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(prop.Files())))),
        .. LensFrame.Words.Select(static word => new Exhibit($"stages/{word}", path => Shared.SafeFile.Write($"{path}.bundle", BundleWriter.Write(LensFrame.Files(word))))),
        Exhibit.Of("stages/crowd", CrowdPeople.Draw), Exhibit.Of("stages/hours", DrawHours),
    ];

    /// <summary>A row for each stage, with its place at all hours.</summary>
    private static SKImage DrawHours() => Sheet.Of(Hour.Names.Count(), 480, 296,
    [
        .. from plan in StageBook.All
           from hour in Hour.Names
           select (Action<SKCanvas>)(canvas =>
           {
               using SKImage place = StageTextures.DrawPlace(plan, Hour.Of(hour));
               canvas.DrawImage(place, new SKRect(0, 0, 480, 296), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
           }),
    ]);
}
