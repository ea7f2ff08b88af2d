namespace Velmo;

/// <summary>The header with all of its parts, over the common background.</summary>
public sealed class HeaderPage : MenuPage;
