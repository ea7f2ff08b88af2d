namespace Velmo;

/// <summary>Who plays on this device.</summary>
/// <param name="UserId">0 without an account.</param>
/// <param name="Credential">The secret that proves it to the server. Never logged, never stored in the clear.</param>
public sealed record UserAccountData(long UserId, string Credential);
