using System.Collections;

namespace Velmo.UI;

/// <summary>Shows a picture that comes with the game. Without the content there is none, and nothing is seen.</summary>
public sealed class ShippedPicture : Component
{
    public string Picture { get; set; } = "";

    protected override void OnEnabled() => StartRoutine(Show(this.GetComponent<RawImage>()!));

    private IEnumerator Show(RawImage image)
    {
        if (image.Texture is not null) yield break;
        image.Enabled = false;
        LoadRequest<Texture> picture = Resources.LoadAsync<Texture>(Picture);
        yield return picture;
        image.Texture = picture.Result;
        image.Enabled = image.Texture is not null;
    }
}
