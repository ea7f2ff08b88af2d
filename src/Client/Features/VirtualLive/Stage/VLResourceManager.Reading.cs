using Velmo.Core.Model;

namespace Velmo;

/// <content>What an evening is made of comes from other threads. It may be read before there is a hall.</content>
public sealed partial class VLResourceManager
{
    private static readonly string Crowd = AssetBundleNames.GetVirtualLiveAvatarBundleName(FarAvatarGroup.BodyBundle);

    /// <summary>Reads and merges everything. As long as nobody disposes of the result, the hall only has to place it.</summary>
    internal static async Task<IDisposable> Read(VirtualLiveBootData boot)
    {
        LiveData[] songs = [.. boot.VirtualLiveDataList.OfType<LiveData>()];
        Task motions = AssetBundleUtility.ReadAllAsync<Clip>(AssetBundleNames.GetVirtualLiveAvatarMotionBundleName());
        Task<BundleReader?[]> files = Task.WhenAll([
            Read<Template>(Crowd), Read<Mesh>(Crowd), Read<Material>(Crowd),
            .. TalkMotionsOf(boot).Concat(AnimationsOf(songs).Select(static it => it.Bundle)).Distinct().Select(Read<Clip>), .. boot.SoundBundles.Select(Read<TextAsset>),
        ]);
        Task<IDisposable> show = MusicVideoBundles.Prepare(songs.SelectMany(static song => song.ShowBundles));
        IDisposable[] people = await Task.WhenAll(boot.CharacterModelDataDict.Values.Select(static person => ModelUtility.Prepare(new LiveModelData([person]), [new CharacterInfo()])));
        await motions;
        return new Together([await show, .. people, .. await files]);
    }

    private static async Task<BundleReader?> Read<T>(string bundleName) where T : class =>
        AssetBundleNames.ExistsBundleFile(bundleName) ? await BundleReader.ReadAhead<T>(bundleName) : null;

    private static IEnumerable<string> TalkMotionsOf(VirtualLiveBootData boot) =>
        boot.VirtualLiveDataList.OfType<MCData>().SelectMany(static talk => talk.MotionBundles).Append(MotionController.CommonMotions).Distinct();

    /// <summary>What moves on the stage to the bars of a song.</summary>
    private static IEnumerable<(string Bundle, string Name)> AnimationsOf(LiveData[] songs) =>
        songs.SelectMany(static song => song.LivePerformanceData.GetPerformanceArray()).OfType<IRhythmEvent>().Where(static it => it.AssetbundleName.Length > 0)
            .Select(static it => (BundleOf(it is ExtensionModelAnimationEvent, it.AssetbundleName), it.AssetbundleName)).Distinct();
}
