namespace Kt;

/// <summary>Lets the lines of <see cref="LogUtility"/> run into the engine's log. Given to <see cref="CommonLibrary.Start"/>.</summary>
public static class EngineLog
{
    public static void Write(LogChannel channel, string text)
    {
        switch (channel)
        {
            case LogChannel.Error: Log.Error(text); break;
            case LogChannel.Warning: Log.Warning(text); break;
            default: Log.Info(text); break;
        }
    }
}
