namespace Velmo;

/// <summary>The picture of a card on the box of its object, cut at both sides to the box's shape.</summary>
public sealed class LeaderPicture : Component
{
    public void Show(CardViewDataBase card)
    {
        if (card.MasterCard is null) return;
        UITextureLoader loader = this.GetComponent<UITextureLoader>()!;
        loader.Load(AssetBundleNames.GetMemberSmallName(card.MasterCard.assetbundleName), $"card_{card.PictureName}", element =>
        {
            Texture picture = element.GetLoadedResource<Texture>()!;
            var box = (ShapeGraphic)loader.TargetGraphic!;
            int width = Math.Min(picture.Width, (int)(picture.Height * box.RectTransform.Size.X / box.RectTransform.Size.Y));
            box.Picture = new Sprite(picture, new PixelArea((picture.Width - width) / 2, 0, width, picture.Height));
        });
    }

    /// <summary>Closes the bundle, the picture included.</summary>
    public void Unload() => this.GetComponent<UITextureLoader>()!.Unload();
}
