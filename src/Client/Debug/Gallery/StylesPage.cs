namespace Velmo;

/// <summary>Text roles, grounds, colours and the shapes of buttons.</summary>
public sealed class StylesPage : GalleryPage;
