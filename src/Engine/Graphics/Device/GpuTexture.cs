/*
 * Creates a texture's memory and settings on the card, then fills it bit by bit. The constructor
 * fixes size, format and filters and clears the memory where needed. Upload sends the waiting
 * areas of pixels under a limit of bytes and notes its progress in them, so that a later call goes
 * on where this one stopped. Both take the pixel layout from FormatOf.
 */
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>A texture on the graphics card.</summary>
internal sealed unsafe class GpuTexture : GpuHandle
{
    /// <summary>
    /// Zeros that all textures share for clearing; they are only read.
    /// </summary>
    private static readonly byte[] Nothing = new byte[1 << 20];

    private readonly GL gl;

    public GpuTexture(GraphicsDevice device, GL gl, Texture texture) : base(
        device, gl.GenTexture(), static (gl, name) => gl.DeleteTexture(name), (long)texture.Width * texture.Height * texture.BytesPerPixel)
    {
        this.gl = gl;
        (InternalFormat inside, PixelFormat format, PixelType type) = FormatOf(texture.Format);
        gl.BindTexture(TextureTarget.Texture2D, Name);

        // First, so that the driver knows how many sizes of the picture there will be.
        TextureWrapMode wrap = texture.IsRepeating ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge;
        Set(TextureParameterName.TextureWrapS, (int)wrap);
        Set(TextureParameterName.TextureWrapT, (int)wrap);
        Set(TextureParameterName.TextureMagFilter, (int)(texture.IsSmooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest));
        TextureMinFilter plain = texture.IsSmooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest;
        // With mipmaps the smaller sizes are blended even if the texture is not smooth; IsSmooth
        // then decides only how it is enlarged.
        Set(TextureParameterName.TextureMinFilter, (int)(texture.MipmapLevels > 0 ? TextureMinFilter.LinearMipmapLinear : plain));
        Set(TextureParameterName.TextureMaxLevel, texture.MipmapLevels);

        // Rows follow each other without padding. At the default of 4, a row of 5 bytes would be
        // read as if it took 8.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        gl.TexImage2D(TextureTarget.Texture2D, 0, inside, (uint)texture.Width, (uint)texture.Height, 0, format, type, null);
        // A render texture, or one that has a whole picture, is not cleared first.
        if (texture is not RenderTexture && texture.WholePicture is null) Empty(texture, format, type);

        if (texture.Format is not (TextureFormat.R8 or TextureFormat.R16)) return;

        // Drawn as a picture, a glyph or mask is white and as opaque as its byte says.
        Set(TextureParameterName.TextureSwizzleG, (int)GLEnum.Red);
        Set(TextureParameterName.TextureSwizzleB, (int)GLEnum.Red);
        Set(TextureParameterName.TextureSwizzleA, (int)GLEnum.Red);
    }

    /// <summary>Sends what waits, up to so many bytes and at least one row. Returns how many went.</summary>
    public long Upload(Texture texture, long most = long.MaxValue)
    {
        if (texture.IsUploaded) return 0;
        gl.BindTexture(TextureTarget.Texture2D, Name);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        (_, PixelFormat format, PixelType type) = FormatOf(texture.Format);
        long sent = 0;
        int done = 0;
        // By reference, so that the count of sent rows is kept for the next call.
        foreach (ref Texture.Pixels pixels in texture.Waiting)
        {
            if (sent >= most) break;
            int row = pixels.Area.Width * texture.BytesPerPixel;
            // With a limit of 1000 and rows of 400 bytes, 2 rows go. The next area still sends 1,
            // for 1200 in all. An area must have width and unsent rows, or the division or Clamp
            // throws.
            int rows = (int)Math.Clamp((most - sent) / row, 1, pixels.Area.Height - pixels.Sent);
            fixed (byte* first = &pixels.Rows[pixels.Sent * row])
            {
                int y = pixels.Area.Y + pixels.Sent;
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, pixels.Area.X, y, (uint)pixels.Area.Width, (uint)rows, format, type, first);
            }

            sent += (long)rows * row;
            pixels.Sent += rows;
            // An area that is not finished stays waiting, and those behind it wait too.
            if (pixels.Sent < pixels.Area.Height) break;
            done++;
        }

        texture.Uploaded(done);
        // Mipmaps are made from the full picture, so they wait until its last row is there.
        if (texture.MipmapLevels > 0 && texture.IsUploaded) gl.GenerateMipmap(TextureTarget.Texture2D);
        return sent;
    }

    /// <summary>Fresh memory on the card holds anything; an empty texture is transparent.</summary>
    private void Empty(Texture texture, PixelFormat format, PixelType type)
    {
        // A texture 1024 wide with 4 bytes per pixel gets 256 rows at a time; a height of 600
        // takes 256, 256 and 88. One row has to fit into the zeros.
        int rows = Nothing.Length / (texture.Width * texture.BytesPerPixel);
        fixed (byte* pixels = Nothing)
        {
            for (int y = 0; y < texture.Height; y += rows)
                gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, y, (uint)texture.Width, (uint)Math.Min(rows, texture.Height - y), format, type, pixels);
        }
    }

    private static (InternalFormat Inside, PixelFormat Format, PixelType Type) FormatOf(TextureFormat format) => format switch
    {
        TextureFormat.R8 => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
        TextureFormat.R16 => (InternalFormat.R16, PixelFormat.Red, PixelType.UnsignedShort),
        TextureFormat.RgbaHalf => (InternalFormat.Rgba16f, PixelFormat.Rgba, PixelType.HalfFloat),
        _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
    };

    /// <summary>
    /// Applies to the texture bound at the moment, so the constructor binds it first.
    /// </summary>
    private void Set(TextureParameterName name, int value) => gl.TexParameter(TextureTarget.Texture2D, name, value);
}
