namespace Velmo;

/// <summary>The units in the order in which players find them side by side.</summary>
public static class UnitTabs
{
    /// <summary>By their numbers, for whatever is filed so.</summary>
    public static readonly UnitType[] ByNumber = [.. Enum.GetValues<UnitType>().Where(static unit => unit is > UnitType.none and < UnitType.any)];

    public static readonly UnitType[] Order =
        [UnitType.vokari, UnitType.mastnine, UnitType.fernhouse, UnitType.cableseven, UnitType.lampwright, UnitType.tockthread];

    /// <summary>Without the guests of all others.</summary>
    public static readonly UnitType[] Hosts = Order[1..];

    /// <summary>For lists of songs: all, then the units, then what belongs to none.</summary>
    public static readonly MusicTag[] Songs = [MusicTag.all, .. Order.Select(static unit => Enum.Parse<MusicTag>($"{unit}")), MusicTag.other];
}
