namespace Velmo;

/// <summary>The list of cue sheets in a sound bundle. It lies there as JSON, under the name of this type.</summary>
public sealed class SoundBundleBuildData
{
    /// <summary>The asset with the mixer's configuration; empty when the bundle brings none.</summary>
    public string acfFile = "";

    public SoundBundleData[] acbFiles = [];

    public string AcfFile => acfFile;

    public SoundBundleData[] AcbFiles => acbFiles;
}
