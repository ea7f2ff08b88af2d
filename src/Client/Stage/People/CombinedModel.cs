namespace Velmo;

/// <summary>
/// One mesh with one picture of each kind, made of several. Everybody who wears the same shares it, so nothing is merged twice; it goes with the last of
/// them.
/// </summary>
internal sealed class CombinedModel : IDisposable
{
    private static readonly Dictionary<string, CombinedModel> Known = [];

    private readonly string name;
    private readonly Lazy<(Mesh Mesh, CombinedTextureInfo[] Pictures)> made;
    private int wearers;

    private CombinedModel(string name, ModelPiece[] pieces) =>
        (this.name, made) = (name, new(() => ModelUtility.Merge(pieces)));

    /// <summary>Merges when it is first asked for, on the thread that asks. Others wait for it.</summary>
    public Mesh Mesh => made.Value.Mesh;

    public CombinedTextureInfo[] Pictures => made.Value.Pictures;

    /// <summary>For one more wearer, who disposes of it in the end. From the main thread.</summary>
    /// <param name="name">The same for the same pieces; empty for what nobody shares.</param>
    public static CombinedModel Wear(string name, params ModelPiece[] pieces)
    {
        if (!Known.TryGetValue(name, out CombinedModel? combined))
        {
            combined = new CombinedModel(name, pieces);
            if (name.Length > 0) Known[name] = combined;
        }

        combined.wearers++;
        return combined;
    }

    /// <summary>On another thread, ahead of whoever asks.</summary>
    public void Merge() => _ = made.Value;

    public void Dispose()
    {
        if (--wearers > 0) return;
        Known.Remove(name);
        if (!made.IsValueCreated) return;
        Mesh.DestroyImmediate();
        foreach (CombinedTextureInfo picture in Pictures) picture.Texture.DestroyImmediate();
    }
}
