namespace Velmo.UI;

/// <summary>A tab with the logo of a unit, or a word for what belongs to none.</summary>
public sealed class UIPartsTabListUnitLogoCell : UIPartsTabListCellBase
{
    [Part] private readonly UnitLogoLoader logoLoader = null!;
    [Part] private readonly CustomText text = null!;

    public override void Setup(ViewData data, Action<ViewData>? onSelect)
    {
        base.Setup(data, onSelect);
        if (data is not LogoViewData it) return;
        it.cell = this;
        logoLoader.Show(it.UnitType);
        text.SceneObject.SetActive(it.UnitType == UnitType.none);
        text.Content = it.Text;
    }

    public sealed class LogoViewData(int id, UnitType unitType, string text) : ViewData(id)
    {
        public UnitType UnitType { get; } = unitType;

        public string Text { get; } = text;

        /// <summary>The cell that shows it last.</summary>
        public UIPartsTabListUnitLogoCell? cell { get; set; }
    }
}
