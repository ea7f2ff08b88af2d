namespace Velmo.IllustViewer;

/// <summary>Asks where somebody's drawing can be fetched.</summary>
public sealed class PutS3BodyAPI(string gdriveId) : IllustViewerAPIBase<MasterS3Graphic>("PUT", $"illust/s3/body/{Uri.EscapeDataString(gdriveId)}");
