namespace Velmo;

/// <summary>One level of an honor.</summary>
[MessagePackObject(true)]
public sealed class MasterHonorLevel
{
    public int honorId;
    public int level;
    public int bonus;
    public string? description;
}
