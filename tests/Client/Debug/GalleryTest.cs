namespace Velmo.Client.Tests;

/// <summary>The gallery on its first page, with the texts and sounds that its pages ask for.</summary>
public abstract class GalleryTest : ClientTest
{
    protected GalleryTest()
    {
        Templates.Library.AddAll(typeof(Gallery).Assembly);
        UseShippedTexts();
        Gallery = new SceneObject("Gallery").AddComponent<Gallery>();
        GalleryPlayer.Enter();
        Step();
        SilentSounds.LoadForGallery();
    }

    protected Gallery Gallery { get; }
}
