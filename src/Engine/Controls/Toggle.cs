namespace Velmo.Engine;

/// <summary>Is on or off; a click changes it.</summary>
public class Toggle : Control
{
    private bool isOn;
    private ToggleGroup? group;
    private SceneObject? onMark;
    private SceneObject? offMark;

    public Listeners<bool> OnValueChanged { get; } = new();

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            ShowMarks();
            if (value) group?.SwitchOffOthers(this);
            OnValueChanged.Invoke(value);
        }
    }

    /// <summary>Of the toggles in a group only one is on.</summary>
    public ToggleGroup? Group
    {
        get => group;
        set
        {
            group?.Members.Remove(this);
            group = value;
            group?.Members.Add(this);
            if (isOn) group?.SwitchOffOthers(this);
        }
    }

    /// <summary>Seen only while the toggle is on.</summary>
    public SceneObject? OnMark
    {
        get => onMark;
        set
        {
            onMark = value;
            ShowMarks();
        }
    }

    /// <summary>Seen only while the toggle is off.</summary>
    public SceneObject? OffMark
    {
        get => offMark;
        set
        {
            offMark = value;
            ShowMarks();
        }
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!IsUsable || (isOn && group is { AllowsNone: false })) return;
        IsOn = !isOn;
    }

    private protected override void OnLeave()
    {
        Group = null;
        base.OnLeave();
    }

    private void ShowMarks()
    {
        onMark.OrNone()?.SetActive(isOn);
        offMark.OrNone()?.SetActive(!isOn);
    }
}
