namespace Velmo;

/// <summary>A page of <see cref="LiveTutorialDialog"/>: a movie, and what it shows in words.</summary>
public sealed class LiveTutorialCell : PageChangerCell
{
    [Part] private readonly CustomRawImage image = null!;
    [Part] private readonly CustomText messageText = null!;

    public void Setup(LiveTutorialData data)
    {
        image.Texture = data.MovieTexture.RenderTexture;
        image.Enabled = image.Texture is not null;
        messageText.Content = data.Message;
    }

    /// <param name="MovieTexture">Its texture is none when the movie could not be had.</param>
    public sealed record LiveTutorialData(UIMovieRenderTexture MovieTexture, string Message);
}
