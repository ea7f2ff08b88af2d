namespace Velmo;

/// <summary>The song at which the list opens, on the sign that leads there.</summary>
public sealed class LastSong : Component
{
    [Part] private readonly SceneObject songPlate = null!;
    [Part] private readonly Text songName = null!;
    [Part] private readonly SceneObject sleeve = null!;
    [Part] private readonly UIPartsThumbnail jacket = null!;

    /// <summary>Other screens show the jacket, too, and would let it go.</summary>
    private BundleReader? bundle;

    public void Show()
    {
        int id = ApplicationLocalSettings.LoadFromStorage().MusicSelectLastFreeLiveSettingConfig?.MusicId ?? 0;
        MasterMusic? song = MasterDataManager.Instance.GetMasterMusicAll(id)?.music;
        songPlate.SetActive(song is not null);
        sleeve.SetActive(song?.assetbundleName is not null);
        songName.Content = song?.title ?? "";
        if (song?.assetbundleName is { } name) jacket.Load(AssetBundleNames.GetMusicJacketName(name), name, Keep);
    }

    protected override void OnDestroyed() => bundle?.Dispose();

    private void Keep(AssetManager.BundleElement shown)
    {
        BundleReader? former = bundle;
        bundle = BundleReader.Open(shown.BundleName);
        former?.Dispose();
    }
}
