namespace Velmo.Engine;

/// <summary>Goes and turns with its sources as if it were placed under them.</summary>
public sealed class ParentConstraint : Constraint
{
    private protected override bool MovesPlace => true;
}
