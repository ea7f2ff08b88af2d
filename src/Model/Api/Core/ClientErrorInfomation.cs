namespace Velmo;

/// <summary>What the server said about a refused call, if anything, with the codes that the game acts on.</summary>
public sealed class ClientErrorInfomation
{
    public const string ERROR_CODE_CHEAT = "cheat";
    public const string ERROR_CODE_BANNED_USER = "banned_user";
    public const string ERROR_CODE_CS_INSPECTING = "cs_inspecting";
    public const string ERROR_CODE_INVALID_TOKEN = "session_error";

    /// <summary>A friend's server asks whoever wants an account for the word of the invitation.</summary>
    public const string ERROR_CODE_WRONG_WORD = "wrong_word";
    public const string ERROR_CODE_TOO_MANY_TRIES = "too_many_tries";

    public ClientErrorResponse? Response { get; set; }
}
