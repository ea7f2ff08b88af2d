namespace Velmo;

/// <summary>
/// Something that stands in an area. It knows its place on the ground, in cells and in units, and lies under the area's ground, which is
/// turned away from the viewer. What is seen of it is an object of its own, upright, that follows.
/// </summary>
public class AreaObjectBase : Component, IAreaObject
{
    private AreaGridData gridData = new();
    private BoxCollider? tapCollider;

    public virtual Vector2 Size => Vector2.One;

    public virtual AreaObjectRoleType RoleType { get; set; }

    public virtual Action<IAreaObject>? OnClick { get; set; }

    public EventSystemGestureHandler? EventGestureHandler { get; private set; }

    public bool IsTapEvent => tapCollider is { Enabled: true };

    public AreaViewType ViewType { get; set; }

    public AreaGridData GridData
    {
        get => gridData;
        set
        {
            gridData = value;
            CellCenter = value.CellSize / 2;
        }
    }

    public AreaCell CellPosition { get; protected set; }

    /// <summary>On the ground: X to the right, Y above it, Z away from the viewer.</summary>
    protected Vector3 CalcPosition { get; set; }

    /// <summary>The middle of a cell, from its upper left corner.</summary>
    protected Vector2 CellCenter { get; private set; }

    /// <summary>What is seen of it.</summary>
    protected Transform? ViewObjectTransform { get; set; }

    /// <summary>The place in a cell that lies so far from its upper left corner.</summary>
    public Vector3 ConvertCellToCalcPosition(float x, float y, float cellOffsetX, float cellOffsetY)
    {
        float? height = gridData.Cell((int)x, (int)y);
        if (height is null) LogUtility.LogError("Grid Out of Range!({0},{1})", x, y);
        Vector2 place = gridData.Offset + new Vector2(gridData.CellSize.X * x + cellOffsetX, -(gridData.CellSize.Y * y + cellOffsetY));
        return new Vector3(place.X, height ?? 0, place.Y);
    }

    public AreaCell ConvertCalcToCellPosition(Vector3 calc)
    {
        Vector2 cell = (new Vector2(calc.X, -calc.Z) - gridData.Offset * new Vector2(1, -1)) / gridData.CellSize;
        return new AreaCell((int)cell.X, (int)cell.Y);
    }

    public void UpdateCellPosition(float cellOffsetX = 0, float cellOffsetY = 0) =>
        CellPosition = ConvertCalcToCellPosition(CalcPosition + new Vector3(-cellOffsetX, 0, cellOffsetY));

    /// <summary>To the middle of the cell that it is in.</summary>
    public void AdjustCellPosition()
    {
        (int x, int y) = ConvertCalcToCellPosition(CalcPosition);
        AdjustCellPosition(x, y);
    }

    public void AdjustCellPosition(int cellX, int cellY) => CalcPosition = ConvertCellToCalcPosition(cellX, cellY, CellCenter.X, CellCenter.Y);

    public void UpdateViewPosition() => Transform.LocalPosition = new Vector3(CalcPosition.X, CalcPosition.Z, -CalcPosition.Y);

    /// <summary>Takes its place from where its object is, and lays it down on the ground.</summary>
    public void ViewToCalcPosition()
    {
        Vector3 view = Transform.LocalPosition;
        CalcPosition = new Vector3(view.X, -view.Z, view.Y);
        Transform.LocalPosition = view with { Z = 0 };
    }

    public void UpdateViewObjectPosition()
    {
        if (ViewObjectTransform is { } view) view.Position = Transform.Position;
    }

    /// <summary>Whoever stands nearer to the viewer is drawn later.</summary>
    /// <param name="objectGridSize">How many cells it takes.</param>
    public int GetDrawOrder(AreaCell objectGridSize, Vector2 cellSize, int orderInLayerOffset)
    {
        var place = new Vector2(CalcPosition.X, -CalcPosition.Z);
        if (ViewType == AreaViewType.side_view) return orderInLayerOffset + (int)place.Y;
        place -= cellSize * new Vector2(objectGridSize.X, objectGridSize.Y) / 2;
        return orderInLayerOffset + (int)(place.X + place.Y);
    }

    public virtual void AddTapEvent()
    {
        if (tapCollider is null) AddTapEvent(Transform, Size, new Vector2(0, Size.Y / 2));
        else ListenToTaps(SceneObject);
    }

    /// <param name="targetTransform">What is to be tapped. Only the first call says where and how large.</param>
    public void AddTapEvent(Transform targetTransform, Vector2 colSize, Vector2 colOffset)
    {
        if (tapCollider is null)
        {
            tapCollider = targetTransform.SceneObject.AddComponent<BoxCollider>();
            (tapCollider.Size, tapCollider.Center) = (new Vector3(colSize, 0), new Vector3(colOffset, 0));
        }

        tapCollider.Enabled = true;
        ListenToTaps(targetTransform.SceneObject);
    }

    public void RemoveTapEvent()
    {
        if (tapCollider is not null) tapCollider.Enabled = false;
    }

    /// <summary>Lays it out anew, after it was moved or given another cell.</summary>
    /// <param name="isViewToCell">Finds the cell from where its object is. Who stands right on a line belongs to the cell before it.</param>
    /// <param name="cellOffset">Where in the cell it stands, from the upper left corner.</param>
    /// <returns>Its cell.</returns>
    protected AreaCell LayOut(AreaPositionType positionType, AreaCell cell, bool isViewToCell, Vector2 cellOffset)
    {
        if (positionType == AreaPositionType.Direct || isViewToCell) ViewToCalcPosition();
        if (positionType == AreaPositionType.Grid)
        {
            if (isViewToCell) cell = CellBefore(CalcPosition);
            CalcPosition = ConvertCellToCalcPosition(cell.X, cell.Y, cellOffset.X, cellOffset.Y);
            CellPosition = cell;
        }
        else
        {
            UpdateCellPosition();
        }

        UpdateViewPosition();
        return CellPosition;
    }

    protected virtual void OnClickObject() => SystemUtility.SafeCallback(OnClick, this);

    private AreaCell CellBefore(Vector3 calc)
    {
        (int x, int y) = ConvertCalcToCellPosition(calc);
        bool isOnColumn = (int)(calc.X - gridData.Offset.X) % (int)gridData.CellSize.X == 0, isOnRow = (int)(calc.Z - gridData.Offset.Y) % (int)gridData.CellSize.Y == 0;
        return new AreaCell(isOnColumn ? x - 1 : x, isOnRow ? y - 1 : y);
    }

    private void ListenToTaps(SceneObject target)
    {
        if (EventGestureHandler is not null) return;
        EventGestureHandler = target.AddComponent<EventSystemGestureHandler>();
        EventGestureHandler.OnClickEvent.Add(OnClickObject);
    }
}
