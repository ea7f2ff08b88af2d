namespace Velmo.Movie.Player;

/// <summary>Plays one file on the screen of a scene object.</summary>
public sealed class MoviePlayer : MovieBasePlayer
{
    /// <param name="shader">None is the usual one.</param>
    /// <exception cref="MoviePlayerException">The file is no movie, or a damaged one.</exception>
    public MoviePlayer(string key, SceneObject host, MovieData data, Shader? shader) : base(key, host) =>
        SetMovieFile(data.FilePathDatas[0], shader);

    public MovieInfo? MovieInfo => Screen?.Info;

    public MovieFrameInfo? FrameInfo => Screen?.FrameInfo;

    public void SetSeekPosition(int frameNumber) => Screen?.Seek(frameNumber);

    /// <summary>Goes on when the first picture is there.</summary>
    public Task Prepare()
    {
        Screen?.Prepare();
        return WaitStatus(MovieStatus.Ready);
    }
}
