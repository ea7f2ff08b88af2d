namespace Velmo.Engine;

/// <summary>Turns as its sources do, and stays where it is.</summary>
public sealed class RotationConstraint : Constraint;
