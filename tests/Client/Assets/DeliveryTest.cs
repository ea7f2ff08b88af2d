/*
 * Prepares and clears away what tests of the asset delivery share: a BundleServer, a temporary
 * cache folder and the static configuration that points to both. A test first adds bundles to
 * Server, then calls Open to load the catalogue, then Fetch to download. Both calls block through
 * Until until their callback has come.
 */
using System.Text;

namespace Velmo.Client.Tests;

/// <summary>Services with a server on loopback and a cache in a folder of their own.</summary>
public abstract class DeliveryTest : ClientTest
{
    /// <summary>
    /// Initializers run before any constructor body, so this still reads the folder that was in use
    /// before the constructor switches to Cache.
    /// </summary>
    private readonly string former = Folders.Persistent;

    protected DeliveryTest()
    {
        Cache = Directory.CreateTempSubdirectory("velmo").FullName;
        Folders.Use(Cache);
        SingletonManager.CreateInstance<SingletonManager>();
        EnvironmentConfig.VersionData = new() { AssetVersion = "1", AssetHash = "abc", VersionResponse = new AppVersionResponse() };
        EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(Server.Address)));
        // The search must be registered first. Its task is already complete, so the server's
        // address is there before a test begins.
        EnvironmentConfig.FindServers();
    }

    private protected BundleServer Server { get; } = new();

    protected string Cache { get; }

    private protected static AssetBundleManager Bundles => AssetBundleManager.Instance;

    public override void Dispose()
    {
        base.Dispose();
        Server.Dispose();
        EnvironmentConfig.FindServersBy(null);
        // Folders and server search are static: they are put back before the directory goes, or
        // later tests would point to a deleted folder.
        Folders.Use(former);
        Directory.Delete(Cache, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the delivery anew, as after a start of the game.</summary>
    private protected void Open()
    {
        Assert.True(Bundles.Initialize());
        HttpResult? result = null;
        Bundles.DownloadResourceList(it => result = it);
        Until(() => result is not null);
        Assert.Equal(HttpResult.Status.Success, result!.HttpStatus);
    }

    private protected AssetBundleManager.DownloadInfo Fetch(int workers, Action<AssetBundleManager.DownloadInfo>? onError = null, params string[] names)
    {
        AssetBundleManager.DownloadInfo? end = null;
        int count = Bundles.StartBundleListDownload([.. names], _ => { }, it => end = it, it => onError?.Invoke(it), workers);
        // With nothing to download, the wait for the end callback is skipped and an empty result
        // returned.
        if (count == 0) return new AssetBundleManager.DownloadInfo();
        Until(() => end is not null);
        return end!;
    }

    /// <summary>Puts a silent cue into a bundle of its own.</summary>
    protected void AddSounds(string bundle, string cue, float seconds)
    {
        var list = new SoundBundleBuildData { acbFiles = [new() { assetBundleFileName = "sounds", cueSheetName = bundle }] };
        // Half a second gives 24,000 zero samples.
        byte[] sheet = new CueSheetWriter().Add(new CueSource(cue, new float[(int)(seconds * 48_000)], 1) { Encoding = CueEncoding.Pcm }).ToArray();
        Server.Add(bundle, ("SoundBundleBuildData.json", Encoding.UTF8.GetBytes(Json.Write(list))), ("sounds.cues", sheet));
    }

    /// <summary>The first word of a bundle's file: 16 at rest, 32 while it is open.</summary>
    protected int HeaderOf(string cacheFile) => File.ReadAllBytes(Path.Combine(Cache, "data", cacheFile))[0];
}
