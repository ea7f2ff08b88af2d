/*
 * Keeps one control for each pinned option, created under this component's own object, and
 * refreshes all of them when one is changed by hand or the component is enabled.
 */
namespace Velmo;

/// <summary>Options that stay at hand while the drawer is closed.</summary>
public sealed class DebugPins : Component
{
    private readonly Dictionary<DebugOption, DebugOptionControl> rows = [];

    public bool Has(DebugOption option) => rows.ContainsKey(option);

    public void Set(DebugOption option, bool isPinned)
    {
        // Pinning twice keeps the first row, and unpinning an option without a row does nothing.
        if (isPinned && !rows.ContainsKey(option)) rows.Add(option, DebugOptionControl.Create(option, SceneObject, ShowValues));
        else if (!isPinned && rows.Remove(option, out DebugOptionControl? row)) row.SceneObject.Destroy();
    }

    protected override void OnEnabled() => ShowValues();

    private void ShowValues()
    {
        foreach (DebugOptionControl row in rows.Values) row.ShowValue();
    }
}
