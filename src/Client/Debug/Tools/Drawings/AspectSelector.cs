/*
 * Offers a fixed row of window sizes, the device's own among them, and hands the chosen one to the
 * viewer's ChangeAspect.
 */
namespace Velmo.IllustViewer;

/// <summary>In which window a drawing is seen.</summary>
public sealed class AspectSelector : SelectorBase
{
    private readonly AspectData[] aspects =
    [
        new("This Device", new Vector2(Screen.Width, Screen.Height)), new("Develop", DrawingSizes.Develop),
        new("Monitor", new Vector2(1920, 1080)), new("Wide", new Vector2(2400, 1080)), new("Tall", new Vector2(1440, 1080)), new("Phone", new Vector2(2532, 1170)),
        new("Illust Max", DrawingSizes.Maximum),
    ];

    protected override string Key => IllustViewerLocalSettings.SelectAspectKey;

    public override void Setup(IllustViewer viewer)
    {
        // Comes before List, which may call Apply at once, and Apply needs Viewer.
        base.Setup(viewer);
        List(aspects.Select(static it => it.Label));
    }

    /// <summary>
    /// The whole label is compared, size included.
    /// </summary>
    protected override void Apply() => Viewer.ChangeAspect(Array.Find(aspects, it => it.Label == Label).Aspect);
}
