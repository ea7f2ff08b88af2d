/*
 * Keeps the caller's callback in a static field while a request runs; the answer comes back
 * through a static handler that empties the field and then calls it.
 */
namespace Kt;

/// <summary>Asks the native side for the proof of a game-service identity. Here it answers at once, with placeholders.</summary>
public static class PluginInterface
{
    private static GameCenterSignatureCallback? gamecenterSignatureCallback;

    public delegate void GameCenterSignatureCallback(string publicKeyUrl, string signature, string salt, string timestamp, string error);

    /// <param name="callback">Called once.</param>
    public static void GetGameCenterSignature(GameCenterSignatureCallback callback)
    {
        // Stored before the request, since the answer arrives inside the next call and would
        // otherwise find no callback.
        gamecenterSignatureCallback = callback;
        _GetGameCenterSignature(OnGenerateIdentityVerificationSignature);
    }

    internal static void OnGenerateIdentityVerificationSignature(
        string publicKeyUrl, string signature, string salt, string timestamp, string error)
    {
        GameCenterSignatureCallback? callback = gamecenterSignatureCallback;
        // Emptied before the call, so a repeated answer finds null and does nothing, even if the
        // callback throws.
        gamecenterSignatureCallback = null;
        callback?.Invoke(publicKeyUrl, signature, salt, timestamp, error);
    }

    /// <summary>
    /// Runs the handler before returning, so the callback has finished when GetGameCenterSignature
    /// returns.
    /// </summary>
    private static void _GetGameCenterSignature(GameCenterSignatureCallback handler) =>
        handler("publicKeyUrl", "signature", "salt", "timestamp", "");
}
