using Kt;

namespace Velmo.Content;

/// <summary>Files that the program reads as if it had been shipped with them. They lie under their own names.</summary>
internal static class ShippedFiles
{
    public static void Lay(BuiltContent content, string folder)
    {
        string shipped = BuiltContent.ShippedFolder(folder);
        foreach ((string name, string file) in content.shipped)
        {
            byte[] data = File.ReadAllBytes(BuiltContent.PathOf(folder, file));
            string path = Path.Join(shipped, name);
            if (!File.Exists(path) || !File.ReadAllBytes(path).AsSpan().SequenceEqual(data)) Write(path, data);
        }
    }

    /// <summary>While the first content is made, a game waits for these. Older ones stay until all is whole.</summary>
    public static void LayNew(Output output, string folder)
    {
        foreach ((string name, byte[] data) in output.Shipped)
        {
            string path = Path.Join(BuiltContent.ShippedFolder(folder), name);
            if (!File.Exists(path)) Write(path, data);
        }
    }

    private static void Write(string path, byte[] data)
    {
        FileUtility.CreateBaseDirectory(path);
        FileUtility.WriteAllBytes(path, data);
    }
}
