namespace Velmo;

/// <summary>What a cell of the asset viewer stands for.</summary>
/// <param name="File">Empty: whatever comes first in the bundle.</param>
public readonly record struct AssetEntry(string Bundle, string File = "")
{
    public string Name => File.Length > 0 ? Path.GetFileNameWithoutExtension(File) : Bundle[(Bundle.LastIndexOf('/') + 1)..];
}
