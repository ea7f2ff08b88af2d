namespace Velmo.Engine;

/// <summary>A sign that animations can give, with what it says unless they say otherwise.</summary>
public sealed class SkelEvent
{
    public string? name;
    public int intValue;
    public float floatValue;
    public string? stringValue;

    internal void Accept(SkelPass pass)
    {
        pass.String(ref name);
        pass.SignedVarint(ref intValue);
        pass.Float(ref floatValue);
        pass.String(ref stringValue);
    }
}
