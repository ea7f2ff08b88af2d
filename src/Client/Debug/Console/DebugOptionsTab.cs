namespace Velmo;

/// <summary>Lists the options of one container, each category under its label. One that has none says so.</summary>
public abstract class DebugOptionsTab : Component
{
    private readonly List<DebugOptionControl> controls = [];

    [Part] private readonly SceneObject content = null!;
    [Part] private readonly SceneObject noOptionsNotice = null!;

    protected abstract object Container { get; }

    protected override void OnCreated() => Populate();

    /// <summary>The game may have changed them since.</summary>
    protected override void OnEnabled() => ShowValues();

    private void Populate()
    {
        foreach (IGrouping<string, DebugOption> category in DebugOption.In(Container).GroupBy(static it => it.About.Category))
        {
            noOptionsNotice.SetActive(false);
            Templates.Create("DebugCategory", content).GetComponentInChildren<Text>()!.Content = category.Key;
            foreach (DebugOption option in category.OrderBy(static it => it.About.Order))
            {
                var control = Templates.Create(TemplateOf(option), content).GetComponent<DebugOptionControl>()!;
                control.Bind(option, ShowValues);
                controls.Add(control);
            }
        }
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

    /// <summary>One option may change what others say.</summary>
    private void ShowValues()
    {
        foreach (DebugOptionControl control in controls) control.ShowValue();
    }
}
