namespace Velmo.Engine;

/// <summary>Where the quads and styles of one thing lie in a kept draw list, so that it alone can be drawn again in their place.</summary>
internal readonly record struct DrawnPart(
    int FirstVertex, int EndVertex, int FirstStyle, int EndStyle, int FirstCommand, byte Clip, int ClipCount);
