using System.Text;

namespace Velmo.Engine;

/// <summary>Shaders that are needed together. A text names them, one in each line.</summary>
public sealed class ShaderVariantCollection(params Shader[] shaders) : EngineObject
{
    public const string Extension = ".shaders";

    public bool IsWarmedUp { get; private set; }

    public static ShaderVariantCollection Read(string name, byte[] data) =>
        new([.. Encoding.UTF8.GetString(data).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries).Select(Shader.Find)]) { Name = name };

    /// <summary>Compiles them all, so that no later frame waits for one.</summary>
    public void WarmUp()
    {
        foreach (Shader shader in shaders) GameLoop.Current.Graphics.WarmUp(shader);
        IsWarmedUp = true;
    }
}
