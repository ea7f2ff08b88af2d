namespace Velmo;

/// <summary>A picture at which a movie can be entered.</summary>
public sealed class BundleSeekMovieData
{
    public int frameNo;

    public int FrameNo => frameNo;
}
