namespace Velmo;

/// <summary>Whether a character appears in other units' versions too.</summary>
public enum SupportUnitType
{
    none = 0,
    full = 1,
    unit = 2,
}
