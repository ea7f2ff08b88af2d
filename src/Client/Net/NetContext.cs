namespace Velmo;

/// <summary>What calls ask of the rest of the game. The services and scenes set it, and tests by hand.</summary>
public static class NetContext
{
    /// <summary>Leads back to the title, also from the title itself.</summary>
    public static Action RequestTitle { get; set; } = static () => { };

    public static Func<bool> IsInTitle { get; set; } = static () => false;

    /// <summary>Tells the crash reports whose game this is, by id and name.</summary>
    public static Action<string, string> IdentifyPlayer { get; set; } = static (_, _) => { };

    /// <summary>The player's id at the platform's sign-in; empty without one.</summary>
    public static Func<string> PlatformCredentialId { get; set; } = static () => "";

    /// <summary>A signed proof of that sign-in; empty without one.</summary>
    public static Func<string> PlatformVerifyToken { get; set; } = static () => "";
}
