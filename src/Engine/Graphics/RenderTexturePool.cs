namespace Velmo.Engine;

/// <summary>Targets that are needed for a moment. One that nobody asked for in a second is freed.</summary>
public sealed class RenderTexturePool
{
    private const int KeptFrames = 60;

    private readonly List<(RenderTexture Target, int Age)> free = [];

    internal int Count => free.Count;

    /// <summary>A target of this size and form. It may still hold an older picture. Give it back with <see cref="Return"/>.</summary>
    public RenderTexture Rent(int width, int height, TextureFormat format = TextureFormat.Rgba8, bool hasDepth = false)
    {
        for (int i = free.Count - 1; i >= 0; i--)
        {
            RenderTexture it = free[i].Target;
            if (it.Width != width || it.Height != height || it.Format != format || it.HasDepth != hasDepth) continue;
            free.RemoveAt(i);
            return it;
        }

        return new RenderTexture(width, height, format) { HasDepth = hasDepth, Name = "Temporary" };
    }

    public void Return(RenderTexture target)
    {
        if (!target.IsDestroyed) free.Add((target, 0));
    }

    internal void Age()
    {
        for (int i = free.Count - 1; i >= 0; i--)
        {
            (RenderTexture target, int age) = free[i];
            free[i] = (target, age + 1);
            if (age < KeptFrames) continue;
            target.DestroyImmediate();
            free.RemoveAt(i);
        }
    }
}
