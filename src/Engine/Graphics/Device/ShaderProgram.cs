/*
 * Compiles and links one ProgramVariant, lists the uniforms that the driver reports, and fills
 * them before each draw. The constructor puts the shared code and that of the pass together, and
 * FindUniforms gives samplers their texture units for good. Afterwards a caller calls Use and then
 * Apply, since uniforms go to the program in use. Apply remembers the blocks and versions that it
 * sent last and skips the numbers if nothing has changed.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Velmo.Engine;

/// <summary>A compiled pass, and the values that it asks for.</summary>
internal sealed unsafe class ShaderProgram
{
    /// <summary>
    /// Units below this one are for the textures of a batch, and those above it for the other
    /// textures that a pass asks for.
    /// </summary>
    public const int StylesUnit = Batcher.MostTextures;

    /// <summary>
    /// GLSL wants the version before any other code, so it leads both sources.
    /// </summary>
    private const string Version = "#version 330 core\n";
    private const string CameraProjection = "vec4 project(vec4 world) { return _ViewProjection * world; }\n";

    private static readonly string CornersCode = Shader.ReadText(typeof(Shader).Assembly, "Corners.glsl");
    private static readonly string PixelsCode = Shader.ReadText(typeof(Shader).Assembly, "Pixels.glsl");

    private readonly GL gl;
    private readonly uint name;
    private readonly List<Uniform> uniforms = [];
    /// <summary>
    /// The numbers are the versions of the engine, renderer, material and global blocks. It starts
    /// without a global block, so the first Apply sends everything.
    /// </summary>
    private (ShaderValues? Renderer, ShaderValues? Material, ShaderValues? Global, int, int, int, int) applied;

    /// <exception cref="FormatException">The driver refuses the code; the message says why.</exception>
    public ShaderProgram(GL gl, in ProgramVariant variant)
    {
        this.gl = gl;
        // The test looks at the bare text: a pass whose Corners contain this anywhere gets no
        // default projection.
        string corners = variant.Pass.Corners.Contains("project(") ? variant.Pass.Corners : CameraProjection + variant.Pass.Corners;
        uint vertex = Compile(ShaderType.VertexShader, Version + variant.Defines + CornersCode + corners);
        uint fragment = Compile(ShaderType.FragmentShader, Version + variant.Defines + PixelsCode + variant.Pass.Pixels);
        name = gl.CreateProgram();
        gl.AttachShader(name, vertex);
        gl.AttachShader(name, fragment);
        gl.LinkProgram(name);
        // OpenGL keeps an attached shader until its program goes, so this only gives up our hold
        // on it.
        gl.DeleteShader(vertex);
        gl.DeleteShader(fragment);
        // The same exception as from Compile, so ProgramFor turns either failure into the error
        // shader.
        if (gl.GetProgram(name, ProgramPropertyARB.LinkStatus) == 0) throw new FormatException(gl.GetProgramInfoLog(name).Trim());
        FindUniforms();
    }

    public void Use() => gl.UseProgram(name);

    /// <summary>Hands over each value from the first block that has it.</summary>
    public void Apply(GraphicsDevice device, ShaderValues engine, ShaderValues? renderer, ShaderValues? material, ShaderValues global)
    {
        // Numbers stay with the program until they change; textures are bound anew each time.
        var wanted = (renderer, material, global, engine.Version, renderer?.Version ?? 0, material?.Version ?? 0, global.Version);
        bool hasNumbers = wanted == applied;
        applied = wanted;
        foreach (ref readonly Uniform uniform in CollectionsMarshal.AsSpan(uniforms))
        {
            // Units are shared by all programs, so another draw may have bound something else
            // here. A texture that no block has becomes white in Bind.
            if (uniform.Unit >= 0)
            {
                Texture? texture = renderer?.Texture(uniform.Name) ?? material?.Texture(uniform.Name) ?? global.Texture(uniform.Name);
                device.Bind(texture, uniform.Unit);
                continue;
            }

            if (hasNumbers) continue;
            // An empty span means that the block lacks the value, and the next one is asked:
            // engine, renderer, material, then global.
            ReadOnlySpan<float> value = engine.Numbers(uniform.Name);
            if (value.IsEmpty && renderer is not null) value = renderer.Numbers(uniform.Name);
            if (value.IsEmpty && material is not null) value = material.Numbers(uniform.Name);
            if (value.IsEmpty) value = global.Numbers(uniform.Name);
            // Missing and too short values both end here, so Send can't read past the end. Two
            // floats for a vec4 are dropped whole, not filled up.
            if (value.Length < uniform.Floats) value = uniform.Default;
            Send(uniform, value);
        }
    }

    private void Send(in Uniform uniform, ReadOnlySpan<float> value)
    {
        fixed (float* first = value)
        {
            uint count = (uint)uniform.Count;
            switch (uniform.Type)
            {
                case UniformType.Float: gl.Uniform1(uniform.Location, count, first); break;
                case UniformType.FloatVec2: gl.Uniform2(uniform.Location, count, first); break;
                case UniformType.FloatVec3: gl.Uniform3(uniform.Location, count, first); break;
                case UniformType.FloatVec4: gl.Uniform4(uniform.Location, count, first); break;
                case UniformType.FloatMat4: gl.UniformMatrix4(uniform.Location, count, false, first); break;
                // Whole numbers and switches are kept as floats and cut off here: 2.9 arrives as
                // 2. Only the first element is sent.
                default: gl.Uniform1(uniform.Location, (int)*first); break;
            }
        }
    }

    private uint Compile(ShaderType type, string code)
    {
        uint shader = gl.CreateShader(type);
        gl.ShaderSource(shader, code);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) != 0) return shader;
        string reason = gl.GetShaderInfoLog(shader).Trim();
        gl.DeleteShader(shader);
        throw new FormatException(reason);
    }

    private void FindUniforms()
    {
        // Uniform1 below writes to the program in use.
        gl.UseProgram(name);
        int unit = StylesUnit + 1;
        int count = gl.GetProgram(name, ProgramPropertyARB.ActiveUniforms);
        for (uint i = 0; i < count; i++)
        {
            string uniform = gl.GetActiveUniform(name, i, out int size, out UniformType type);
            int location = gl.GetUniformLocation(name, uniform);
            // Arrays are reported as "name[0]", while the value blocks know them by the bare name.
            uniform = uniform.Replace("[0]", "");
            switch (uniform)
            {
                // These and the slots get a fixed unit and stay out of the list, so Apply leaves
                // them alone; the drawing code binds their textures.
                case "_MainTex": gl.Uniform1(location, 0); continue;
                case "_Styles": gl.Uniform1(location, StylesUnit); continue;
            }

            if (uniform.StartsWith("_Slot", StringComparison.Ordinal))
            {
                // Only the last digit counts: "_Slot3" reads unit 3.
                gl.Uniform1(location, uniform[^1] - '0');
                continue;
            }

            bool isTexture = type is UniformType.Sampler2D;
            if (isTexture) gl.Uniform1(location, unit);
            // For an array, size is its length, so a vec4[3] takes 12 floats.
            int floats = size * type switch
            {
                UniformType.FloatVec2 => 2, UniformType.FloatVec3 => 3, UniformType.FloatVec4 => 4, UniformType.FloatMat4 => 16, _ => 1,
            };
            // What the uniform gets when no block has a fitting value: zeros, apart from the two
            // cases below.
            float[] start = new float[floats];
            if (uniform.EndsWith("_ST", StringComparison.Ordinal)) start[0] = start[1] = 1; // Scale 1, offset 0.
            if (uniform == "_CutOff") start[0] = 0.5f;
            uniforms.Add(new Uniform(uniform, location, type, size, floats, isTexture ? unit++ : -1, start));
        }
    }

    /// <summary>
    /// Count is in array elements and Floats in single numbers over all of them. Unit is −1 for
    /// anything that isn't a texture.
    /// </summary>
    private readonly record struct Uniform(
        ValueName Name, int Location, UniformType Type, int Count, int Floats, int Unit, float[] Default);
}
