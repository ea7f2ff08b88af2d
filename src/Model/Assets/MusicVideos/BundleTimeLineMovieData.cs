namespace Velmo;

/// <summary>A movie, and the pictures at which it can be entered.</summary>
public sealed class BundleTimeLineMovieData
{
    public string movieName = "";
    public List<BundleSeekMovieData> seekMovieDatas = [];

    public string MovieName => movieName;

    public List<BundleSeekMovieData> SeekMovieDatas => seekMovieDatas;
}
