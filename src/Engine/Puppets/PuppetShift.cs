namespace Velmo.Engine;

/// <summary>Moves vertices along ways of their own, as far as the pull says: 1 is the whole way.</summary>
public sealed record PuppetShift(int Pull, params Vector2[] Ways) : PuppetBend;
