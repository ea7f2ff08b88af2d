namespace Velmo.Engine;

/// <summary>How a layer meets what lies below it.</summary>
public enum PuppetBlend : byte
{
    Cover,
    Add,
    Multiply,
}
