namespace Velmo;

/// <summary>Lets developers hear that something went wrong.</summary>
public static class LogUtilityHandle
{
    /// <summary>Lines come from any thread, sounds from the main one.</summary>
    public static void HandleException(LogLine line)
    {
        if (!EnvironmentConfig.EnableErrorSound || line.Kind < LogKind.Error) return;
        string cue = line.Kind == LogKind.Error ? SoundDefine.SE_PROGRAM_ERROR : "QUIL_SE_BELL_SAD";
        GameLoop.Current.Inbox.Post(() => SoundManager.Instance.PlaySEOneShot(cue));
    }
}
