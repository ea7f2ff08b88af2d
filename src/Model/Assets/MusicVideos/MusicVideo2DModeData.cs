namespace Velmo;

/// <summary>The movies of a song without a stage, and where they can be entered.</summary>
public sealed class MusicVideo2DModeData
{
    public int id;
    public string name = "";
    public List<BundleTimeLineMovieData> movieDatas = [];

    public int Id => id;

    public string Name => name;

    public List<BundleTimeLineMovieData> MovieDatas => movieDatas;
}
