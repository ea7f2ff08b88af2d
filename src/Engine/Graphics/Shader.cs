using System.Collections.Concurrent;
using System.Reflection;

namespace Velmo.Engine;

/// <summary>A way to paint, found by name, with numbered passes.</summary>
public sealed class Shader
{
    private static readonly ConcurrentDictionary<string, Shader> Known = [];
    private static readonly ConcurrentDictionary<string, bool> Missing = [];

    static Shader()
    {
        AddAll(typeof(Shader).Assembly);
        Default = Known["Velmo/Default"];
        Error = Known["Velmo/Error"];
    }

    private string text = "";

    private Shader(string name) => Name = name;

    /// <summary>Paints pictures, shapes and text. Everything without a material of its own uses it.</summary>
    public static Shader Default { get; }

    /// <summary>A glaring pattern in place of a shader that is missing or broken.</summary>
    public static Shader Error { get; }

    public string Name { get; }

    public IReadOnlyList<ShaderPass> Passes { get; private set; } = [];

    /// <summary>The shader of this name. An unknown one is reported once and shows as <see cref="Error"/>.</summary>
    public static Shader Find(string name)
    {
        if (Known.TryGetValue(name, out Shader? shader)) return shader;
        if (Missing.TryAdd(name, true)) Log.Error($"There is no shader named \"{name}\"");
        return Error;
    }

    /// <summary>Makes a shader known by its name. One that had it becomes the new one, for all who paint with it.</summary>
    public static Shader Add(string name, string text)
    {
        if (Known.TryGetValue(name, out Shader? known) && known.text == text) return known;
        ShaderPass[] passes;
        try
        {
            passes = ShaderPass.Parse(name, text);
        }
        catch (FormatException error)
        {
            Log.Error($"The shader \"{name}\" cannot be read. {error.Message}");
            passes = [.. Error.Passes];
        }

        known ??= Known[name] = new Shader(name);
        (known.text, known.Passes) = (text, passes);
        return known;
    }

    /// <summary>For developers: takes shaders from the folder of their sources, in place of those that are embedded.</summary>
    public static void ReadFrom(string folder)
    {
        foreach (string file in Sources.In(folder, "*.glsl")) Add($"Velmo/{Path.GetFileNameWithoutExtension(file)}", File.ReadAllText(file));
    }

    /// <summary>Makes the shaders inside a program known: a resource "shaders/Velmo/Blur" becomes "Velmo/Blur".</summary>
    public static void AddAll(Assembly assembly)
    {
        const string folder = "shaders/";
        foreach (string resource in assembly.GetManifestResourceNames())
            if (resource.StartsWith(folder, StringComparison.Ordinal)) Add(resource[folder.Length..], ReadText(assembly, resource));
    }

    internal static string ReadText(Assembly assembly, string resource)
    {
        using var reader = new StreamReader(assembly.GetManifestResourceStream(resource)!);
        return reader.ReadToEnd();
    }
}
