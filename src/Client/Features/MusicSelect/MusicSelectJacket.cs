namespace Velmo;

/// <summary>The chosen song as a record half out of its sleeve. Strings lead from there to its row.</summary>
public sealed class MusicSelectJacket : Component
{
    [Part] private readonly UIPartsThumbnail selectJacketThumbnail = null!;
    [Part] private readonly UIPartsThumbnail smallJacketThumbnail = null!;
    [Part] private readonly Ellipse recordLabel = null!;
    [Part] private readonly TiedStrings strings = null!;
    private string shownJacket = "";

    /// <summary>Only one large jacket is held at a time. Without a song nothing is seen.</summary>
    public void Show(MasterMusic? song, Color label)
    {
        SceneObject.SetActive(song != null);
        recordLabel.Fill = label;
        if (song?.assetbundleName is { } jacket && jacket != shownJacket) Load(jacket);
    }

    /// <summary>Only the small picture, as long as songs take turns.</summary>
    public void Flip(MasterMusic song, Color label)
    {
        SceneObject.SetActive(true);
        Release();
        recordLabel.Fill = label;
        selectJacketThumbnail.SceneObject.SetActive(false);
        smallJacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.assetbundleName ?? "");
    }

    /// <summary>The sign that leads here may show the same jacket, and keeps it.</summary>
    public void Release()
    {
        string bundle = AssetBundleNames.GetMusicJacketName(shownJacket);
        if (AssetManager.Instance[bundle] is AssetBundleLoader { Readers: 0 }) AssetManager.Instance.Dispose(bundle, true);
        shownJacket = "";
    }

    /// <summary>The list has the small picture already; it stands in until the large one is there.</summary>
    private void Load(string jacket)
    {
        Release();
        shownJacket = jacket;
        strings.Pluck();
        selectJacketThumbnail.SceneObject.SetActive(true);
        smallJacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), jacket);
        selectJacketThumbnail.Load(AssetBundleNames.GetMusicJacketName(jacket), jacket);
    }
}
