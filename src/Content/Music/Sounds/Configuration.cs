using System.Text;
using Velmo.Engine;

namespace Velmo.Content.Music;

/// <summary>The sound configuration that comes with the game.</summary>
internal static class Configuration
{
    public const string File = "Quenlor.acf";

    public static byte[] Write() => Encoding.UTF8.GetBytes(Json.Write(new SoundConfiguration
    {
        // The crowd of a show murmurs and cheers as its script asks.
        volumeControls = new() { ["SE_GAYA_NORMAL"] = "GAYA_Normal", ["SE_GAYA_CHEER"] = "GAYA_Cheer" },
    }));
}
