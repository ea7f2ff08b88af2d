using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>Draws through OpenGL 3.3. Lives on the thread that has the window's context.</summary>
public sealed unsafe partial class GraphicsDevice : IDisposable
{
    private readonly GL gl;
    private readonly ConcurrentQueue<(uint Name, Action<GL, uint> Delete)> leaving = new();
    private readonly Dictionary<ProgramVariant, ShaderProgram> programs = [];
    private readonly HashSet<ShaderPass> broken = [];
    private readonly MemoryAhead memoryAhead = new();
    private DrawStatistics counting = new();

    /// <param name="findFunction">Where a function of OpenGL lies, by name.</param>
    public GraphicsDevice(Func<string, nint> findFunction)
    {
        SystemMemory.KeepFreed();
        gl = GL.GetApi(findFunction);
        Name = gl.GetStringS(StringName.Renderer);
        DrawsInSoftware = Name.Contains("llvmpipe") || Name.Contains("softpipe") || Name.Contains("SwiftShader");
        gl.Enable(EnableCap.Blend);
        gl.Disable(EnableCap.Dither);

        // Some drivers compile something for the first picture with smaller copies. Only one side is a power of two, as in most atlases.
        var first = new Texture(4, 3) { MipmapLevels = 1 };
        first.Write(new byte[4 * 3 * 4]);
        Prepare(first);
        first.Gpu!.Free();
    }

    public string Name { get; }

    /// <summary>There is no graphics card behind it: each pixel costs more than a draw call.</summary>
    public bool DrawsInSoftware { get; set; }

    /// <summary>What the last whole frame took.</summary>
    public DrawStatistics Statistics { get; private set; } = new();

    /// <summary>Makes a texture ready to be drawn, as far as so many bytes go. Returns how many went.</summary>
    internal long Prepare(Texture texture, long most = long.MaxValue)
    {
        long sent = GpuOf(texture).Upload(texture, most);
        counting.TextureBytes += sent;
        return sent;
    }

    /// <summary>Whether a texture can be made without a wait for memory.</summary>
    internal bool HasMemoryFor(Texture texture) => texture.Gpu is not null || memoryAhead.Has(MemoryOf(texture));

    /// <summary>Puts a texture where a program reads it. None and destroyed ones are white.</summary>
    internal void Bind(Texture? texture, int unit)
    {
        texture = texture.OrNone() ?? Texture.White;
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (texture.IsUploaded && texture.Gpu?.Device == this) gl.BindTexture(TextureTarget.Texture2D, texture.Gpu.Name);
        else Prepare(texture);
    }

    internal void DeleteLater(uint name, Action<GL, uint> delete) => leaving.Enqueue((name, delete));

    internal void EndFrame()
    {
        DeleteLeft();
        if (DrawsInSoftware) memoryAhead.Refill();
        (Statistics, counting) = (counting, Statistics);
        counting.Clear();
    }

    /// <summary>Compiles a pass now, so that its first frame does not wait.</summary>
    internal ShaderProgram ProgramFor(in ProgramVariant variant)
    {
        if (programs.TryGetValue(variant, out ShaderProgram? program)) return program;
        try
        {
            program = new ShaderProgram(gl, variant);
        }
        catch (FormatException error) when (variant.Pass != Shader.Error.Passes[0])
        {
            if (broken.Add(variant.Pass)) Log.Error($"A pass of the shader \"{variant.Pass.Shader}\" does not compile. {error.Message}");
            program = ProgramFor(variant with { Pass = Shader.Error.Passes[0] });
        }

        return programs[variant] = program;
    }

    public void Dispose()
    {
        DeleteLeft();
        memoryAhead.Dispose();
        gl.Dispose();
    }

    /// <summary>With smaller copies or a target's depth. A graphics card has memory of its own.</summary>
    private long MemoryOf(Texture texture) => DrawsInSoftware ? 2L * texture.Width * texture.Height * texture.BytesPerPixel : 0;

    private void DeleteLeft()
    {
        while (leaving.TryDequeue(out (uint Name, Action<GL, uint> Delete) it)) it.Delete(gl, it.Name);
    }

    private GpuTexture GpuOf(Texture texture)
    {
        if (texture.Gpu?.Device == this) return texture.Gpu;
        if (texture == Texture.White) texture.Write([255, 255, 255, 255]); // It outlives the device that it was uploaded to.
        memoryAhead.Free(MemoryOf(texture));
        return texture.Gpu = new GpuTexture(this, gl, texture);
    }
}
