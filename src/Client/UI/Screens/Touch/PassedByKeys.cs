namespace Velmo.UI;

/// <summary>On what a finger can touch, but the ring of the keys passes by: a tap on it does what one beside it does, or only makes somebody smile.</summary>
public sealed class PassedByKeys : Component;
