/*
 * Renders the pictures and writes them below the resources folder. Write runs its jobs side by
 * side and returns when all have ended, so no job may rely on another's files or write the same
 * one.
 */
using Kt;
using Velmo.Content.Shows;

namespace Velmo.Content.Interface;

/// <summary>Draws the atlases of the interface and of the live, and stand-ins for pictures that people will make.</summary>
internal static class InterfacePictures
{
    public static void Write(string resources)
    {
        Parallel.Invoke(
            () => SaveAtlas("UI/Interface", Sprites.All()),
            () => SaveAtlas("UI/Live", LiveSprites.All()),
            () => SaveAtlas("Area/Atlas/AreaAtlas", TownSigns.All()),
            () => Save("UI/SoftEnds.png", LiveSprites.SoftEnds.ToPng()),
            () => Parallel.ForEach(Thumbnails.All(), it => Save($"Bundles/{it.Bundle}/{it.Picture.Name}.png", it.Picture.ToPng())),
            () =>
            {
                foreach ((string file, byte[] picture) in NightShore.Draw()) Save($"Bundles/{NightShore.Bundle}/{file}", picture);
            });

        void SaveAtlas(string name, IEnumerable<AtlasPicture> pictures)
        {
            (byte[] picture, byte[] names) = AtlasPage.Write(pictures);
            // Both files share one stem, as the names only make sense with the page they were laid
            // out on.
            Save(name + ".png", picture);
            Save(name + ".atlas", names);
        }

        void Save(string file, byte[] data)
        {
            string path = Path.Join(resources, file);
            // The folder has to exist before the file can be written.
            FileUtility.CreateBaseDirectory(path);
            FileUtility.WriteAllBytes(path, data);
        }
    }
}
