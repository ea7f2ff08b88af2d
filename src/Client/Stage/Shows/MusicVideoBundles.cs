using System.Globalization;
using System.Text.Json;

namespace Velmo;

/// <summary>Names the bundles of a song's show. A song that has none of its own plays that of song 1, which fits any.</summary>
public static class MusicVideoBundles
{
    private const int AnySong = 1;

    /// <summary>The kinds of timelines, each in a bundle of its own.</summary>
    public static readonly string[] timelineNames = ["camera", "character", "effect", "light", "stage", "penlight"];

    /// <summary>Holds the <see cref="MusicVideoData"/>, which says what else there is.</summary>
    public static string DataOf(int musicId)
    {
        string own = AssetBundleNames.GetMusicVideoDataBundleName(musicId);
        return AssetBundleNames.ExistsBundleFile(own) ? own : AssetBundleNames.GetMusicVideoDataBundleName(AnySong);
    }

    /// <summary>None, and an error line, when it is missing or damaged.</summary>
    public static MusicVideoData? Load(int musicId)
    {
        string name = DataOf(musicId);
        using BundleReader? bundle = BundleReader.Open(name);
        try
        {
            if (bundle?.Assets?.Load<TextAsset>(MusicVideoData.FileName)?.Read<MusicVideoData>() is { } data) return data;
            LogUtility.LogError("There is no show in {0}", name);
        }
        catch (JsonException error)
        {
            LogUtility.LogError("The show in {0} is damaged: {1}", name, error.Message);
        }

        return null;
    }

    /// <summary>The same over some frames.</summary>
    public static Task<MusicVideoData?> LoadAsync(int musicId) => BundleRecord.Load<MusicVideoData>(DataOf(musicId), MusicVideoData.FileName);

    /// <summary>
    /// Reads all that a show is made of on other threads. As long as nobody disposes of the result, its things only have to be placed.
    /// </summary>
    public static Task<IDisposable> Prepare(int musicId, MusicVideoData data) => Prepare(NamesOf(musicId, data));

    /// <inheritdoc cref="Prepare(int, MusicVideoData)"/>
    public static async Task<IDisposable> Prepare(IEnumerable<string> names) =>
        new Together([.. await Task.WhenAll(names.Distinct().Select(static async name =>
        {
            if (await BundleReader.OpenAsync(name) is not { } bundle) return null;
            await BackgroundLoads.Do(() =>
            {
                bundle.Assets?.LoadAll<Template>();
                bundle.Assets?.LoadAll<TimelineAsset>();
            });
            return bundle;
        }))]);

    public static string StageOf(int stageId) => AssetBundleNames.GetLiveStageModelName(stageId.ToString("0000", CultureInfo.InvariantCulture));

    /// <summary>All but those of its people.</summary>
    public static IEnumerable<string> NamesOf(int musicId, MusicVideoData data)
    {
        StageInfo stage = data.StageInfo;
        IEnumerable<string> names =
        [
            .. timelineNames.Select(kind => AssetBundleNames.GetLiveTimelinelName(musicId, kind)),
            StageOf(stage.Id),
            stage.OverrideTexture ? AssetBundleNames.GetLiveStageOverrideTextureName(data.Id) : "",
            AssetBundleNames.GetLivePenlightModelName(stage.PenlightInfo.Id),
            .. stage.StageDecorationInfos.Select(static it => AssetBundleNames.GetLiveStageDecorationModelName(it.Id)),
            .. data.CharacterInfos.SelectMany(static it => it.MusicItemInfos)
                .Select(static it => AssetBundleNames.GetLiveMusicItemModelName(it.Id.ToString("0000", CultureInfo.InvariantCulture))),
            data.CameraInfo.HasCameraDecoration ? AssetBundleNames.GetLiveCameraDecorationModelName(data.Id) : "",
        ];
        return names.Where(static name => name.Length > 0);
    }
}
