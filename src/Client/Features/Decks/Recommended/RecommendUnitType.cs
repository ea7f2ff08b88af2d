namespace Velmo;

/// <summary>Whom a deck shall be built of, in the order of the choices. All but the first are called like their units.</summary>
public enum RecommendUnitType
{
    /// <summary>Whoever is strongest.</summary>
    recommend = 0,
    vokari = 1,
    mastnine = 2,
    fernhouse = 3,
    cableseven = 4,
    lampwright = 5,
    tockthread = 6,
}
