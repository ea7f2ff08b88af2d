using System.Runtime.InteropServices;
using SkiaSharp;

namespace Velmo.Engine;

/// <summary>Reads picture files (PNG, JPEG, WebP) into textures and writes PNG. Can be called from any thread.</summary>
public static class PictureFile
{
    /// <summary>Of a side. No larger picture gets any memory.</summary>
    private const int LargestSize = 4096;

    /// <summary>A damaged picture is reported and shows as a glaring pattern.</summary>
    /// <param name="name">Of the file, for the texture and the log.</param>
    public static Texture Read(ReadOnlySpan<byte> file, string name, int mipmapLevels = 0)
    {
        using SKBitmap? picture = Decode(file);
        if (picture is null)
        {
            Log.Error($"The picture \"{name}\" is damaged, too large or of an unknown kind");
            return CreatePlaceholder(name);
        }

        var texture = new Texture(picture.Width, picture.Height) { Name = name, MipmapLevels = mipmapLevels };
        texture.Take(Flip(picture.GetPixelSpan(), picture.RowBytes));
        return texture;
    }

    /// <param name="pixels">Four bytes each, colours multiplied by their opacity, the lowest row first.</param>
    public static byte[] WritePng(ReadOnlySpan<byte> pixels, int width, int height)
    {
        using var picture = new SKBitmap(InfoOf(width, height));
        Flip(pixels, width * 4).CopyTo(picture.GetPixelSpan());
        using SKData file = picture.Encode(SKEncodedImageFormat.Png, 100);
        return file.ToArray();
    }

    private static SKImageInfo InfoOf(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    private static SKBitmap? Decode(ReadOnlySpan<byte> file)
    {
        using SKData data = SKData.CreateCopy(file);
        using SKCodec? codec = SKCodec.Create(data);
        if (codec is not { Info: { Width: > 0 and <= LargestSize, Height: > 0 and <= LargestSize } }) return null;
        var picture = new SKBitmap(InfoOf(codec.Info.Width, codec.Info.Height));
        if (codec.GetPixels(picture.Info, picture.GetPixels()) == SKCodecResult.Success) return picture;
        picture.Dispose();
        return null;
    }

    /// <summary>Files begin at the top, textures at the bottom.</summary>
    private static byte[] Flip(ReadOnlySpan<byte> rows, int length)
    {
        byte[] flipped = GC.AllocateUninitializedArray<byte>(rows.Length);
        for (int from = 0, to = rows.Length - length; to >= 0; from += length, to -= length)
            rows.Slice(from, length).CopyTo(flipped.AsSpan(to));
        return flipped;
    }

    private static Texture CreatePlaceholder(string name)
    {
        const int size = 64, square = 8;
        uint[] pixels = new uint[size * size];
        for (int i = 0; i < pixels.Length; i++)
            pixels[i] = ((i % size / square + i / size / square) & 1) == 0 ? 0xFFFF00FF : 0xFF000000;
        var texture = new Texture(size, size) { Name = name, IsSmooth = false };
        texture.Write(MemoryMarshal.AsBytes(pixels.AsSpan()));
        return texture;
    }
}
