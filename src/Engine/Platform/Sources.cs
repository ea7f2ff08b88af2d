namespace Velmo.Engine;

/// <summary>
/// For developers: templates, styles, shaders and shipped texts come from the folder of the program's sources, and are read again at the press
/// of a key while the scene goes on.
/// </summary>
public static class Sources
{
    /// <summary>They were read again. Whoever keeps something made of them looks it up anew.</summary>
    public static event Action? Renewed;

    /// <summary>Counts how often they were read.</summary>
    public static int Version { get; private set; }

    /// <summary>None in a program that is only played.</summary>
    public static string? Folder { get; private set; }

    public static bool AreUsed => Folder is not null;

    /// <summary>Before the first scene.</summary>
    internal static void Use(string from)
    {
        Folder = from;
        LiveCopies.AreKept = true;
        Resources.Add(Path.Join(from, "Resources"));
        Read(from);
    }

    internal static void RenewOnKey()
    {
        foreach (Keystroke stroke in Input.Keystrokes)
        {
            if (Folder is null || stroke.Key != Key.F5 || stroke.IsRepeat) continue;
            double start = Time.RealtimeSinceStartup;
            Read(Folder);
            Renewed?.Invoke();
            Log.Info($"Read {Folder} again in {(Time.RealtimeSinceStartup - start) * 1000:0} ms");
        }
    }

    /// <summary>Those that are built into the program: shipped ones lie in its resources.</summary>
    internal static IEnumerable<string> In(string folder, string pattern) =>
        from file in Directory.EnumerateFiles(folder, pattern, SearchOption.AllDirectories)
        where Path.GetRelativePath(folder, file).Split(Path.DirectorySeparatorChar)[0] is not ("bin" or "obj" or "Resources")
        select file;

    private static void Read(string folder)
    {
        AssetSet.RenewAll();
        Shader.ReadFrom(folder);
        Templates.Library.ReadFrom(folder);
        Version++;
    }
}
