namespace Velmo;

/// <summary>One of several, with a button to each side. Behind the last comes the first.</summary>
public abstract class DebugSpinner : DebugOptionControl
{
    [Part] private readonly Text valueText = null!;
    [Part] private readonly Button previous = null!;
    [Part] private readonly Button next = null!;

    public void GoToNext() => SetOffset(1);

    public void GoToPrevious() => SetOffset(-1);

    protected abstract void SetOffset(int offset);

    protected void Show(string? value) => valueText.Content = value ?? "";

    protected override void OnBind()
    {
        previous.OnClick.Add(GoToPrevious);
        next.OnClick.Add(GoToNext);
        foreach (Button button in (Button[])[previous, next]) button.SceneObject.SetActive(!Option.IsReadOnly);
    }
}
