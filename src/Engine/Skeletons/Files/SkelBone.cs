namespace Velmo.Engine;

/// <summary>Which turns and sizes a bone takes over from its parent.</summary>
public enum BoneTransformMode
{
    Normal,
    OnlyTranslation,
    NoRotationOrReflection,
    NoScale,
    NoScaleOrReflection,
}

/// <summary>A bone at rest, as its parent sees it. Degrees run against the clock, y points up.</summary>
public sealed class SkelBone
{
    public string? name;

    /// <summary>Its number. The first bone has none.</summary>
    public int parent;

    public float rotation;
    public float x;
    public float y;
    public float scaleX = 1;
    public float scaleY = 1;
    public float shearX;
    public float shearY;
    public float length;
    public int transformMode;
    public int color = -1;

    internal void Accept(SkelPass pass, bool isRoot)
    {
        pass.String(ref name);
        if (!isRoot) pass.Varint(ref parent);
        pass.Float(ref rotation);
        pass.Length(ref x);
        pass.Length(ref y);
        pass.Float(ref scaleX);
        pass.Float(ref scaleY);
        pass.Float(ref shearX);
        pass.Float(ref shearY);
        pass.Length(ref length);
        pass.Varint(ref transformMode);
        if (pass.IsNonessential) pass.Int(ref color);
    }
}
