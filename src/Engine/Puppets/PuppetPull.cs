namespace Velmo.Engine;

/// <summary>
/// A number that layers follow: the product of its dials. A laughing eye that shuts is "how far it is shut" times "how much it laughs".
/// </summary>
public sealed record PuppetPull(params PuppetDial[] Dials);
