namespace Velmo.UI;

/// <summary>Toggles in a row of which one is chosen, by its place in the row.</summary>
public class CustomIndexToggleGroup : ToggleGroup
{
    private int selectedIndex;
    private bool initializing;

    public event Action<int>? OnSelectedIndexChanged;

    public CustomToggle[] IndexToggles { get; set; } = [];

    public CustomToggle? SelectedToggle { get; private set; }

    /// <summary>Setting a place that does not exist does nothing.</summary>
    public int SelectedIndex
    {
        get => selectedIndex;
        set
        {
            if (value < 0 || value >= IndexToggles.Length) return;
            selectedIndex = value;
            for (int i = 0; i < IndexToggles.Length; i++) IndexToggles[i].IsOn = i == value;
        }
    }

    /// <summary>Chooses without the toggles telling of it, then tells once.</summary>
    public void InitializeSelectIndex(int index)
    {
        initializing = true;
        SelectedIndex = index;
        OnSelectedIndexChanged?.Invoke(selectedIndex);
        initializing = false;
    }

    protected override void OnCreated()
    {
        foreach (CustomToggle toggle in IndexToggles)
        {
            toggle.IsOn = false;
            toggle.Group = this;
            toggle.OnValueChanged.Add(OnChanged);
        }
    }

    private void OnChanged(bool isOn)
    {
        if (!isOn) return;
        selectedIndex = Math.Max(0, Array.FindIndex(IndexToggles, static it => it.IsOn));
        SelectedToggle = IndexToggles[selectedIndex];
        if (!initializing) OnSelectedIndexChanged?.Invoke(selectedIndex);
    }
}
