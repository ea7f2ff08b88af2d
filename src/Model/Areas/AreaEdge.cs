namespace Velmo;

/// <summary>An edge of the window.</summary>
public enum AreaEdge
{
    None,
    Top,
    Bottom,
}
