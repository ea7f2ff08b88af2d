using System.Text;
using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>The sound configuration that comes with the game.</summary>
internal static class Configuration
{
    public const string File = "Quenlor.acf";

    /// <summary>Song, calls and the hits of a player stay within full scale together.</summary>
    private const float Song = 0.74f, Call = 0.7f;

    /// <summary>All that is sung in lives and concerts.</summary>
    public static IEnumerable<string> Songs => from page in SongReader.ReadAll() from vocal in Enumerable.Range(0, page.Vocals.Count) select page.VocalName(vocal);

    public static byte[] Write() => Encoding.UTF8.GetBytes(Json.Write(new SoundConfiguration
    {
        // The crowd of a show murmurs and cheers as its script asks, the square before the hall as many people are there.
        volumeControls = new()
        {
            ["SE_GAYA_NORMAL"] = "GAYA_Normal", ["SE_GAYA_CHEER"] = "GAYA_Cheer",
            ["SE_SQUARE_MURMUR"] = "SQUARE_Murmur", ["SE_SQUARE_WATER"] = "SQUARE_Water", ["SE_SQUARE_FOUNTAIN"] = "SQUARE_Fountain",
        },
        volumes = Songs.SelectMany(static song => (string[])[song, MusicRecipes.InHall(song)]).Select(static song => (song, Song))
            .Concat(Calls.Cheers().Select(static cheer => (cheer.Name, Call))).ToDictionary(),
    }));
}
