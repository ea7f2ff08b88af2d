/*
 * Carries a refusal as an HTTP status, a code and a message, which APIResult passes on inside its
 * ClientErrorInfomation.
 */
namespace Velmo;

/// <summary>What the server says about a refused call.</summary>
[MessagePackObject(true)]
public sealed class ClientErrorResponse
{
    public const string ERROR_CODE_APPLICATION_UPDATE_REQUIRE = "application";
    public const string ERROR_CODE_DATA_UPDATE_REQUIRE = "data";
    public const string ERROR_CODE_MASTER_UPDATE_REQUIRE = "master";

    /// <summary>
    /// The key starts in lower case, unlike the property.
    /// </summary>
    [Key("httpStatus")]
    public uint HttpStatus { get; set; }

    [Key("errorCode")]
    public string? ErrorCode { get; set; }

    [Key("errorMessage")]
    public string? ErrorMessage { get; set; }
}
