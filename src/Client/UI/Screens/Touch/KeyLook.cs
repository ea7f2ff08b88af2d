namespace Velmo;

/// <summary>The child of a control that one sees, where fingers may miss it by more: the ring of <see cref="KeyFinger"/> lies round this.</summary>
public sealed class KeyLook : Component;
