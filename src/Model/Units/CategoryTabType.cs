namespace Velmo;

/// <summary>The category tabs of the music select. The unit tabs stand in the order of <see cref="UnitEpisodeCategoryType"/>.</summary>
public enum CategoryTabType
{
    ALL = 0,
    VOKARI = UnitEpisodeCategoryType.vokari,
    UNIT_TAB_2 = UnitEpisodeCategoryType.mastnine,
    UNIT_TAB_3 = UnitEpisodeCategoryType.fernhouse,
    UNIT_TAB_4 = UnitEpisodeCategoryType.cableseven,
    UNIT_TAB_5 = UnitEpisodeCategoryType.lampwright,
    UNIT_TAB_6 = UnitEpisodeCategoryType.tockthread,
    OTHER = 7,
    FAVORITE = 8,
}
