namespace Velmo;

/// <summary>Something that an avatar can have, with the marks that it bears in a list.</summary>
public class AvatarThing(AvatarKind kind, int id)
{
    public AvatarKind Kind => kind;

    public int Id => id;

    /// <summary>The number by which the player's history knows it.</summary>
    public virtual int SeenId => id;

    public UserResource Resource { get; } = kind.Resource(id);

    public string Name => UserResourceFactory.GetResourceName(Resource);

    public bool IsSelected { get; set; }

    /// <summary>It has a tick: it is worn, at hand, or sold out.</summary>
    public bool IsTicked { get; set; }

    public bool IsNew { get; set; }

    public void TryOn(UIParts3DAvatarViewer viewer) => kind.TryOn(viewer, id);
}
