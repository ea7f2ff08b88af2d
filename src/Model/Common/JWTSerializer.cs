using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Kt;

/// <summary>Signs and checks small texts that prove something to the server. Always by HMAC with SHA-256.</summary>
public static class JWTSerializer
{
    private static readonly string Header = Pack("""{"typ":"JWT","alg":"HS256"}""");

    /// <summary>A token with these entries, in their order.</summary>
    public static string Encode(IEnumerable<KeyValuePair<string, string>> payload, string key)
    {
        var json = new JsonObject(payload.Select(static entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value)));
        string content = $"{Header}.{Pack(json.ToJsonString())}";
        return $"{content}.{Base64Url.EncodeToString(Sign(content, key))}";
    }

    /// <summary>The entries as JSON.</summary>
    /// <exception cref="InvalidDataException">It is no such token, or another key has signed it.</exception>
    public static string Decode(string token, string key)
    {
        int end = token.LastIndexOf('.');
        string[] pieces = token.Split('.');
        try
        {
            if (pieces.Length == 3 && IsSignedAsHere(pieces[0])
                && CryptographicOperations.FixedTimeEquals(Base64Url.DecodeFromChars(pieces[2]), Sign(token[..end], key)))
                return Unpack(pieces[1]);
        }
        catch (Exception exception) when (exception is FormatException or JsonException)
        {
            // No token at all: refused like one with a wrong signature.
        }

        throw new InvalidDataException("The token is not valid");
    }

    private static bool IsSignedAsHere(string header) => JsonNode.Parse(Unpack(header))?["alg"]?.ToString() == "HS256";

    private static byte[] Sign(string content, string key) => HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.ASCII.GetBytes(content));

    private static string Pack(string json) => Base64Url.EncodeToString(Encoding.UTF8.GetBytes(json));

    private static string Unpack(string piece) => Encoding.UTF8.GetString(Base64Url.DecodeFromChars(piece));
}
