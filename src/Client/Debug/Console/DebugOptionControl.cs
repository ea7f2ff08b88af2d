namespace Velmo;

/// <summary>An option in a row of the panel.</summary>
public abstract class DebugOptionControl : Component
{
    private Action onChanged = null!;

    [Part] private readonly Text titleText = null!;

    protected DebugOption Option { get; private set; } = null!;

    /// <param name="onChanged">Told after each change by hand.</param>
    public void Bind(DebugOption option, Action onChanged)
    {
        (Option, this.onChanged) = (option, onChanged);
        titleText.Content = option.About.Label;
        OnBind();
        ShowValue();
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
}
