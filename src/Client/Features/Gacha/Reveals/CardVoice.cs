namespace Velmo;

/// <summary>What somebody says when their card comes: the same words that are written then. Not every card has a voice.</summary>
public sealed class CardVoice
{
    /// <summary>The part of a show's score that writes the words.</summary>
    private const string Words = "Message/Text";

    private readonly string bundle, cue;
    private TimelineClip? words;
    private bool hasSpoken, isOver;

    /// <param name="card">The name of its bundles.</param>
    public CardVoice(string card)
    {
        (bundle, cue) = (AssetBundleNames.GetGachaVoiceBundleName(card), card);
        Load().Forget();
    }

    public bool IsReady { get; private set; }

    /// <summary>Speaks as soon as the words appear. Nobody hears what was skipped.</summary>
    public void SpeakAt(TimelineDirector director)
    {
        if (hasSpoken) return;
        words ??= director.Timeline!.Tracks.SelectMany(static track => track.Clips).First(static clip => clip.Name == Words);
        if (!words.Contains(director.Time)) return;
        hasSpoken = true;
        if (SoundManager.Instance.IsLoadedSoundBundle(bundle)) SoundManager.Instance.PlayVoice(cue);
    }

    public void Stop()
    {
        hasSpoken = true;
        SoundManager.Instance.StopVoiceAll();
    }

    public void Release()
    {
        isOver = true;
        if (hasSpoken) SoundManager.Instance.StopVoiceAll();
        SoundManager.Instance.UnloadSoundBundle(bundle);
    }

    private async Task Load()
    {
        try
        {
            if (!AssetBundleManager.Instance.ExistsBundleFile(bundle)) return;
            await AssetManager.Instance.DownloadAssetBundle(bundle, showDLIndicator: false);
            if (isOver) return;
            bool isLoaded = false;
            SoundManager.Instance.LoadSoundBundleAsync(bundle, _ => isLoaded = true);
            while (!isLoaded) await Frames.Next();
            if (isOver) SoundManager.Instance.UnloadSoundBundle(bundle);
        }
        finally
        {
            IsReady = true;
        }
    }
}
