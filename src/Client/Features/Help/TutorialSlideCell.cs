namespace Velmo;

/// <summary>A page of a help: one picture.</summary>
public sealed class TutorialSlideCell : PageChangerCell
{
    [Part] private readonly UITextureLoader slideImage = null!;

    /// <summary>Whatever the cell has shown before is gone at once.</summary>
    public void Show(string bundleName, string fileName)
    {
        slideImage.ClearTexture();
        slideImage.Load(bundleName, fileName);
    }
}
