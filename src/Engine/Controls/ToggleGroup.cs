namespace Velmo.Engine;

/// <summary>Toggles of which one at most is on: the others go off before it tells that it went on.</summary>
public class ToggleGroup : Component
{
    /// <summary>On: a click on the one that is on switches it off. Code can always do that.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>In the order in which they joined.</summary>
    public IReadOnlyList<Toggle> Toggles => Members;

    public Toggle? Selected
    {
        get
        {
            foreach (Toggle toggle in Members)
                if (toggle.IsOn) return toggle;
            return null;
        }
    }

    internal List<Toggle> Members { get; } = [];

    internal void SwitchOffOthers(Toggle than)
    {
        using PooledList<Toggle> all = PooledList.Of(Members);
        foreach (Toggle toggle in all.Items)
            if (toggle != than) toggle.IsOn = false;
    }
}
