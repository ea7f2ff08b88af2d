namespace Velmo.Movie;

/// <summary>Says what a movie's bundle holds: one file, cut into parts.</summary>
public sealed class MovieBundleBuildData
{
    /// <summary>Bytes of the whole file.</summary>
    public long totalbyte;

    /// <summary>In the order in which they are joined.</summary>
    public List<MovieBundleData> movieBundleDatas = [];
}
