using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Stages;

/// <summary>The stages of songs and the crowd before them, as the game loads them.</summary>
internal static class StageRecipes
{
    public static IEnumerable<Recipe> All() => [.. StageBook.All.Select(Of), .. SongProp.All.Select(Of), Crowd, HallPlaces];

    /// <summary>For a song whose stage has another hour than its own.</summary>
    public static Recipe Textures(int song, string stage, string hour) => new()
    {
        Name = FormattableString.Invariant($"hour of the stage of {song:0000}"),
        Make = output =>
        {
            foreach ((string file, byte[] data) in StageTextures.Of(StageBook.Find(stage), Hour.Of(hour))) output.Add(AssetBundleNames.GetLiveStageOverrideTextureName(song), file, data);
        },
    };

    /// <summary>For a song that has something right before the lens.</summary>
    public static Recipe Frame(int song, string word) => new()
    {
        Name = FormattableString.Invariant($"lens of {song:0000}"),
        Make = output =>
        {
            foreach ((string file, byte[] data) in LensFrame.Files(word)) output.Add(AssetBundleNames.GetLiveCameraDecorationModelName(song), file, data);
        },
    };

    /// <summary>The people before a stage. The game draws who stands there from eight pictures, all from behind.</summary>
    private static Recipe Crowd => new()
    {
        Name = "crowd with penlights",
        Make = static output =>
        {
            foreach ((string file, byte[] data) in CrowdFiles()) output.Add(AssetBundleNames.GetLivePenlightModelName(1), file, data);
        },
    };

    /// <summary>Where people stand in the hall around each stage, and what it says of its stage.</summary>
    private static Recipe HallPlaces => new()
    {
        Name = "places in the hall",
        Make = static output =>
        {
            byte[] map = Encoding.UTF8.GetBytes(Hall.Map().Write());
            foreach (StagePlan plan in StageBook.All)
            {
                output.Ship(FormattableString.Invariant($"OnDemand/avatar_map/{plan.Id:0000}.txt"), map);
                output.Ship(FormattableString.Invariant($"OnDemand/stage_settings/{plan.Id:0000}.json"), Encoding.UTF8.GetBytes(Hall.Settings));
            }
        },
    };

    public static IEnumerable<(string File, byte[] Data)> CrowdFiles()
    {
        using SKImage people = CrowdPeople.Draw();
        return
        [
            ("people.png", Picture.Png(people)), StageFiles.Material("penlights", "Velmo/Penlights", "_MainTex people"),
            ("penlight.xml", Encoding.UTF8.GetBytes("""<MeshRenderer class="PenlightCrowd PenlightParameter" sharedMaterial="penlights" sortingOrder="6" first="0 -1.2 3.5"/>""")),
        ];
    }

    private static Recipe Of(SongProp prop) => new()
    {
        Name = $"stage with {prop.Word}",
        Make = output =>
        {
            foreach ((string file, byte[] data) in prop.Files()) output.Add(AssetBundleNames.GetLiveStageDecorationModelName(prop.Id), file, data);
        },
    };

    private static Recipe Of(StagePlan plan) => new()
    {
        Name = $"stage {plan.Word}",
        Effort = 2,
        Make = output =>
        {
            foreach ((string file, byte[] data) in StageFiles.Of(plan)) output.Add(FormattableString.Invariant($"live_pv/model/stage/{plan.Id:0000}"), file, data);
        },
    };
}
