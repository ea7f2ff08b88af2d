/*
 * Lists drawings by name, after an entry for none, and tells a downloader which to show; derived
 * classes supply the list, the downloader and the address lookup.
 */
namespace Velmo.IllustViewer;

/// <summary>Chooses one of the drawings of a folder, or none.</summary>
public abstract class PictureSelector : SelectorBase
{
    private const string Nothing = "なし";

    private MasterGDriveGraphic[] graphics = [];

    protected abstract TextureDownloader Downloader { get; }

    protected abstract MasterGDriveGraphic[] Graphics { get; }

    public override void Setup(IllustViewer viewer)
    {
        base.Setup(viewer);
        graphics = [.. Graphics.OrderBy(static it => it.name, StringComparer.Ordinal)];
        List([Nothing, .. graphics.Select(static it => it.name)]);
    }

    protected abstract Task<MasterS3Graphic?> FindAddress(string id);

    protected override void Apply()
    {
        MasterGDriveGraphic? chosen = Array.Find(graphics, it => it.name == Label);
        // Null clears the picture; otherwise the address is asked for only when Show calls the
        // function.
        Downloader.Show(chosen is null ? null : () => FindAddress(chosen.id));
    }
}
