namespace Velmo;

/// <summary>One of several names, with a button to each side.</summary>
public sealed class ViewerSelector : Component
{
    [Part] private readonly Text captionText = null!;
    private string[] options = [];
    private int index;

    public Listeners<string> OnChanged { get; } = new();

    /// <summary>What is chosen; empty while there is nothing to choose from.</summary>
    public string Caption => options.ElementAtOrDefault(index) ?? "";

    /// <summary>Keeps what was chosen if it is still there.</summary>
    public void Fill(IEnumerable<string> names)
    {
        string before = Caption;
        options = [.. names];
        Choose(before);
    }

    /// <summary>Nothing hears of it. Of a name that is not there, the first is chosen.</summary>
    public void Choose(string name)
    {
        index = Math.Max(0, Array.FindIndex(options, it => it == name));
        captionText.Content = Caption;
    }

    public void Turn(int by)
    {
        if (options.Length == 0) return;
        Choose(options[(index + by + options.Length) % options.Length]);
        OnChanged.Invoke(Caption);
    }
}
