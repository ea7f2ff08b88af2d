/*
 * Keeps one immutable choice of song, version, difficulty and player; each button makes a changed
 * copy of it and passes that to Choose, which redraws the panel. Show has to come first, since it
 * fills the song list on which the other methods rely. Speed and timing are not part of the
 * choice: they are stored settings, read again after a change. Play hands the choice to LiveVisit.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The way into a live without the menus, and what came of the last one.</summary>
public sealed class LivePanel : Component
{
    private const float FadeTime = 0.2f;

    [Part] private readonly CanvasGroup choices = null!;
    [Part] private readonly LivePanelResult result = null!;
    [Part] private readonly UITextureLoader jacket = null!;
    [Part] private readonly LivePanelLevel[] level = null!;
    [Part] private readonly Text titleText = null!, writerText = null!, vocalText = null!;
    [Part] private readonly Text speedText = null!, timingText = null!, playerText = null!;
    private MasterMusicAll[] songs = [];
    private LiveChoice choice = null!;

    /// <summary>
    /// An id that the list lacks gives the first song, so the list must not be empty.
    /// </summary>
    private MasterMusicAll Song => songs.FirstOrDefault(it => it.id == choice.Song) ?? songs[0];

    /// <summary>Appears, when the songs are known.</summary>
    public void Show(LiveChoice choice)
    {
        songs = [.. MasterDataManager.Instance.GetMasterMusicAllMap()!.Values.OrderBy(static it => it.music!.seq)];
        Choose(choice);
        ShowSettings();
        if (UserDataManager.Instance.FreeLiveResultData is { } last) result.Show(last);
        choices.Interactable = true;
        choices.FadeTo(1, FadeTime);
    }

    public void Play()
    {
        // Begin returns while the live is still being prepared, so the buttons go dead first, or
        // another click would begin a second visit.
        choices.Interactable = false;
        LiveVisit.Begin(choice);
    }

    private void Choose(LiveChoice next)
    {
        // Set before the rest, because Song looks up its entry by this field.
        choice = next;
        MasterMusic music = Song.music!;
        jacket.Load(AssetBundleNames.GetMusicJacketName(music.assetbundleName), music.assetbundleName!);
        titleText.Content = music.title ?? "";
        writerText.Content = music.composer ?? "";
        vocalText.Content = MusicUtility.GetVocalInfoStr(Song.musicVocals![choice.Vocal], addVo: false);
        playerText.Content = choice.IsAutomatic ? "Auto" : "You";
        // Slot i shows the song's difficulty i, and ChooseLevel takes the same index, so both must
        // keep one order.
        for (int i = 0; i < level.Length; i++) level[i].Show(Song.musicDifficulties![i], choice.Difficulty);
    }

    private void ShowSettings()
    {
        LiveSettingData settings = LiveSettingData.LoadFromStorage();
        speedText.Content = settings.NoteSpeed.ToString("0.0", CultureInfo.InvariantCulture);
        timingText.Content = settings.TimingAdjustData.ToString(CultureInfo.InvariantCulture);
    }

    private void TurnSong(int by)
    {
        // Adding the length keeps a step back from going below zero: with 10 songs, index 0 and by
        // -1 give 9.
        int next = (Array.IndexOf(songs, Song) + by + songs.Length) % songs.Length;
        // The version returns to 0, as the next song may have fewer of them.
        Choose(choice with { Song = songs[next].id, Vocal = 0 });
    }

    private void NextVocal() => Choose(choice with { Vocal = (choice.Vocal + 1) % Song.musicVocals!.Length });

    private void ChooseLevel(int index) => Choose(choice with { Difficulty = Song.musicDifficulties![index].musicDifficulty! });

    private void NextPlayer() => Choose(choice with { IsAutomatic = !choice.IsAutomatic });

    private void SetSpeed() => ScreenManager.Instance.Show2ButtonDialog<LiveNoteSpeedDialog>(ShowSettings, null)!.Setup();

    private void SetTiming() => TapTimingAdjust.Begin(value =>
    {
        LiveSettingData.Change(settings => settings.TimingAdjustData = value);
        ShowSettings();
    });
}
