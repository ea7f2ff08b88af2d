namespace Velmo.Movie.Player;

/// <summary>Lets others wait for what a movie's screen comes to.</summary>
public abstract class MovieBasePlayer
{
    private readonly string keyword;
    private readonly MovieScreen criManaMovieController;
    private int stops;

    private protected MovieBasePlayer(string key, SceneObject host)
    {
        keyword = key;
        criManaMovieController = host.GetComponent<MovieScreen>().OrNone() ?? host.AddComponent<MovieScreen>();
    }

    public MovieStatus Status => Screen?.Status ?? MovieStatus.Error;

    /// <summary>None when it went with its host.</summary>
    private protected MovieScreen? Screen => criManaMovieController.OrNone();

    public void Play(bool isLoop) => Screen?.Play(isLoop);

    public void Pause() => Screen?.Pause(true);

    public void Resume() => Screen?.Pause(false);

    /// <summary>Never comes back from a movie that loops or is stopped before its end.</summary>
    public async Task WaitEnd()
    {
        int before = stops;
        await WaitStatus(MovieStatus.PlayEnd, () => stops != before);
        if (stops != before) throw new OperationCanceledException("The movie was stopped");
    }

    public Task Stop()
    {
        stops++;
        Screen?.Stop();
        return WaitStatus(MovieStatus.Stop);
    }

    /// <summary>Lets the movie go. What shows it is white from now on.</summary>
    public void Dispose() => Screen?.Close();

    private protected void SetMovieFile(string movieFile, Shader? shader)
    {
        try
        {
            criManaMovieController.Open(movieFile, shader);
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            string message = "Read Error Movie File : $" + movieFile;
            LogUtility.LogError(message);
            throw new MoviePlayerException(message, keyword, error);
        }
    }

    private protected async Task WaitStatus(MovieStatus checkStatus, Func<bool>? isDropped = null)
    {
        while (Screen is { } screen && isDropped?.Invoke() != true)
        {
            if (screen.Status == MovieStatus.Error)
            {
                const string message = "An error occurred during movie operation";
                LogUtility.LogError(message);
                throw new MoviePlayerException(message, key: null);
            }

            // One that plays already was ready before.
            if (checkStatus == MovieStatus.Stop ? screen.Status == checkStatus : screen.Status >= checkStatus) return;
            await Frames.Next();
        }
    }
}
