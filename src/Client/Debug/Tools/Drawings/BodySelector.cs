/*
 * Ties the shared picture choice to the viewer's bodies: their list, their downloader and the call
 * that turns an id into an address.
 */
namespace Velmo.IllustViewer;

/// <summary>Who is seen.</summary>
public sealed class BodySelector : PictureSelector
{
    protected override string Key => IllustViewerLocalSettings.SelectBodyKey;

    protected override TextureDownloader Downloader => Viewer.Body;

    protected override MasterGDriveGraphic[] Graphics => Viewer.MasterGDriveBodies;

    protected override Task<MasterS3Graphic?> FindAddress(string id) => new PutS3BodyAPI(id).Call();
}
