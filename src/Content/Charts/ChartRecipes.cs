/*
 * Makes the recipes that put a song's charts into a bundle. Of and All both go through Create,
 * whose Make composes the score only when it is run, then writes one text for each difficulty and
 * the record of the voice from that same score, so that they agree.
 */
using System.Text;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Charts;

/// <summary>The five charts of each song in one bundle, with what is sung when, and those of the first live.</summary>
internal static class ChartRecipes
{
    public const string Tutorial = "music/music_score/tutorial";

    private const int TutorialSong = 1;

    public static Recipe Of(SongPage page) => Create($"charts {page.Name}", page, AssetBundleNames.GetLiveMusicScoreName(page.Id), ChartWriter.Quiet);

    public static IEnumerable<Recipe> All()
    {
        foreach (SongPage page in SongReader.ReadAll())
        {
            yield return Of(page);
            // This song gets a second recipe, from the same page but with another bundle and its
            // own quiet value.
            if (page.Id == TutorialSong) yield return Create("charts of the tutorial", page, Tutorial, ChartWriter.TutorialQuiet);
        }
    }

    private static Recipe Create(string name, SongPage page, string bundle, double quiet) => new()
    {
        Name = name,
        Make = output =>
        {
            Score score = Composer.Compose(page);
            foreach (ChartLimits limits in ChartLimits.All)
                output.Add(bundle, $"{limits.Name}.txt", Encoding.UTF8.GetBytes(ChartWriter.Write(score, limits, quiet)));
            output.Add(bundle, SongVoice.FileName, Encoding.UTF8.GetBytes(Json.Write(VoiceRecord.Of(score))));
        },
    };
}
