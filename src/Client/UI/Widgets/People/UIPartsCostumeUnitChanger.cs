namespace Velmo.UI;

/// <summary>Goes from unit to unit, for the costumes of guests.</summary>
public sealed class UIPartsCostumeUnitChanger : Component
{
    private int unitIndex;

    public Action<UnitType>? OnChangeUnitType { get; set; }

    public void Setup(UnitType unitType) => unitIndex = Math.Max(Array.IndexOf(UnitTabs.Order, unitType), 0);

    public void OnClickChangerButton()
    {
        unitIndex = (unitIndex + 1) % UnitTabs.Order.Length;
        OnChangeUnitType?.Invoke(UnitTabs.Order[unitIndex]);
    }

    /// <param name="unit">The unit's key, as a button of its own hands it over.</param>
    public void OnClickUnit(string unit) => OnChangeUnitType?.Invoke(TextUtility.StringToEnum<UnitType>(unit));
}
