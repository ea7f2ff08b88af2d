using System.Globalization;
using Velmo;
using Velmo.Shared;

namespace Kt;

/// <summary>Starts the common library: the first thing that client, server, content builder and tests do.</summary>
public static class CommonLibrary
{
    /// <summary>Sets language, folders, log and settings for the whole program.</summary>
    /// <param name="persistentData">The folder for what must survive.</param>
    /// <param name="temporaryCache">The folder for what may be lost at any time.</param>
    /// <param name="settingsFile">The settings of this installation; without it, "settings.json" among what must survive.</param>
    /// <param name="log">Takes the lines of the log; without it they go to the console.</param>
    public static void Start(
        string persistentData, string temporaryCache, string? settingsFile = null, Action<LogChannel, string>? log = null)
    {
        // A German machine would otherwise write 1,5 for 1.5, and a Turkish one would not find "title" as "TITLE".
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;

        if (log != null) LogUtility.Output = log;
        DataFolders.PersistentData = Directory.CreateDirectory(persistentData).FullName;
        DataFolders.TemporaryCache = Directory.CreateDirectory(temporaryCache).FullName;
        SafeFile.DeleteUnfinished(DataFolders.PersistentData);
        PersistentDataUtility.ForgetHeld();
        Settings.Current = SettingsFile.Load(settingsFile ?? Path.Join(DataFolders.PersistentData, "settings.json"));
    }
}
