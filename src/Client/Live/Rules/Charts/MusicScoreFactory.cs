using Velmo.SUS;

namespace Velmo;

/// <summary>Finds the chart of a live in its bundle, which is on the machine before the live begins.</summary>
public static class MusicScoreFactory
{
    private const string TutorialChart = "tutorial";

    /// <exception cref="InvalidDataException">There is no such chart.</exception>
    /// <exception cref="FormatException">It cannot be read.</exception>
    public static MusicScore Create(LiveBootDataBase bootData)
    {
        string bundle = EntryPoint.PlayMode == PlayMode.TutorialLive
            ? AssetBundleNames.GetLiveMusicScoreName(TutorialChart)
            : AssetBundleNames.GetLiveMusicScoreName(bootData.MusicData?.Vocal?.musicId ?? 0);
        return Create(bundle, bootData.MusicData?.Difficulty?.musicDifficulty ?? "", bootData.BundleBuildData);
    }

    /// <summary>The bars of a song, for whoever only counts them.</summary>
    /// <inheritdoc cref="Create(LiveBootDataBase)"/>
    public static MusicScore Create(string assetBundleName) => Create(AssetBundleNames.GetLiveMusicScoreName(assetBundleName), nameof(MusicDifficulty.normal), LiveBundleBuildData.Load());

    private static MusicScore Create(string bundle, string difficulty, LiveBundleBuildData buildData)
    {
        TextAsset chart = AssetBundleUtility.LoadAsset<TextAsset>(bundle, difficulty)
            ?? throw new InvalidDataException($"There is no chart \"{difficulty}\" in {bundle}");
        return new Converter(buildData).Convert(chart.Text);
    }
}
