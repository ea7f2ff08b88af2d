namespace Velmo;

/// <summary>The lists of vokari's story: whose world an episode visits.</summary>
public enum UnitEpisodeCategoryType
{
    none = 0,
    vokari = 1,
    mastnine = 2,
    fernhouse = 3,
    cableseven = 4,
    lampwright = 5,
    tockthread = 6,
}
