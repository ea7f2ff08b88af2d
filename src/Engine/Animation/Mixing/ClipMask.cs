namespace Velmo.Engine;

/// <summary>The parts of an object that a layer may move, each with all below it.</summary>
/// <param name="paths">As tracks name them.</param>
public sealed class ClipMask(params string[] paths)
{
    private readonly Dictionary<string, bool> known = [];

    public bool Includes(string path) => known.TryGetValue(path, out bool isIn) ? isIn : known[path] = Find(path);

    /// <summary>Apart: each frame asks for what is known.</summary>
    private bool Find(string path) => paths.Any(part => path == part || path.StartsWith($"{part}/", StringComparison.Ordinal));
}
