namespace System.Security;

/// <summary>
/// Tells the runtime that a method looks at its caller, so that the caller is never merged into its own caller.
/// The compiler and the runtime know this attribute by its name; without it an optimised build logs the wrong method.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class DynamicSecurityMethodAttribute : Attribute;
