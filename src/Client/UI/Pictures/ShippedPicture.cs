namespace Velmo.UI;

/// <summary>Shows a picture that comes with the game. Without the content there is none, and nothing is seen.</summary>
public sealed class ShippedPicture : Component
{
    public string Picture { get; set; } = "";

    protected override void OnFirstFrame()
    {
        RawImage image = this.GetComponent<RawImage>()!;
        image.Texture = Resources.Load<Texture>(Picture);
        image.Enabled = image.Texture is not null;
    }
}
