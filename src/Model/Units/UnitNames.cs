namespace Velmo;

/// <summary>The units' keys as texts: tables, replies and bundle paths spell a unit like this.</summary>
public static class UnitNames
{
    public const string None = nameof(UnitType.none);
    public const string Any = nameof(UnitType.any);

    public const string Vokari = nameof(UnitType.vokari);
    public const string Lampwright = nameof(UnitType.lampwright);
    public const string Fernhouse = nameof(UnitType.fernhouse);
    public const string Cableseven = nameof(UnitType.cableseven);
    public const string Mastnine = nameof(UnitType.mastnine);
    public const string Tockthread = nameof(UnitType.tockthread);

    /// <summary>The one character with a slide of their own that explains how to change costumes.</summary>
    public const string CostumeGuide = "ORREN";

    /// <summary>The six keys in the order of <see cref="UnitType"/>: the first belongs to number 1.</summary>
    public static IReadOnlyList<string> All { get; } = [.. UnitTabs.ByNumber.Select(static unit => $"{unit}")];
}
