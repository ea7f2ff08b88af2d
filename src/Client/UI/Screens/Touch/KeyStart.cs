namespace Velmo;

/// <summary>Lies on what one most likely wants on a screen: there the ring of <see cref="KeyFinger"/> begins.</summary>
public sealed class KeyStart : Component;
