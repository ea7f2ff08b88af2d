namespace Velmo;

/// <summary>Something that belongs to an area and always stands there.</summary>
public sealed class AreaObjectStatic : AreaObjectBase
{
    public override AreaObjectRoleType RoleType => AreaObjectRoleType.StaticItem;

    /// <summary>How many cells it takes.</summary>
    public AreaCell ObjectGridSize { get; set; } = new(1, 1);

    /// <summary>Above 0 it is drawn as if it stood nearer.</summary>
    public int OrderOffset { get; set; }

    /// <summary>Once, for an area that has just been made.</summary>
    public void Setup(AreaDataController area)
    {
        AreaObjectStaticView view = this.GetComponentInChildren<AreaObjectStaticView>(includeInactive: true)!;
        view.SetUp();
        (GridData, ViewType) = (area.GridData, area.AreaViewType);
        ViewToCalcPosition();
        view.SetDrawOrder(GetDrawOrder(ObjectGridSize, GridData.CellSize, OrderOffset));
    }
}
