namespace Velmo.Engine;

/// <summary>Among the hooks of one kind lower numbers run first; equal ones in the order of creation. The default is 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class FrameOrderAttribute(int order) : Attribute
{
    public int Order { get; } = order;
}
