namespace Velmo;

/// <summary>Score factor of a range of combos.</summary>
[MessagePackObject(true)]
public sealed class MasterIngameCombos
{
    public int id;
    public int fromCount;
    public int toCount;
    public float scoreCoefficient;
}
