namespace Velmo;

/// <summary>The texts that explain a draw.</summary>
[MessagePackObject(true)]
public sealed class MasterGachaInformation
{
    public int gachaId;
    public string? summary;
    public string? description;
}
