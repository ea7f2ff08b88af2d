namespace Velmo.Engine;

/// <summary>One way in which the vertices of a layer follow pulls.</summary>
public abstract record PuppetBend;
