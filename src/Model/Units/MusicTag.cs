namespace Velmo;

/// <summary>The lists that a song can be filed under: one for each unit, besides all and other.</summary>
public enum MusicTag
{
    all = 0,
    vokari = 1,
    lampwright = 2,
    cableseven = 3,
    fernhouse = 4,
    tockthread = 5,
    mastnine = 6,
    other = 7,
}
