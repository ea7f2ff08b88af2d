namespace Velmo;

/// <summary>Something that belongs to an area and always stands there.</summary>
public sealed class AreaObjectStatic : AreaObjectBase
{
    public override AreaObjectRoleType RoleType => AreaObjectRoleType.StaticItem;

    public AreaPositionType PositionType { get; set; } = AreaPositionType.Direct;

    /// <summary>Where it stands if it keeps to the cells: its lower right corner is that of this cell.</summary>
    public AreaCell BuildCellPosition { get; set; }

    /// <summary>How many cells it takes.</summary>
    public AreaCell ObjectGridSize { get; set; } = new(1, 1);

    /// <summary>Above 0 it is drawn as if it stood nearer.</summary>
    public int OrderOffset { get; set; }

    private AreaObjectStaticView View => this.GetComponentInChildren<AreaObjectStaticView>(includeInactive: true)!;

    /// <summary>Once, for an area that has just been made.</summary>
    public void Setup(AreaDataController area)
    {
        View.SetUp();
        (GridData, ViewType) = (area.GridData, area.AreaViewType);
        ViewToCalcPosition();
        UpdateDrawOrder();
    }

    /// <summary>For whoever lays out an area.</summary>
    /// <inheritdoc cref="AreaObjectBase.LayOut"/>
    public void AdjustPosition(bool isViewToCell)
    {
        BuildCellPosition = LayOut(PositionType, BuildCellPosition, isViewToCell, GridData.CellSize);
        View.Transform.Position = Transform.Position with { Z = 0 };
        View.Transform.LocalPosition = View.Transform.LocalPosition with { Z = 0 };
        UpdateDrawOrder();
    }

    private void UpdateDrawOrder() => View.SetDrawOrder(GetDrawOrder(ObjectGridSize, GridData.CellSize, OrderOffset));
}
