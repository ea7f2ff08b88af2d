using System.Text;
using Velmo.Engine;
using Velmo.Movie;

namespace Velmo.Content.Movies;

/// <summary>Puts a movie into a bundle, in parts that are easy to hold in memory.</summary>
internal static class MovieBundle
{
    private const int PartSize = 8_000_000;

    public static void Add(Output output, string bundle, byte[] movie)
    {
        // Players keep a movie as long as its name and length are the same.
        string name = Fingerprint.Of(movie);
        var list = new MovieBundleBuildData { totalbyte = movie.Length };
        foreach (byte[] part in movie.Chunk(PartSize))
        {
            int index = list.movieBundleDatas.Count;
            var data = new MovieBundleData { index = index, usmFileName = index == 0 ? $"{name}.usm" : $"{name}_{index}.usm" };
            list.movieBundleDatas.Add(data);
            output.Add(bundle, $"{data.usmFileName}.bytes", part);
        }

        output.Add(bundle, $"{nameof(MovieBundleBuildData)}.json", Encoding.UTF8.GetBytes(Json.Write(list)));
    }
}
