namespace Velmo;

/// <summary>How far the first run has come. Each unit but vokari has an opening of its own.</summary>
public enum TutorialStatus
{
    start = 0,
    opening_1 = 1,
    gameplay = 2,
    opening_2 = 3,
    unit_select = 4,
    mastnine_opening = 5,
    fernhouse_opening = 6,
    cableseven_opening = 7,
    lampwright_opening = 8,
    tockthread_opening = 9,
    summary = 10,
    end = 11,
}
