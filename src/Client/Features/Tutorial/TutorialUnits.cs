namespace Velmo;

/// <summary>The five units in the order in which their notes circle. It numbers all that is drawn for them.</summary>
public static class TutorialUnits
{
    private const int EpisodesPerUnit = 10_000;

    public static IReadOnlyList<UnitType> All => UnitTabs.Hosts;

    /// <summary>From 1; 0 for whoever is none of the five.</summary>
    public static int NumberOf(UnitType unit) => Array.IndexOf(UnitTabs.Hosts, unit) + 1;

    /// <summary>What a player has reached who chose the unit and has read its first episode.</summary>
    public static TutorialStatus OpeningOf(UnitType unit) => TutorialStatus.unit_select + NumberOf(unit);

    public static int FirstEpisodeOf(UnitType unit) => (int)(NumberOf(unit) > 0 ? unit : UnitType.mastnine) * EpisodesPerUnit;
}
