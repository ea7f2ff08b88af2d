namespace Velmo;

/// <summary>The units that a card list can be filtered by: <see cref="UnitType"/> 2 to 6 first, then vokari.</summary>
public enum FilterUnit
{
    All = 0,
    Unit1 = 1,
    Unit2 = 2,
    Unit3 = 3,
    Unit4 = 4,
    Unit5 = 5,
    Unit6 = 6,
}
