namespace Velmo.Engine;

/// <summary>Where something is written: for messages that lead to it.</summary>
internal readonly record struct TemplatePlace(string File, int Line)
{
    public TemplateException Error(string message) => new($"{File}({Line}): {message}");
}

/// <summary>A template cannot be loaded. The message names file, line and what is wrong there.</summary>
public sealed class TemplateException(string message) : FormatException(message);
