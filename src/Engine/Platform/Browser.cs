using SDL;

namespace Velmo.Engine;

/// <summary>The player's web browser.</summary>
public static class Browser
{
    /// <summary>Takes the addresses that are safe to open. Tests write them down.</summary>
    public static Func<string, bool> Opener { get; set; } = static address => SDL3.SDL_OpenURL(address);

    /// <summary>Only http and https: other addresses could start programs. False when nothing was opened.</summary>
    public static bool Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && (uri.Scheme == Uri.UriSchemeHttp || uri.Scheme == Uri.UriSchemeHttps))
            return Opener(uri.AbsoluteUri);
        Log.Warning("An address that is neither http nor https was not opened");
        return false;
    }
}
