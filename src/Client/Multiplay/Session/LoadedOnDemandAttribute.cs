namespace Velmo.Multiplay;

/// <summary>Stands on large programs that are loaded when somebody first wants to play with others. Nothing compiles it before.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class LoadedOnDemandAttribute : Attribute;
