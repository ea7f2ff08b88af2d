namespace Velmo;

/// <summary>The two voices of the crowd.</summary>
public enum AisacKey
{
    gaya_normal = 0,
    gaya_cheer = 1,
}
