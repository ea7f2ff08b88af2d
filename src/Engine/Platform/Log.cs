namespace Velmo.Engine;

public enum LogKind
{
    Information, Warning, Error, Exception,
}

/// <summary>What a line says, where it came from and how grave it is.</summary>
public readonly record struct LogLine(string Text, string Stack, LogKind Kind);

/// <summary>The engine's log. Can be called from any thread.</summary>
public static class Log
{
    private static int errors;

    /// <summary>Hears every line, on the thread that wrote it. With the switch off, nothing.</summary>
    public static event Action<LogLine>? Written;

    public static bool IsOn { get; set; } = true;

    /// <summary>Lines that are less grave are heard by nobody.</summary>
    public static LogKind Filter { get; set; }

    /// <summary>Errors and exceptions since the start, also those written while the switch was off.</summary>
    public static int Errors => Volatile.Read(ref errors);

    public static void Info(string text) => Write(text, "", LogKind.Information);

    public static void Warning(string text) => Write(text, "", LogKind.Warning);

    public static void Error(string text) => Write(text, Environment.StackTrace, LogKind.Error);

    /// <param name="where">What was going on, for whoever reads the line.</param>
    public static void Exception(Exception error, string where = "") =>
        Write(where.Length == 0 ? $"{error.GetType().Name}: {error.Message}" : $"{where}: {error.GetType().Name}: {error.Message}",
            error.ToString(), LogKind.Exception);

    private static void Write(string text, string stack, LogKind kind)
    {
        if (kind >= LogKind.Error) Interlocked.Increment(ref errors);
        if (IsOn && kind >= Filter) Written?.Invoke(new LogLine(text, stack, kind));
    }
}
