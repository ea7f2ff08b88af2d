namespace Velmo;

/// <summary>A group of 2D costumes. Its name is a number.</summary>
[MessagePackObject(true)]
public sealed class MasterCostume2DGroup
{
    public int id;
    public int name;
}
