namespace Kt;

/// <summary>Calls what others have written where an error of theirs must stop nothing.</summary>
internal static class Safely
{
    /// <summary>Logs an error of the call. Whether there was none.</summary>
    public static bool Run(Action? call)
    {
        try
        {
            call?.Invoke();
            return true;
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return false;
        }
    }

    /// <summary>The answer to a question, or another one after an error, which is logged.</summary>
    public static T Ask<T>(Func<T> question, T otherwise)
    {
        try
        {
            return question();
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return otherwise;
        }
    }

    /// <summary>Calls every listener, whatever happens to the others.</summary>
    public static void Raise<T>(T? handlers, Action<T> call) where T : Delegate
    {
        foreach (T handler in Delegate.EnumerateInvocationList(handlers)) Run(() => call(handler));
    }
}
