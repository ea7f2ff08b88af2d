namespace Velmo.Engine;

/// <summary>Turns vertices around a point by so many degrees, clockwise.</summary>
/// <param name="Middle">Where the joint lies at rest.</param>
/// <param name="Shares">How much of the turn each vertex takes: from 0 to 1 over the soft part of a joint.</param>
public sealed record PuppetJoint(int Pull, Vector2 Middle, params float[] Shares) : PuppetBend;
