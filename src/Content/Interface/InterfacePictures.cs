using Kt;

namespace Velmo.Content.Interface;

/// <summary>Draws the atlas of the interface, and stand-ins for pictures that people will make.</summary>
internal static class InterfacePictures
{
    public static void Write(string resources)
    {
        (byte[] picture, byte[] names) = AtlasPage.Write(Sprites.All());
        Save("UI/Interface.png", picture);
        Save("UI/Interface.atlas", names);
        foreach ((string bundle, AtlasPicture thumbnail) in Thumbnails.All()) Save($"Bundles/{bundle}/{thumbnail.Name}.png", thumbnail.ToPng());

        void Save(string file, byte[] data)
        {
            string path = Path.Join(resources, file);
            FileUtility.CreateBaseDirectory(path);
            FileUtility.WriteAllBytes(path, data);
        }
    }
}
