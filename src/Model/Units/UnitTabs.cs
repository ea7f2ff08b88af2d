namespace Velmo;

/// <summary>The units in the order in which players find them side by side.</summary>
public static class UnitTabs
{
    public static readonly UnitType[] Order =
        [UnitType.vokari, UnitType.mastnine, UnitType.fernhouse, UnitType.cableseven, UnitType.lampwright, UnitType.tockthread];

    /// <summary>For lists of songs: all, then the units, then what belongs to none.</summary>
    public static readonly MusicTag[] Songs = [MusicTag.all, .. Order.Select(static unit => Enum.Parse<MusicTag>($"{unit}")), MusicTag.other];
}
