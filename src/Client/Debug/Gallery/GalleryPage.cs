namespace Velmo;

/// <summary>
/// A page of the <see cref="Gallery"/>. Derive from it and name the class "…Page": nothing else lists it. What it shows beside the game's own
/// screens and dialogs stands in a template of the same name.
/// </summary>
public abstract class GalleryPage : Component
{
    /// <summary>What it is about has been opened.</summary>
    public virtual bool IsReady => true;
}
