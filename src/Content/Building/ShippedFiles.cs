using Kt;

namespace Velmo.Content;

/// <summary>Puts files among the program's own resources.</summary>
internal static class ShippedFiles
{
    /// <summary>Leaves alone what is there already.</summary>
    public static void Copy(BuiltContent content, string folder, string resources)
    {
        foreach ((string name, string file) in content.shipped)
        {
            byte[] data = File.ReadAllBytes(BuiltContent.PathOf(folder, file));
            string path = Path.Join(resources, name);
            if (File.Exists(path) && File.ReadAllBytes(path).AsSpan().SequenceEqual(data)) continue;
            FileUtility.CreateBaseDirectory(path);
            FileUtility.WriteAllBytes(path, data);
        }
    }
}
