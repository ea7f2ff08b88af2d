namespace Velmo;

/// <summary>The movie of a draw, in a loop. While it is on its way, notes go round.</summary>
public sealed class GachaMovie : Component
{
    [Part] private readonly UIMovieTexture movieTexture = null!;
    [Part] private readonly SceneObject movieBlank = null!;
    [Part] private readonly SceneObject movieLoading = null!;
    private string wanted = "";
    private string shown = "";
    private Task change = Task.CompletedTask;

    public bool IsPlaying => change.IsCompleted && movieTexture.CurrentStatus == UIMovie.Status.Play;

    /// <summary>Of wishes that come while a movie is on its way, the last one counts.</summary>
    /// <param name="gacha">None lets the movie go.</param>
    /// <returns>Ends when nothing is on its way any more.</returns>
    public Task Show(MasterGacha? gacha)
    {
        string? movie = gacha?.movieAssetbundleName;
        wanted = string.IsNullOrEmpty(movie) ? "" : AssetBundleNames.GetMovieAssetBundleName(movie, AssetBundleNames.MovieType.Gacha);
        if (change.IsCompleted) change = Change();
        return change;
    }

    private async Task Change()
    {
        while (this.IsAlive() && shown != wanted)
        {
            string next = wanted;
            movieBlank.SetActive(true);
            movieLoading.SetActive(next.Length > 0);
            if (shown.Length > 0) await movieTexture.Unload();
            shown = next;
            if (next.Length > 0) await Load(next);
        }
    }

    private async Task Load(string movie)
    {
        try
        {
            await movieTexture.Load(movie);
        }
        catch (Exception error)
        {
            // The draw is open all the same.
            LogUtility.LogException(error);
        }

        if (!this.IsAlive()) return;
        movieLoading.SetActive(false);
        if (!movieTexture.TargetGraphic.Enabled) return;
        movieBlank.SetActive(false);
        movieTexture.Play(0, isLoop: true).Forget();
    }
}
