namespace Velmo;

/// <summary>Where a drawing can be fetched.</summary>
public sealed record MasterS3Graphic(string name, string url);
