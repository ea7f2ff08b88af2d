using System.Diagnostics;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Security;

namespace Kt;

public delegate void OutputLogDelegateFormat(LogFilterType filterType, string formatMessage, object?[] args);

public delegate void OutputLogDelegate(LogFilterType filterType, string formatMessage);

public delegate void OutputErrorDelegate(string formatMessage, object?[] args);

/// <summary>The one way to the log. Names the method that wrote each error and warning.</summary>
public static class LogUtility
{
    private const string ErrorColor = "#FF0000";
    private const string WarningColor = "#FF8000";

    // Frames between GetErrorPrefix and the method that logs: the log operation, then its caller.
    private const int CallerOfLog = 2;

    public static uint CurrentFilter = uint.MaxValue;

    public static readonly Dictionary<LogFilterType, OutputLogDelegateFormat> logProcessMapFormat = [];
    public static readonly Dictionary<LogFilterType, OutputLogDelegate> logProcessMap = [];

    /// <summary>Called after every logged exception.</summary>
    public static Action<Exception>? OnException;

    /// <summary>Called after every logged error, with the message as the caller gave it.</summary>
    public static OutputErrorDelegate? OnError;

    /// <summary>Takes the finished lines; set by <see cref="CommonLibrary.Start"/>.</summary>
    public static Action<LogChannel, string> Output = WriteToConsole;

    public static string SETTING_FILE_PATH => DataFolders.PersistentData + "/logSettings";

    [DynamicSecurityMethod, MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogError(string formatMessage, params object?[] args)
    {
        Write(LogChannel.Error, GetErrorPrefix(CallerOfLog, ErrorColor) + Format(formatMessage, args));
        OnError?.Invoke(formatMessage, args);
    }

    public static void LogErrorNoPrefix(string formatMessage, params object?[] args)
    {
        Write(LogChannel.Error, Format(formatMessage, args));
        OnError?.Invoke(formatMessage, args);
    }

    [DynamicSecurityMethod, MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogWarning(string formatMessage, params object?[] args)
    {
        Write(LogChannel.Warning, GetErrorPrefix(CallerOfLog, WarningColor) + Format(formatMessage, args));
    }

    [DynamicSecurityMethod, MethodImpl(MethodImplOptions.NoInlining)]
    public static void LogException(Exception exception)
    {
        string prefix = GetErrorPrefix(CallerOfLog, ErrorColor);
        Write(LogChannel.Error, $"{prefix}{exception.GetType().FullName}:{exception.Message}\n{exception.Source}\n{exception.StackTrace}");
        OnException?.Invoke(exception);
    }

    /// <summary>Names the method that stands <paramref name="stackCount"/> calls above this one, in colour.</summary>
    [DynamicSecurityMethod, MethodImpl(MethodImplOptions.NoInlining)]
    public static string GetErrorPrefix(int stackCount, string colorCode = ErrorColor)
    {
        try
        {
            MethodBase method = new StackFrame(stackCount).GetMethod()!;
            return $"<color={colorCode}>[{method.DeclaringType!.FullName}.{method.Name}()]</color>";
        }
        catch (Exception exception)
        {
            Write(LogChannel.Error, exception.ToString());
            return "";
        }
    }

    /// <summary>Hands a formatted message to the handler of its category, if there is one. A handler that fails is called once more.</summary>
    public static void Log(LogFilterType filterType, string formatMessage, params object?[] args)
    {
        if (!logProcessMapFormat.TryGetValue(filterType, out var handler)) return;
        try
        {
            handler(filterType, formatMessage, args);
        }
        catch
        {
            handler(filterType, formatMessage, args);
        }
    }

    /// <summary>Hands a plain message to the handler of its category, or else to the one for formatted messages.</summary>
    public static void Log(LogFilterType filterType, string formatMessage)
    {
        if (logProcessMap.TryGetValue(filterType, out var handler))
        {
            try
            {
                handler(filterType, formatMessage);
                return;
            }
            catch when (logProcessMapFormat.ContainsKey(filterType))
            {
                // The other handler of the category gets its turn below.
            }
        }

        if (logProcessMapFormat.TryGetValue(filterType, out var other)) other(filterType, formatMessage, []);
    }

    public static void AddFilter(LogFilterType filterType) => CurrentFilter |= (uint)filterType;

    public static void RemoveFilter(LogFilterType filterType) => CurrentFilter &= ~(uint)filterType;

    public static void SaveLogSettings()
    {
        try
        {
            var settings = new StorageLogSettings { FilterRule = CurrentFilter };
            FileUtility.WriteAllBytes(SETTING_FILE_PATH, BinarySerializer.Serialize(settings));
        }
        catch (Exception exception)
        {
            LogException(exception);
        }
    }

    public static void LoadLogSettings()
    {
        try
        {
            if (!FileUtility.Exists(SETTING_FILE_PATH)) return;
            byte[] bytes = FileUtility.ReadAllBytes(SETTING_FILE_PATH);
            CurrentFilter = BinarySerializer.Deserialize<StorageLogSettings>(bytes)!.FilterRule;
        }
        catch (Exception exception)
        {
            LogException(exception);
        }
    }

    internal static void Write(LogChannel channel, string text)
    {
        try
        {
            Output(channel, text);
        }
        catch (Exception)
        {
            // Whoever reports a fault must not get another one for it.
        }
    }

    // Data may hold braces: what does not fit its arguments is written as it stands.
    private static string Format(string formatMessage, object?[] args)
    {
        if (args.Length == 0) return formatMessage;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, formatMessage, args);
        }
        catch (FormatException)
        {
            return formatMessage;
        }
    }

    private static void WriteToConsole(LogChannel channel, string text)
    {
        (channel == LogChannel.Information ? Console.Out : Console.Error).WriteLine(text);
    }

    [MessagePackObject(true)]
    public sealed class StorageLogSettings
    {
        public uint FilterRule;
    }
}
