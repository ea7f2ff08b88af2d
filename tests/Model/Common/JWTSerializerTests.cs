/*
 * Checks that a token can be read only with the key that signed it, and that malformed or altered
 * ones raise InvalidDataException.
 */
using Kt;

namespace Velmo.Model.Tests.Common;

public class JWTSerializerTests
{
    [Fact]
    public void A_token_is_read_with_its_key_alone()
    {
        string token = JWTSerializer.Encode([new("sub", "a"), new("name", "é")], "key");

        // Header, entries and signature as any other program computes them.
        Assert.Equal("eyJ0eXAiOiJKV1QiLCJhbGciOiJIUzI1NiJ9.eyJzdWIiOiJhIiwibmFtZSI6Ilx1MDBFOSJ9.", token[..^43]);
        // Decode returns the signed JSON text itself, so é stays in its escaped form.
        Assert.Equal("""{"sub":"a","name":"\u00E9"}""", JWTSerializer.Decode(token, "key"));

        // The same entries under another header with an empty signature must be refused.
        string unsigned = "eyJhbGciOiJub25lIn0" + token[token.IndexOf('.')..token.LastIndexOf('.')] + ".";
        foreach (string wrong in (string[])["", "a.b", "a.b.c", "!.!.!", unsigned, token.Replace("eyJzdWI", "eyJzdWJ"), token + "."])
            Assert.Throws<InvalidDataException>(() => JWTSerializer.Decode(wrong, "key"));
        Assert.Throws<InvalidDataException>(() => JWTSerializer.Decode(token, "other"));
    }
}
