namespace Velmo.UI;

/// <summary>Goes from unit to unit, for the costumes of guests.</summary>
public sealed class UIPartsCostumeUnitChanger : Component
{
    private static readonly UnitType[] unitTable =
        [UnitType.vokari, UnitType.mastnine, UnitType.fernhouse, UnitType.cableseven, UnitType.lampwright, UnitType.tockthread];

    private int unitIndex;

    public Action<UnitType>? OnChangeUnitType { get; set; }

    public void Setup(UnitType unitType) => unitIndex = Math.Max(Array.IndexOf(unitTable, unitType), 0);

    public void OnClickChangerButton()
    {
        unitIndex = (unitIndex + 1) % unitTable.Length;
        OnChangeUnitType?.Invoke(unitTable[unitIndex]);
    }

    /// <param name="unit">The unit's key, as a button of its own hands it over.</param>
    public void OnClickUnit(string unit) => OnChangeUnitType?.Invoke(TextUtility.StringToEnum<UnitType>(unit));
}
