namespace Velmo;

/// <summary>Any screen or dialog, by the name of its type, as its template has it.</summary>
public sealed class NamedPage : MenuPage
{
    public static string Wanted { get; set; } = "";

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        if (Enum.TryParse(Wanted, ignoreCase: true, out DialogType dialog) && ScreenManager.ExistsDialog(dialog)) Open(dialog);
        else if (Enum.TryParse(Wanted, ignoreCase: true, out MenuScreenType screen) && ScreenManager.Instance.ExistsScreen(screen))
            Open(screen);
        else Log.Error($"There is no page, screen or dialog \"{Wanted}\"");
    }

    /// <summary>Some know by themselves what to show.</summary>
    private static void Open(DialogType type)
    {
        DialogBase? dialog = ScreenManager.Instance.Show1ButtonDialog<DialogBase>(type, null);
        dialog?.GetType().GetMethod("Setup", [])?.Invoke(dialog, null);
    }
}
