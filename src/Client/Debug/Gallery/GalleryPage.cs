using Velmo.Engine;

namespace Velmo;

/// <summary>
/// A page of the <see cref="Gallery"/>. Derive from it, name the class "…Page" and put a template of the same name beside it: nothing else
/// lists it.
/// </summary>
public abstract class GalleryPage : Component;
