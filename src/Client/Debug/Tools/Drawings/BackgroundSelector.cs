/*
 * Feeds the viewer's list of backgrounds to the shared picture choice, and asks the server for a
 * chosen one's address by its id.
 */
namespace Velmo.IllustViewer;

/// <summary>What is seen behind them.</summary>
public sealed class BackgroundSelector : PictureSelector
{
    protected override string Key => IllustViewerLocalSettings.SelectBGKey;

    protected override TextureDownloader Downloader => Viewer.Background;

    protected override MasterGDriveGraphic[] Graphics => Viewer.MasterGDriveBackgrounds;

    protected override Task<MasterS3Graphic?> FindAddress(string id) => new PutS3BackgroundAPI(id).Call();
}
