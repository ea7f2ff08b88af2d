using BundleElement = Velmo.AssetManager.BundleElement;

namespace Velmo;

/// <summary>Pictures of the poster, which nobody sees before they are there.</summary>
internal static class PosterPicture
{
    /// <param name="onEnd">It is there, or cannot be had.</param>
    public static void LoadUnseen(this UITextureLoader loader, string bundle, string file, Action<BundleElement>? onEnd = null)
    {
        Graphic image = loader.GetComponent<Graphic>()!;
        image.Enabled = false;
        loader.Load(
            bundle, file, element =>
            {
                image.Enabled = true;
                onEnd?.Invoke(element);
            }, onEnd);
    }
}
