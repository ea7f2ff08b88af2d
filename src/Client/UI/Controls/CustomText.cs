using System.Globalization;

namespace Velmo.UI;

/// <summary>A text that shows the wording of a key from its first frame on. One that code fills has no key.</summary>
public class CustomText : Text
{
    private const string DefaultFont = "Font/FOT-RodinNTLGPro-DB";

    private static readonly List<CustomText> Found = [];

    private object?[]? formatArgs;

    static CustomText() => WordingManager.Refreshed += UpdateAll;

    /// <summary>Off: it shows what code has written, whatever its key.</summary>
    public bool UseWordingKey { get; set; } = true;

    public string WordingKey { get; set; } = "";

    /// <summary>The text changes at the next update.</summary>
    public void SetWordingKey(string key, params object?[] args)
    {
        WordingKey = key;
        formatArgs = args.Length > 0 ? args : null;
    }

    /// <summary>The text changes now.</summary>
    public void SetWordingText(string key, params object?[] args)
    {
        SetWordingKey(key, args);
        UpdateWordingText();
    }

    public void UpdateWordingText()
    {
        if (!UseWordingKey || WordingKey.Length == 0) return;
        string wording = WordingManager.DispKeyFlag ? WordingKey : WordingManager.Get(WordingKey);
        Content = formatArgs is null ? wording : Format(wording, formatArgs);
    }

    /// <summary>The game's own font, or the engine's where none is shipped.</summary>
    public void SetDefaultFont() => Font = Resources.Load<Font>(DefaultFont) ?? Font.Medium;

    protected override void OnFirstFrame() => UpdateWordingText();

    private string Format(string wording, object?[] args)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, wording, args);
        }
        catch (FormatException)
        {
            LogUtility.LogError("The wording {0} does not fit its {1} values", WordingKey, args.Length);
            return wording;
        }
    }

    private static void UpdateAll()
    {
        foreach (SceneObject root in GameLoop.Current.Scenes.Roots) root.GetComponentsInChildren(Found);
        foreach (CustomText text in Found) text.UpdateWordingText();
        Found.Clear();
    }
}
