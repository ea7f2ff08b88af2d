using Velmo.Engine;

namespace Velmo;

/// <summary>
/// A page of the <see cref="Gallery"/>. Derive from it, name the class "…Page", and put the template beside it: nothing else lists it.
/// </summary>
public abstract class GalleryPage : Component
{
    /// <summary>What stands above it.</summary>
    public virtual string Title => GetType().Name[..^"Page".Length];

    /// <summary>Puts it into the state that a picture of it shows, a second after it was opened.</summary>
    public virtual void Pose()
    {
    }
}
