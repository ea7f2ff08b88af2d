namespace Velmo;

/// <summary>Lies on what one most likely wants on a screen: there the ring of <see cref="KeyFinger"/> begins, and stays after a tap that has opened more beside it.</summary>
public sealed class KeyStart : Component;
