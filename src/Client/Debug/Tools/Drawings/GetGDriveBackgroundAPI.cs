namespace Velmo.IllustViewer;

/// <summary>Lists the places that were drawn.</summary>
public sealed class GetGDriveBackgroundAPI() : IllustViewerAPIBase<MasterGDriveGraphic[]>("GET", "illust/gdrive/background");
