using System.Text;

namespace Velmo.Engine;

/// <summary>Shaders that are needed together. A text names them, one in each line, and after the name perhaps their only <see cref="ShaderUse"/>.</summary>
public sealed class ShaderVariantCollection(params (Shader Shader, ShaderUse Use)[] variants) : EngineObject
{
    public const string Extension = ".shaders";

    private int warm;

    public bool IsWarmedUp => warm >= variants.Length;

    public static ShaderVariantCollection Read(string name, byte[] data) => new([
        .. Encoding.UTF8.GetString(data).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(static line => line.Split(' ')).Select(static words => (Shader.Find(words[0]), words.Length > 1 ? Enum.Parse<ShaderUse>(words[1], ignoreCase: true) : default)),
    ]) { Name = name };

    /// <summary>Compiles them all, so that no later frame waits for one.</summary>
    public void WarmUp()
    {
        while (!IsWarmedUp) WarmUpNext();
    }

    /// <summary>Compiles one more, for whoever has time between frames.</summary>
    public void WarmUpNext()
    {
        if (IsWarmedUp) return;
        (Shader shader, ShaderUse use) = variants[warm++];
        GameLoop.Current.Graphics.WarmUp(shader, use: use);
    }
}
