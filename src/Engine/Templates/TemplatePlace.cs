namespace Velmo.Engine;

/// <summary>Where something is written: for messages that lead to it.</summary>
public readonly record struct TemplatePlace(string File, int Line)
{
    internal TemplateException Error(string message) => new($"{this}: {message}");

    public override string ToString() => $"{File}({Line})";
}

/// <summary>A template cannot be loaded. The message names file, line and what is wrong there.</summary>
public sealed class TemplateException(string message) : FormatException(message);
