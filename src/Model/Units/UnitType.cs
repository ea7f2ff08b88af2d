namespace Velmo;

/// <summary>
/// The six units. Each is named here, once: <see cref="UnitNames"/> and every constant take the name from these members,
/// and the tests hold the other enumerations to it. Files store the numbers, so they never change.
/// </summary>
public enum UnitType
{
    none = 0,
    vokari = 1,
    lampwright = 2,
    fernhouse = 3,
    cableseven = 4,
    mastnine = 5,
    tockthread = 6,
    any = 7,
}
