using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>All parts of one person side by side on a picture, and the text that names them.</summary>
internal sealed class SmallPicture
{
    /// <summary>Of the picture, for a unit of the painter.</summary>
    public const float Pixels = 1.35f;

    private const int Width = 512;

    /// <summary>No neighbour shines in where a figure is drawn small.</summary>
    private const int Gap = 4;

    private readonly List<(string Name, PixelArea Area, int Border)> sprites = [];

    public SmallPicture(Traits person)
    {
        var painter = new SmallPainter(person);
        (string Name, SKImage Image)[] parts = [.. SmallPart.All.Select(part => (part.Name, Image: Paint(painter, part))).Where(part => !IsClear(part.Image))];
        var skyline = new Skyline(Width, Gap);
        SKPointI[] places = skyline.Place([.. parts.Select(part => part.Image.Info.Size)]);
        Image = Picture.Draw(Width, skyline.Height, canvas =>
        {
            for (int i = 0; i < parts.Length; i++)
            {
                using SKImage image = parts[i].Image;
                canvas.DrawImage(image, places[i], SKSamplingOptions.Default);
                sprites.Add((parts[i].Name, new PixelArea(places[i].X, skyline.Height - places[i].Y - image.Height, image.Width, image.Height), 0));
            }
        });
    }

    public SKImage Image { get; }

    /// <summary>The text that lies beside it. People are mostly drawn at half this size, or smaller.</summary>
    public byte[] Atlas => SpriteAtlasFile.Write(1, sprites, mipmapLevels: 2);

    /// <summary>The same without files.</summary>
    public SpriteAtlas ToAtlas()
    {
        var atlas = new SpriteAtlas();
        var page = new Texture(Image.Width, Image.Height);
        foreach ((string name, PixelArea area, _) in sprites) atlas.Add(new Sprite(page, area) { Name = name });
        return atlas;
    }

    private static SKImage Paint(SmallPainter painter, SmallPart part)
    {
        SKRect frame = part.Frame;
        int width = (int)MathF.Round(frame.Width * part.Pixels), height = (int)MathF.Round(frame.Height * part.Pixels);
        return Picture.Draw(width, height, canvas =>
        {
            canvas.Scale(width / frame.Width, height / frame.Height);
            canvas.Translate(-frame.Left, -frame.Top);
            part.Draw(painter, canvas);
        });
    }

    /// <summary>Not everybody has a skirt.</summary>
    private static bool IsClear(SKImage image)
    {
        using SKPixmap pixels = image.PeekPixels();
        return !pixels.GetPixelSpan().ContainsAnyExcept((byte)0);
    }
}
