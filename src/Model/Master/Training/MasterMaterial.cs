namespace Velmo;

/// <summary>A material for training.</summary>
[MessagePackObject(true)]
public sealed class MasterMaterial
{
    public int id;
    public int seq;
    public string? name;
    public string? flavorText;
    public string? materialType;
}
