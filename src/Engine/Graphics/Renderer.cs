namespace Velmo.Engine;

/// <summary>A component that cameras draw: sprites, canvases, world text, lines, meshes, particles.</summary>
public abstract class Renderer : Component
{
    private Material? ownMaterial;

    /// <summary>The layer in the cameras' one order; see <see cref="SortingLayers"/>.</summary>
    public int SortingLayer { get; set; }

    /// <summary>The place within the layer: higher numbers lie in front.</summary>
    public int SortingOrder { get; set; }

    /// <summary>The material as its other users have it too: a change to its values shows on all. None is the default one.</summary>
    public Material? SharedMaterial { get; set; }

    /// <summary>This renderer's own material. The first touch makes a copy of the shared one.</summary>
    public Material Material
    {
        get
        {
            if (ownMaterial is null || ownMaterial != SharedMaterial)
                SharedMaterial = ownMaterial = SharedMaterial?.Copy() ?? new Material(Shader.Default);
            return ownMaterial;
        }
        set => SharedMaterial = ownMaterial = value;
    }

    /// <summary>Values of this renderer alone, before those of its material. Several owners may each set their names.</summary>
    public ShaderValues? Values { get; set; }

    /// <summary>Just before a camera draws it: the last chance to turn it towards that camera, or to change its values for it alone.</summary>
    public event Action<Camera>? Drawing;

    /// <summary>
    /// Adds to what <paramref name="camera"/> draws in this frame. The list's order already stands at this renderer's place.
    /// </summary>
    protected internal abstract void Draw(DrawList list, Camera camera);

    internal void Prepare(Camera camera) => Drawing?.Invoke(camera);

    private protected override void OnActiveChanged(bool isActive) => GameLoop.Current.Graphics.Renderers.SetActive(this, isActive);
}
