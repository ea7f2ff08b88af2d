namespace Velmo;

/// <summary>Copies a movie into a texture, for those who show it in places of their own.</summary>
public sealed class UIMovieRenderTexture : UIMovie
{
    private MovieScreen? manaMovieController;

    /// <summary>As large as the movie. None without one.</summary>
    public RenderTexture? RenderTexture { get; private set; }

    protected override void Show(MovieScreen? screen)
    {
        manaMovieController = screen;
        RenderTexture?.Destroy();
        RenderTexture = screen?.Info is { } movie ? new RenderTexture(movie.Width, movie.Height) { HasDepth = false } : null;
    }

    protected override void OnLateUpdate()
    {
        if (manaMovieController.IsAlive())
            GameLoop.Current.Graphics.Paint(Texture.White, RenderTexture, manaMovieController.Material);
    }

    protected override void OnDestroyed() => Show(null);
}
