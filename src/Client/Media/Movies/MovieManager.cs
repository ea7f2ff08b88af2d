using Kt.CRI;
using Velmo.Movie.Player;

namespace Velmo.Movie;

/// <summary>
/// Plays movies by the names of their bundles. Whatever is asked of a movie that was not loaded does nothing.
/// </summary>
public sealed class MovieManager : CriCore<MovieManager>
{
    private const string LOAD_RESOURCE_DATA = "MovieBundleBuildData";

    private readonly Dictionary<string, MoviePlayer> movies = [];

    public bool IsMoviePreloaded(string? key) => Find(key) is not null;

    public MovieStatus Status(string? key) => Find(key)?.Status ?? MovieStatus.Error;

    /// <summary>Fetches a movie and opens it on a scene object, in place of the one that was there under its name.</summary>
    /// <param name="shader">None is the usual one.</param>
    /// <returns>Off when its bundle cannot be had, or the host has gone meanwhile.</returns>
    /// <exception cref="MoviePlayerException">The file is no movie, or a damaged one.</exception>
    public async Task<bool> PreLoad(string key, SceneObject host, Shader? shader = null)
    {
        await Free(key);
        if (await LoadBundle(key) is not { } bundle) return false;

        MovieBundleBuildData parts = Read<MovieBundleBuildData>(await Load(bundle, LOAD_RESOURCE_DATA))
            ?? throw new InvalidDataException($"{key} does not say what its movie is made of");
        MovieData data = await MovieFiles.Join(key, parts, async part => (await Load(bundle, part)).Bytes);
        if (!host.IsAlive()) return false;
        movies.Add(key, new MoviePlayer(key, host, data, shader));
        return true;
    }

    /// <summary>Goes on when the first picture is there.</summary>
    public Task Prepare(string? key) => Find(key)?.Prepare() ?? Task.CompletedTask;

    public void Play(string? key, bool isLoop) => Find(key)?.Play(isLoop);

    public void SetSeekPosition(string? key, int frameNumber) => Find(key)?.SetSeekPosition(frameNumber);

    public void Pause(string? key) => Find(key)?.Pause();

    public void Resume(string? key) => Find(key)?.Resume();

    /// <inheritdoc cref="MovieBasePlayer.WaitEnd"/>
    public Task WaitEnd(string? key) => Find(key)?.WaitEnd() ?? Task.CompletedTask;

    public MovieInfo? GetMovieInfo(string? key) => Find(key)?.MovieInfo;

    public MovieFrameInfo? GetFrameInfo(string? key) => Find(key)?.FrameInfo;

    public Task Stop(string? key) => Find(key)?.Stop() ?? Task.CompletedTask;

    /// <summary>Stops a movie and forgets it. Its last picture stays with its host.</summary>
    public async Task Free(string? key)
    {
        await Stop(key);
        if (key is not null) movies.Remove(key);
    }

    public Task StopFree(string? key) => Free(key);

    public void FreeAll() => FreeEach().Forget();

    /// <summary>Lets all movies go, with their pictures.</summary>
    public async Task Dispose()
    {
        foreach (MoviePlayer player in movies.Values.ToArray())
        {
            await player.Stop();
            player.Dispose();
        }

        movies.Clear();
    }

    protected override void OnQuit()
    {
        Dispose().Forget();
        base.OnQuit();
    }

    private static async Task<AssetBundleLoader?> LoadBundle(string name)
    {
        if (!await AssetManager.Instance.DownloadAssetBundle(name, showDLIndicator: false)) return null;
        AssetBundleLoader? bundle = AssetManager.Instance.LoadAssetBundleAsync(name);
        while (bundle is { AssetBundleLoadState: LoadState.Loading }) await Frames.Next();
        return bundle is { AssetBundleLoadState: LoadState.Done } ? bundle : null;
    }

    private static async Task<TextAsset> Load(AssetBundleLoader bundle, string name)
    {
        LoadRequest<TextAsset>? request = bundle.AB?.LoadAsync<TextAsset>(name);
        while (request is { IsDone: false }) await Frames.Next();
        return request?.Result ?? throw new InvalidDataException($"{bundle.BundleName} has no {name}");
    }

    private MoviePlayer? Find(string? key) => key is null ? null : movies.GetValueOrDefault(key);

    private async Task FreeEach()
    {
        foreach (string key in movies.Keys.ToArray()) await Free(key);
    }
}
