namespace Velmo;

/// <summary>Lists the options of one container, each category under its label. One that has none says so.</summary>
public abstract class DebugOptionsTab : Component
{
    private readonly List<DebugOptionControl> controls = [];

    [Part] private readonly SceneObject content = null!;
    [Part] private readonly SceneObject noOptionsNotice = null!;
    [Part] private readonly Toggle pinToggle = null!;
    [Part] private readonly SceneObject pinPrompt = null!;

    /// <summary>Where options go that shall stay at hand.</summary>
    public DebugPins Pins { get; set; } = null!;

    protected abstract object Container { get; }

    protected override void OnCreated()
    {
        pinToggle.OnValueChanged.Add(SetSelectionMode);
        Populate();
    }

    /// <summary>The game may have changed them since.</summary>
    protected override void OnEnabled() => ShowValues();

    private void Populate()
    {
        foreach (IGrouping<string, DebugOption> category in DebugOption.In(Container).GroupBy(static it => it.About.Category))
        {
            noOptionsNotice.SetActive(false);
            pinToggle.SceneObject.SetActive(true);
            Templates.Create("DebugCategory", content).GetComponentInChildren<Text>()!.Content = category.Key;
            foreach (DebugOption option in category.OrderBy(static it => it.About.Order)) controls.Add(DebugOptionControl.Create(option, content, ShowValues));
        }
    }

    /// <summary>Whether taps choose what is pinned.</summary>
    private void SetSelectionMode(bool isOn)
    {
        pinPrompt.SetActive(isOn);
        foreach (DebugOptionControl control in controls) control.Choose(isOn ? Pins : null);
    }

    /// <summary>One option may change what others say.</summary>
    private void ShowValues()
    {
        foreach (DebugOptionControl control in controls) control.ShowValue();
    }
}
