namespace Velmo.Engine;

/// <summary>
/// Filled when the component is made from a template: with the part of the same name, or with all parts of that name for an array. The
/// template cannot be loaded without such a part, unless the field may be null.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class PartAttribute : Attribute;
