namespace Velmo;

/// <summary>An option in a row of the panel.</summary>
public abstract class DebugOptionControl : Component
{
    private Action onChanged = null!;

    [Part] private readonly Text titleText = null!;
    [Part] private readonly Toggle pin = null!;

    protected DebugOption Option { get; private set; } = null!;

    /// <param name="onChanged">Told after each change by hand.</param>
    public static DebugOptionControl Create(DebugOption option, SceneObject parent, Action onChanged)
    {
        var control = Templates.Create(TemplateOf(option), parent).GetComponent<DebugOptionControl>()!;
        control.Bind(option, onChanged);
        return control;
    }

    /// <inheritdoc cref="Create"/>
    public void Bind(DebugOption option, Action onChanged)
    {
        (Option, this.onChanged) = (option, onChanged);
        titleText.Content = option.About.Label;
        OnBind();
        ShowValue();
    }

    /// <summary>In place of changing the option a tap pins it, or takes it off again.</summary>
    public void Choose(DebugPins? pins)
    {
        pin.SceneObject.SetActive(pins is not null);
        pin.OnValueChanged.RemoveAll();
        if (pins is null) return;
        pin.IsOn = pins.Has(Option);
        pin.OnValueChanged.Add(isOn => pins.Set(Option, isOn));
    }

    /// <summary>Says what the option is now.</summary>
    public abstract void ShowValue();

    protected virtual void OnBind()
    {
    }

    protected void Write(object value)
    {
        Option.Value = value;
        onChanged();
    }

    private static string TemplateOf(DebugOption option) => option.Type switch
    {
        null => nameof(DebugAction),
        _ when option.Type == typeof(bool) => nameof(DebugSwitch),
        _ when option.Type == typeof(float) => nameof(DebugNumber),
        { IsEnum: true } => nameof(DebugChoice),
        _ when option.Type == typeof(StringList) => nameof(StringListControl),
        _ => throw new NotSupportedException($"\"{option.About.Label}\" is a {option.Type.Name}, which no control shows"),
    };
}
