namespace Velmo;

/// <summary>Score factor of a play level.</summary>
[MessagePackObject(true)]
public sealed class MasterIngamePlayLevels
{
    public int playLevel;
    public float scoreCoefficient;
}
