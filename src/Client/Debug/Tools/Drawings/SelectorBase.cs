namespace Velmo.IllustViewer;

/// <summary>One of the choices beside a drawing. What was chosen last comes back.</summary>
public abstract class SelectorBase : Component
{
    [Part] private readonly CustomDropDown dropdown = null!;
    private string[] labels = [];

    protected IllustViewer Viewer { get; private set; } = null!;

    protected string Label => labels.ElementAtOrDefault(dropdown.Value) ?? "";

    /// <summary>Under which the choice is kept.</summary>
    protected abstract string Key { get; }

    /// <summary>Lists what there is now.</summary>
    public virtual void Setup(IllustViewer viewer) => Viewer = viewer;

    protected override void OnCreated()
    {
        dropdown.OnValueChanged.Add(_ =>
        {
            IllustViewerLocalSettings.Save(Key, Label);
            Apply();
        });
        dropdown.OnChosenAgain.Add(Apply);
    }

    /// <summary>Shows what is chosen.</summary>
    protected abstract void Apply();

    protected void List(IEnumerable<string> all)
    {
        labels = [.. all];
        dropdown.Options = Array.ConvertAll(labels, Shorten);
        int last = Array.IndexOf(labels, IllustViewerLocalSettings.Load(Key));
        if (last > 0) dropdown.Value = last;
        else Apply();
    }

    /// <summary>To what the control has room for.</summary>
    private string Shorten(string label)
    {
        Text caption = dropdown.Caption!;
        caption.WriteShort(label);
        return caption.Content;
    }
}
