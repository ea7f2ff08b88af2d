namespace Velmo.IllustViewer;

/// <summary>Lists the people that were drawn.</summary>
public sealed class GetGDriveBodyAPI() : IllustViewerAPIBase<MasterGDriveGraphic[]>("GET", "illust/gdrive/body");
