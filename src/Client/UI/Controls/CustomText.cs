using Velmo.Engine;

namespace Velmo.UI;

/// <summary>A text that shows the wording of a key.</summary>
public class CustomText : Text
{
    private object?[]? formatArgs;

    /// <summary>Off: it says what code has written.</summary>
    public bool UseWordingKey { get; set; } = true;

    public string WordingKey { get; set; } = "";

    public void SetWordingText(string key, params object?[] args)
    {
        WordingKey = key;
        formatArgs = args.Length > 0 ? args : null;
        UpdateWordingText();
    }

    public void UpdateWordingText()
    {
        if (!UseWordingKey || WordingKey.Length == 0) return;
        string text = WordingManager.Get(WordingKey);
        Content = formatArgs is null ? text : string.Format(text, formatArgs);
    }

    protected override void OnFirstFrame() => UpdateWordingText();
}
