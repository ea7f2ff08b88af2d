namespace Velmo.IllustViewer;

/// <summary>Asks where the drawing of a place can be fetched.</summary>
public sealed class PutS3BackgroundAPI(string gdriveId) : IllustViewerAPIBase<MasterS3Graphic>("PUT", $"illust/s3/background/{Uri.EscapeDataString(gdriveId)}");
