/*
 * Offers the names of DisplayMode as labels, so that Apply can parse the chosen one back and pass
 * it to the viewer.
 */
namespace Velmo.IllustViewer;

/// <summary>For stories or for cards.</summary>
public sealed class ModeSelector : SelectorBase
{
    protected override string Key => IllustViewerLocalSettings.SelectModeKey;

    public override void Setup(IllustViewer viewer)
    {
        base.Setup(viewer);
        List(Enum.GetNames<DisplayMode>());
    }

    protected override void Apply() => Viewer.ChangeMode(Enum.Parse<DisplayMode>(Label));
}
