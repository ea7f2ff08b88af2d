/*
 * Checks the small codecs: Base64 for addresses, MD5 fingerprints and AES encryption. Encoders are
 * compared with known texts or lengths and then undone where that is possible. The AES tests get
 * their objects from Crypt, which fixes the mode and the padding and leaves key and vector to the
 * test.
 */
using System.Security.Cryptography;
using System.Text;
using Kt;
using MD5 = Kt.MD5;

namespace Velmo.Model.Tests.Common;

public class CodecTests
{
    /// <summary>
    /// Plain Base64 would write + and / for the first case, where - and _ stand here. Two bytes
    /// lack one padding sign, one byte lacks two and three bytes none, so decoding must work out
    /// the missing signs from the length.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 0xFB, 0xFF }, "-_8=", "-_8")]
    [InlineData(new byte[] { 0xFB }, "-w==", "-w")]
    [InlineData(new byte[] { 1, 2, 3 }, "AQID", "AQID")]
    public void Base64_for_addresses_comes_back_without_its_padding(byte[] bytes, string padded, string bare)
    {
        Assert.Equal(padded, Base64Utility.UrlSafeEncode(bytes, padding: true));
        Assert.Equal(bare, Base64Utility.UrlSafeEncode(bytes));
        Assert.Equal(bytes, Base64Utility.UrlSafeDecode(bare));
    }

    [Fact]
    public void A_fingerprint_has_32_digits()
    {
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", MD5.Hash("abc"));

        // The stream counts from where it stands.
        var stream = new MemoryStream(Encoding.UTF8.GetBytes("_abc")) { Position = 1 };
        // Reading starts at position 1, so the underscore is left out and the digits match those
        // of "abc".
        Assert.Equal(MD5.Hash("abc"), TextUtility.ByteArrayToHexString(MD5.HashBytes(stream)));
    }

    /// <summary>
    /// Padding adds 1 to 16 bytes, so a text that already fills its blocks grows by a whole one: 16
    /// becomes 32, and an empty text 16.
    /// </summary>
    [Theory]
    [InlineData(0, 16)]
    [InlineData(16, 32)]
    [InlineData(100_000, 100_016)]
    public void A_text_of_any_length_comes_back_whole(int length, int encryptedLength)
    {
        AESCrypt crypt = Crypt("0123456789abcdef");
        byte[] text = [.. Enumerable.Range(0, length).Select(i => (byte)i)];
        byte[] encrypted = crypt.Encrypt(text)!;

        Assert.Equal(encryptedLength, encrypted.Length);
        Assert.Equal(text, crypt.DecryptBytes(encrypted));
        // The offset skips the three bytes in front, as for data behind a header.
        Assert.Equal(text, crypt.DecryptBytes([1, 2, 3, .. encrypted], offset: 3));
    }

    [Fact]
    public void What_cannot_be_decrypted_gives_none()
    {
        byte[] encrypted = Crypt("0123456789abcdef").Encrypt([1, 2, 3])!;
        // Three bytes encrypt to 16, so 15 are no whole block, and offset 17 below lies past the
        // end. Both must give null and not an exception.
        Assert.Null(Crypt("0123456789abcdef").DecryptBytes(encrypted[..15]));
        Assert.Null(Crypt("0123456789abcdef").DecryptBytes(encrypted, offset: 17));
    }

    /// <summary>
    /// The key is measured in bytes: the second one has 16 characters, but its last takes two bytes
    /// in UTF-8.
    /// </summary>
    [Theory]
    [InlineData("0123456789abcdefg", 16, "Key must be exactly 16 bytes long!")]
    [InlineData("0123456789abcde\u00e9", 16, "Key must be exactly 16 bytes long!")]
    [InlineData("0123456789abcdef", 15, "IV must be exactly 16 bytes long!")]
    public void Key_and_vector_have_a_fixed_length(string key, int vectorLength, string message)
    {
        var error = Assert.Throws<ArgumentException>(() => Crypt(key, new byte[vectorLength]));
        Assert.Equal(message, error.Message);
    }

    /// <summary>
    /// ISO10126 fills the padding with random bytes, so tests can compare lengths and decrypted
    /// texts but not the encrypted bytes. The vector may be null; its length is checked when one is
    /// given.
    /// </summary>
    private static AESCrypt Crypt(string key, byte[]? vector = null) => new(key, vector, 128, CipherMode.CBC, PaddingMode.ISO10126);
}
