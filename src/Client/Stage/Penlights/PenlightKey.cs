namespace Velmo;

/// <summary>What a part of the crowd has in common. How many follow it, its weight says, beside those of the other keys.</summary>
public abstract class PenlightKey : Component
{
    public float Weight { get; set; }
}
