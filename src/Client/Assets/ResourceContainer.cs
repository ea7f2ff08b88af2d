namespace Velmo;

/// <summary>Assets that a scene brings along.</summary>
public class ResourceContainer : Component
{
    public EngineObject[] UseResources { get; set; } = [];

    /// <summary>None when there are fewer.</summary>
    public EngineObject? GetResource(int index) => UseResources.ElementAtOrDefault(index);

    public EngineObject? GetResource(string resourceName) => Array.Find(UseResources, resource => resource.Name == resourceName);

    /// <summary>Lets go of them for every holder.</summary>
    public virtual void Unload()
    {
        foreach (EngineObject resource in UseResources) resource.Destroy();
        RemoveReferences();
    }

    public void RemoveReferences() => UseResources = [];
}
