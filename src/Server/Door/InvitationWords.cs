/*
 * Derives an invitation's word from secret bytes, with nothing stored: a keyed hash of a fixed
 * text picks an entry from each list and a number of two digits. Door passes its private key, so
 * the word lasts as long as the certificate file.
 */
using System.Security.Cryptography;

namespace Velmo.Server;

/// <summary>Words that are told on the phone without a mistake, such as "plum-lantern-82".</summary>
internal static class InvitationWords
{
    /// <summary>
    /// Order and length decide which word a hash picks, so any change here changes invitations that
    /// are already out.
    /// </summary>
    private static readonly string[] Firsts =
    [
        "amber", "apple", "autumn", "brass", "bright", "bronze", "button", "candle", "cedar", "cherry", "cinder", "clever", "cloud", "copper", "coral", "cosy",
        "daisy", "dawn", "dusty", "early", "evening", "feather", "fern", "foggy", "frosty", "garden", "gentle", "ginger", "golden", "happy", "harbour", "hazel",
        "honey", "humming", "ivory", "jolly", "juniper", "lemon", "lilac", "linen", "little", "lucky", "maple", "marble", "merry", "midnight", "mossy", "olive",
        "paper", "pepper", "plum", "quiet", "rainy", "ribbon", "river", "rosy", "ruby", "rusty", "silver", "sunny", "velvet", "willow", "winter", "woolly",
    ];

    /// <summary>
    /// Both lists hold 64 words, which divides the 256 values of a byte evenly, so each word is
    /// equally likely.
    /// </summary>
    private static readonly string[] Seconds =
    [
        "accordion", "anchor", "balcony", "banjo", "barrel", "basket", "beacon", "bicycle", "blanket", "bottle", "bridge", "bucket", "cello", "chimney", "clock",
        "compass", "cushion", "drum", "engine", "ferry", "fiddle", "flute", "fountain", "gull", "hammock", "kettle", "kite", "ladder", "lantern", "letter", "lighthouse",
        "market", "melody", "mitten", "orchard", "oven", "parcel", "pebble", "piano", "picnic", "pillow", "pocket", "postcard", "puddle", "rocket", "saddle", "sailor",
        "saucer", "scarf", "signal", "sparrow", "spoon", "station", "teapot", "ticket", "tower", "trumpet", "tunnel", "umbrella", "violin", "wagon", "whistle", "window",
        "workshop",
    ];

    /// <summary>The same secret always makes the same words, and nobody finds the way back.</summary>
    public static string From(byte[] secret)
    {
        // Bytes 200 and 70 with the number 1000 give 200 % 64 = 8, 70 % 64 = 6 and 10 + 1000 % 90
        // = 20: "cedar-beacon-20".
        byte[] hash = HMACSHA256.HashData(secret, "invitation"u8);
        return $"{Firsts[hash[0] % Firsts.Length]}-{Seconds[hash[1] % Seconds.Length]}-{10 + (BitConverter.ToUInt32(hash, 4) % 90)}";
    }
}
