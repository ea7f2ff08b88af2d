using System.Text;

namespace Velmo.Engine;

/// <summary>
/// How files become assets, by extension and wanted kind. Readers run on any thread. Each part of the engine adds its own formats here,
/// so client and content builder share them.
/// </summary>
public static class AssetFormats
{
    private static readonly Dictionary<(string Extension, Type Kind), Func<AssetSet, string, byte[], object>> Readers = [];

    static AssetFormats()
    {
        foreach (string picture in (string[])[".png", ".jpg", ".webp"])
        {
            Add(picture, static (_, name, data) => PictureFile.Read(data, name));
            Add(picture, static (_, name, data) => new Sprite(PictureFile.Read(data, name)));
        }

        Add(".txt", static (_, name, data) => new TextAsset(name, data));
        Add(".bytes", static (_, name, data) => new TextAsset(name, data));
        Add(".json", static (_, name, data) => new TextAsset(name, data));
        foreach (string font in (string[])[".ttf", ".otf"]) Add(font, static (_, name, data) => Font.Read(name, data));
        Add(".asset", static (_, name, data) => new TextAsset(name, data));
        Add(".xml", static (_, name, data) => new TextAsset(name, data));
        Add(".xml", static (set, name, _) => Templates.Library.Of(set).Get(name));
        Add(SpriteAtlasFile.Extension, SpriteAtlasFile.Read);
        Add(ClipFile.Extension, static (_, name, data) => ClipFile.Read(name, data));
        Add(".mask", static (_, _, data) => new ClipMask(Encoding.UTF8.GetString(data).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)));
        Add(TimelineFile.Extension, TimelineFile.Read);
        Add(PuppetFile.Extension, static (_, name, data) => PuppetFile.Read(name, data));
        Add(ModelFile.Extension, static (_, name, data) => ModelFile.Read(name, data));
        Add(ModelFile.Extension, static (_, name, data) => ModelFile.ReadMesh(name, data));
        Add(MaterialFile.Extension, MaterialFile.Read);
        Add(ShaderVariantCollection.Extension, static (_, name, data) => ShaderVariantCollection.Read(name, data));
        Add(".skel", static (_, name, data) => new SkeletonDataAsset(new TextAsset(name + ".skel", data)) { Name = name });
        Add(".json", static (_, name, data) => new SkeletonDataAsset(new TextAsset(name, data)));
        Add(".glsl", static (_, name, data) => Shader.Add("Velmo/" + name, Encoding.UTF8.GetString(data)));
        Add(".cues", static (_, name, data) => CueSheet.Read(name, data));
        Add(".cues", static (_, name, data) => new TextAsset(name, data));
    }

    /// <param name="read">From the set that holds the file (for files that name others), the asset's name and the bytes.</param>
    public static void Add<T>(string extension, Func<AssetSet, string, byte[], T> read) where T : class =>
        Readers[(extension, typeof(T))] = read;

    /// <summary>The kind that is made and how. Asked for something wider, such as any engine object, a file gives the first that fits.</summary>
    internal static (Type Made, Func<AssetSet, string, byte[], object> Read)? Find(string file, Type kind)
    {
        string extension = Path.GetExtension(file);
        if (Readers.TryGetValue((extension, kind), out Func<AssetSet, string, byte[], object>? exact)) return (kind, exact);
        foreach (((string known, Type made), Func<AssetSet, string, byte[], object> read) in Readers)
            if (known == extension && kind.IsAssignableFrom(made)) return (made, read);
        return null;
    }
}
