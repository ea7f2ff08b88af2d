/*
 * Gives Model2DShadeTreeEffect a material and the two light values that its OnSetup writes there.
 */
namespace Velmo;

/// <summary>In a forest.</summary>
public sealed class Model2DShadeTreeController : Model2DShadeTreeEffect
{
    protected override string MaterialPath => "Model2D/Materials/Model2DShadeTree";

    protected override float BlackValue => 0.65f;

    protected override float ShineValue => 0.45f;
}
