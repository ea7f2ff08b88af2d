namespace Velmo;

/// <summary>A small picture with its name.</summary>
public sealed class AssetViewerThumbnailCell : AssetViewerImageCell;
