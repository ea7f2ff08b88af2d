namespace Velmo.Engine;

/// <summary>Where the game keeps its files. Whoever starts it says where, before anything is read.</summary>
public static class Folders
{
    /// <summary>The player's own: survives updates.</summary>
    public static string Persistent { get; private set; } = Path.Combine(
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Velmo");

    /// <summary>What was shipped with the program; never written.</summary>
    public static string Package => AppContext.BaseDirectory;

    public static void Use(string persistent) => Persistent = Path.GetFullPath(persistent);

    /// <summary>
    /// Joins a folder and a name that came from outside. Elements that would lead out of the folder, whatever they contain, are refused.
    /// </summary>
    public static bool TryJoin(string folder, string name, out string path)
    {
        path = "";
        if (string.IsNullOrWhiteSpace(name) || name.Contains('\0') || name.Contains(':') || Path.IsPathRooted(name)) return false;
        string root = Path.GetFullPath(folder);
        string joined = Path.GetFullPath(Path.Combine(root, name.Replace('\\', '/')));
        if (!joined.StartsWith(root.TrimEnd(Path.DirectorySeparatorChar) + Path.DirectorySeparatorChar, StringComparison.Ordinal)) return false;
        path = joined;
        return true;
    }
}
