namespace Velmo;

/// <summary>One cue sheet of a sound bundle, whole or in parts.</summary>
public sealed class SoundBundleData
{
    public FormatType formatType;

    /// <summary>The asset's name. For a sheet in parts it holds "{0}" for the number of the part, from 1 on.</summary>
    public string assetBundleFileName = "";

    public string cueSheetName = "";
    public int spilitFileNum;

    public FormatType Format => formatType;

    public string AssetBundleFileName => assetBundleFileName;

    public string CueSheetName => cueSheetName;

    public int SpilitFileNum => spilitFileNum;

    public enum FormatType
    {
        Normal,
        Split,
    }
}
