namespace Velmo;

/// <summary>Something on a page that cannot be played.</summary>
/// <param name="Line">Of the file, from 1.</param>
public readonly record struct ScriptFault(int Line, string Text);
