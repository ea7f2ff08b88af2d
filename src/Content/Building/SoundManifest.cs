using System.Text;
using Velmo.Engine;

namespace Velmo.Content;

/// <summary>The list of cue sheets that every bundle with sound carries.</summary>
internal static class SoundManifest
{
    private const string SheetEnding = ".cues";

    /// <summary>None for bundles without sound.</summary>
    public static (string Name, byte[] Data)? For(IEnumerable<string> files)
    {
        SoundBundleData[] sheets =
        [
            .. files.Where(file => file.EndsWith(SheetEnding, StringComparison.Ordinal)).Select(Path.GetFileNameWithoutExtension)
                .Select(sheet => new SoundBundleData { assetBundleFileName = sheet!, cueSheetName = sheet! }),
        ];
        if (sheets.Length == 0) return null;
        return ($"{nameof(SoundBundleBuildData)}.json", Encoding.UTF8.GetBytes(Json.Write(new SoundBundleBuildData { acbFiles = sheets })));
    }
}
