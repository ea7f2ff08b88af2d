namespace Velmo;

/// <summary>The record that lies on the counter of a shop with few of them. It can be heard before anybody buys it.</summary>
public sealed class ShopTurntable : Component
{
    [Part] private readonly UIPartsThumbnail jacket = null!;
    [Part] private readonly TweenRotation disc = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly CustomText singersText = null!;
    [Part] private readonly CustomText listenText = null!;
    private MasterMusicVocal? vocal;
    private SongPreview? preview;

    /// <summary>The player wants to know more of it.</summary>
    public Action? OnClickRecord { get; set; }

    /// <summary>What lies there.</summary>
    public MasterMusicAll? Song { get; private set; }

    /// <summary>None: nothing lies there.</summary>
    public void Show(MasterMusicAll? song)
    {
        Stop();
        Song = song;
        SceneObject.SetActive(song is not null);
        if (song?.music is not { } music) return;
        vocal = MusicUtility.GetMasterMusicVocal(song, ApplicationLocalSettings.LoadFromStorage().DefaultMusicType);
        jacket.Load(AssetBundleNames.GetMusicJacketThumbnailName(), music.assetbundleName!);
        (titleText.Content, singersText.Content) = (TextMarkup.Escape(music.title ?? ""), MusicUtility.GetVocalInfoStr(vocal, addVo: false));
    }

    public void OnClick()
    {
        Stop();
        OnClickRecord?.Invoke();
    }

    public void OnClickListen()
    {
        if (preview.IsAlive())
        {
            Stop();
            return;
        }

        preview = new SceneObject("preview", SceneObject, isRect: true).AddComponent<SongPreview>();
        preview.Play(vocal);
        disc.Enabled = true;
        listenText.SetWordingKey("WORD_STOP_LISTENING");
    }

    public void Stop()
    {
        preview.OrNone()?.SceneObject.Destroy();
        preview = null;
        disc.Enabled = false;
        listenText.SetWordingKey("WORD_LISTEN");
    }
}
