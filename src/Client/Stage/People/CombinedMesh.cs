namespace Velmo;

/// <summary>Keeps what was made for one person alone, and lets go of it with them.</summary>
internal sealed class CombinedMesh : Component
{
    public EngineObject[] Parts { get; set; } = [];

    protected override void OnDestroyed()
    {
        foreach (EngineObject part in Parts) part.DestroyImmediate();
    }
}
