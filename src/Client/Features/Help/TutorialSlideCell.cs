namespace Velmo;

/// <summary>A page of a help: one picture.</summary>
public sealed class TutorialSlideCell : PageChangerCell
{
    [Part] private readonly UITextureLoader slideImage = null!;

    public void Show(string bundleName, string fileName) => slideImage.Load(bundleName, fileName);
}
