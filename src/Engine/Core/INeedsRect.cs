namespace Velmo.Engine;

/// <summary>Marks components that only objects with a rectangle can have.</summary>
internal interface INeedsRect;
