namespace Velmo;

/// <summary>Where a page of a banner lies while it is seen.</summary>
public sealed class GachaPageCell : PageChangerCell
{
    [Part] private readonly SceneObject root = null!;
    private ScreenGachaUniqueContainer? container;

    public void Setup(ScreenGachaUniqueContainer page)
    {
        // By now the neighbour may have taken it.
        if (container.IsAlive() && container != page && container.SceneObject.Parent == root) container.SceneObject.SetActive(false);
        container = page;
        page.SceneObject.SetParent(root, keepWorld: false);
        page.SceneObject.SetActive(true);
        page.Initialize();
    }

    public void Play() => container?.Play();
}
