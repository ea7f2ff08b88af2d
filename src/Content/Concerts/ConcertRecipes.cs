/*
 * Lists the build steps of each song's show: its timelines and video data first, then stage
 * textures and a frame where the show page has them. Songs and pages are read while the list is
 * walked, but a SongDirector is only made once the Make delegate of a recipe runs.
 */
using System.Text;
using Velmo.Content.Music;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>The show of each song, as steps of the build.</summary>
internal static class ConcertRecipes
{
    public static IEnumerable<Recipe> All()
    {
        foreach (SongPage song in SongReader.ReadAll())
        {
            yield return Of(song);
            ShowPage page = ShowReader.Read(song);
            if (page.Venue.HasOwnPictures) yield return StageRecipes.Textures(song.Id, page.Venue.Stage.Word, page.Venue.Hour);
            if (page.Frame is { } frame) yield return StageRecipes.Frame(song.Id, frame);
        }
    }

    private static Recipe Of(SongPage song) => new()
    {
        Name = $"show of {song.Name}",
        Make = output =>
        {
            var director = new SongDirector(song);
            output.Add(AssetBundleNames.GetMusicVideoDataBundleName(song.Id), MusicVideoData.FileName, Encoding.UTF8.GetBytes(Json.Write(director.Describe())));
            foreach ((string name, byte[] text) in director.Timelines()) output.Add(BundleOf(song, name), "timeline.timeline", text);
            foreach ((string file, string text) in EffectWork.Files()) output.Add(BundleOf(song, "effect"), file, Encoding.UTF8.GetBytes(text));
        },
    };

    /// <summary>
    /// The timeline name tells the bundles of a song apart, so they can all hold a file called
    /// timeline.timeline. Song 7 with "effect" gives live_pv/timeline/0007/effect.
    /// </summary>
    private static string BundleOf(SongPage song, string timeline) => FormattableString.Invariant($"live_pv/timeline/{song.Id:0000}/{timeline}");
}
