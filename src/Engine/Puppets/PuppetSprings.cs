namespace Velmo.Engine;

/// <summary>What swings on a figure, as its file "….json" says it.</summary>
public sealed class PuppetSprings
{
    public PuppetSpring[] springs = [];
}
