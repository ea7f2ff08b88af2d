namespace Velmo.Engine;

/// <summary>Something that can be asked of a figure, such as how far it turns its head.</summary>
/// <param name="Rest">Where it is in every frame until somebody says otherwise.</param>
public sealed record PuppetParameter(string Id, float Min, float Max, float Rest);
