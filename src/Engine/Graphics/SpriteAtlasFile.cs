using System.Globalization;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// A text that names the parts of a picture beside it. The first line says how many pixels are one unit of the interface, and perhaps how
/// often the picture is halved for things that are drawn much smaller. Then "text_5 12 40 66 88" is a sprite's name and its area, from the
/// lower left corner; a fifth number is the width of edges that keep their size.
/// </summary>
public static class SpriteAtlasFile
{
    public const string Extension = ".atlas";

    /// <exception cref="InvalidDataException">There is no picture of the same name, or a line is damaged.</exception>
    public static SpriteAtlas Read(AssetSet set, string name, byte[] data)
    {
        Texture page = set.Load<Texture>(name) ?? throw new InvalidDataException("there is no picture of this name");
        var atlas = new SpriteAtlas { Name = name };
        var lines = new StringReader(Encoding.UTF8.GetString(data));
        string[] head = (lines.ReadLine() ?? "").Split(' ');
        float density = float.Parse(head[0], CultureInfo.InvariantCulture);
        if (head.Length > 1) page.MipmapLevels = int.Parse(head[1], CultureInfo.InvariantCulture);
        while (lines.ReadLine() is { } line)
        {
            string[] words = line.Split(' ');
            int[] numbers = [.. words[1..].Select(word => int.Parse(word, CultureInfo.InvariantCulture))];
            if (numbers.Length is not (4 or 5)) throw new InvalidDataException($"\"{line}\" is no sprite");
            var area = new PixelArea(numbers[0], numbers[1], numbers[2], numbers[3]);
            if (area.IsEmpty || !new PixelArea(0, 0, page.Width, page.Height).Contains(area)) throw new InvalidDataException($"\"{line}\" lies outside of the picture");
            atlas.Add(new Sprite(page, area)
            {
                Name = words[0], PixelsPerUnit = density * Sprite.DefaultPixelsPerUnit, Border = new Vector4(numbers.ElementAtOrDefault(4)),
            });
        }

        return atlas;
    }

    public static byte[] Write(int density, IEnumerable<(string Name, PixelArea Area, int Border)> sprites, int mipmapLevels = 0)
    {
        var text = new StringBuilder().Append(CultureInfo.InvariantCulture, $"{density}");
        if (mipmapLevels > 0) text.Append(CultureInfo.InvariantCulture, $" {mipmapLevels}");
        text.Append('\n');
        foreach ((string name, PixelArea area, int border) in sprites)
        {
            text.Append(CultureInfo.InvariantCulture, $"{name} {area.X} {area.Y} {area.Width} {area.Height}");
            if (border > 0) text.Append(CultureInfo.InvariantCulture, $" {border}");
            text.Append('\n');
        }

        return Encoding.UTF8.GetBytes(text.ToString());
    }
}
