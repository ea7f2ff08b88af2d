using System.Text;

namespace Velmo.Engine;

/// <summary>Shaders that are needed together. A text names them, one in each line, and after the name perhaps their only <see cref="ShaderUse"/>.</summary>
public sealed class ShaderVariantCollection(params (Shader Shader, ShaderUse Use)[] variants) : EngineObject
{
    public const string Extension = ".shaders";

    public bool IsWarmedUp { get; private set; }

    public static ShaderVariantCollection Read(string name, byte[] data) => new([
        .. Encoding.UTF8.GetString(data).Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Select(static line => line.Split(' ')).Select(static words => (Shader.Find(words[0]), words.Length > 1 ? Enum.Parse<ShaderUse>(words[1], ignoreCase: true) : default)),
    ]) { Name = name };

    /// <summary>Compiles them all, so that no later frame waits for one.</summary>
    public void WarmUp()
    {
        foreach ((Shader shader, ShaderUse use) in variants) GameLoop.Current.Graphics.WarmUp(shader, use: use);
        IsWarmedUp = true;
    }
}
