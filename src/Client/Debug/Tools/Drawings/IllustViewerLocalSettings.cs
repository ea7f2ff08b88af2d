/*
 * Keeps the selectors' last choices in one file under the persistent folder, by key.
 */
namespace Velmo.IllustViewer;

/// <summary>What was chosen last, kept with each change.</summary>
internal static class IllustViewerLocalSettings
{
    public const string SelectBGKey = "SELECT_BG_KEY";
    public const string SelectBodyKey = "SELECT_BODY_KEY";
    public const string SelectAspectKey = "SELECT_ASPECT_KEY";
    public const string SelectModeKey = "SELECT_MODE_KEY";

    private static Preferences Choices => new(Path.Join(Folders.Persistent, "drawings.json"));

    public static string Load(string key) => Choices.GetText(key);

    public static void Save(string key, string label)
    {
        // Each read of Choices makes a new object, so the change and the flush must share this
        // one.
        Preferences choices = Choices;
        choices.Set(key, label);
        choices.Flush();
    }
}
