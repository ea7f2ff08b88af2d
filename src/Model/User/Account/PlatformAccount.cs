using System.Security.Cryptography;
using System.Text;

namespace Velmo;

/// <summary>The platform's accounts as this computer has them: whoever knows the token of one is its owner.</summary>
public static class PlatformAccount
{
    /// <summary>The name by which others know the owner of a token. It tells nothing about the token.</summary>
    public static string SubjectOf(string idToken) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(idToken)));
}
