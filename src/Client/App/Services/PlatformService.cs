using System.Security.Cryptography;
using System.Text;

namespace Velmo;

/// <summary>
/// The platform's accounts, as far as a computer has any: its user is the account, and a secret of theirs is the proof. It lies outside of
/// the game's data, so that all games of one user share it, and none that is copied to somebody else.
/// </summary>
public sealed class PlatformService
{
    private const string SecretName = "VELMO_PLATFORM_TOKEN";
    private const int SecretBytes = 32;

    public bool IsAuthenticated { get; private set; }

    public string UserId => Environment.UserName;

    /// <summary>Proves who the user is, to each friend's server in another way; empty before <see cref="Authenticate"/>. Never logged, never stored in the clear.</summary>
    public string IdToken { get; private set; } = "";

    private static string Folder => Path.Join(
        Environment.GetFolderPath(Environment.SpecialFolder.ApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Velmo account");

    /// <summary>Tells whether the user is known. Without a place for the secret nobody is.</summary>
    public void Authenticate(Action<bool> onFinished)
    {
        IsAuthenticated = Safely.Run(() =>
        {
            var secrets = new SecretStore(Folder);
            if (secrets.Read(SecretName) is not { Length: > 0 } token)
            {
                token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(SecretBytes));
                secrets.Write(SecretName, token);
            }

            // Whoever runs a friend's server must not know what opens the player's accounts elsewhere.
            string friend = EnvironmentConfig.Invitation.Fingerprint;
            IdToken = friend.Length == 0 ? token : Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(token), Encoding.UTF8.GetBytes(friend)));
        });
        onFinished(IsAuthenticated);
    }

    public void SignOut() => (IsAuthenticated, IdToken) = (false, "");
}
