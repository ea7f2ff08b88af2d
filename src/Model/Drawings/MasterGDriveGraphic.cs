namespace Velmo;

/// <summary>A drawing that the server offers.</summary>
public sealed record MasterGDriveGraphic(string id, string name, string url);
