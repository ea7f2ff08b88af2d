namespace Velmo;

/// <summary>A page that a signed-in player sees: all tables, bundles and data of the player are there.</summary>
public abstract class SignedInPage : GalleryPage;
