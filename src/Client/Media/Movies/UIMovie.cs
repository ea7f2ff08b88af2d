using Velmo.Movie;

namespace Velmo;

/// <summary>A movie of a screen, by the name of its bundle. It plays while its object is shown.</summary>
public abstract class UIMovie : Component
{
    private string assetBundleName = "";

    public enum Status
    {
        None = 0,
        Loading = 1,
        Ready = 2,
        Play = 3,
        Pause = 4,
    }

    public Status CurrentStatus { get; private set; }

    public MovieInfo? MovieInfo => Manager.GetMovieInfo(assetBundleName);

    public MovieFrameInfo? FrameInfo => Manager.GetFrameInfo(assetBundleName);

    /// <summary>Seconds.</summary>
    public float CurrentTime => FrameInfo is { } frame ? (float)frame.Time / frame.TimeUnit : 0;

    /// <summary>Whole pictures a second.</summary>
    public float Framerate => MovieInfo is { RateDenominator: > 0 } movie ? movie.RateNumerator / movie.RateDenominator : 0;

    /// <summary>Seconds.</summary>
    public float TotalTime => MovieInfo is { } movie ? movie.TotalFrames / Framerate : 0;

    private static MovieManager Manager => MovieManager.Instance;

    /// <summary>Fetches the movie and shows its first picture. Without one nothing is shown, and every later call ends at once.</summary>
    public async Task Load(string assetBundleName)
    {
        CurrentStatus = Status.Loading;
        this.assetBundleName = AssetBundleNames.GetMovieAssetBundleName(assetBundleName, AssetBundleNames.MovieType.Free);
        MovieScreen? screen = null;
        Show(null);
        try
        {
            if (!await Manager.PreLoad(this.assetBundleName, SceneObject)) return;
            await Manager.Prepare(this.assetBundleName);
            screen = this.GetComponent<MovieScreen>();
        }
        finally
        {
            Show(screen);
            CurrentStatus = Status.Ready;
        }
    }

    /// <summary>Comes back at the end of the movie; never when it loops or is stopped.</summary>
    public async Task Play(int startFrame, bool isLoop, Action? onFinished = null)
    {
        if (startFrame > 0) Manager.SetSeekPosition(assetBundleName, startFrame);
        CurrentStatus = Status.Play;
        Manager.Play(assetBundleName, isLoop);
        await Manager.WaitEnd(assetBundleName);
        CurrentStatus = Status.Ready;
        onFinished?.Invoke();
    }

    public async Task Stop()
    {
        await Manager.Stop(assetBundleName);
        CurrentStatus = Status.Ready;
    }

    public void Pause()
    {
        Manager.Pause(assetBundleName);
        CurrentStatus = Status.Pause;
    }

    public void Resume()
    {
        Manager.Resume(assetBundleName);
        CurrentStatus = Status.Play;
    }

    public async Task Unload()
    {
        await Manager.Free(assetBundleName);
        Show(null);
        AssetManager.Instance.Dispose(assetBundleName, unloadLoadedAssets: false);
        CurrentStatus = Status.None;
    }

    /// <param name="screen">None shows nothing.</param>
    protected abstract void Show(MovieScreen? screen);
}
