/*
 * Fills the song panel from master data and holds the chosen vocal version. Setup has to come
 * first, because it stores the song that ShowVocal and the dialog read. The first display and a
 * later choice both go through ShowVocal, which keeps VocalId and the captions in step, but only a
 * choice in the dialog calls OnChangeVocal.
 */
namespace Velmo;

/// <summary>The song that is about to be played, how hard it is, and who sings it.</summary>
public sealed class FinalConfirmationMusicInfo : Component
{
    [Part] private readonly UIPartsThumbnail jacketThumbnail = null!;
    [Part] private readonly UIPartsMarquee title = null!;
    [Part] private readonly CustomText marqueeTarget = null!;
    [Part] private readonly UIPartsMusicLevelUnit difficulty = null!;
    [Part] private readonly SceneObject changeVocalButton = null!;
    [Part] private readonly CustomText[] vocalTexts = null!;
    private MasterMusicAll song = null!;

    /// <summary>0 for a song that nobody sings.</summary>
    public int VocalId { get; private set; }

    /// <summary>The player has chosen another version.</summary>
    public Action? OnChangeVocal { get; set; }

    public void Setup(MasterMusicAll masterMusicAll, int vocalId, MusicDifficulty musicDifficulty)
    {
        song = masterMusicAll;
        jacketThumbnail.Load(AssetBundleNames.GetMusicJacketThumbnailName(), song.music?.assetbundleName ?? "");
        marqueeTarget.Content = song.music?.title ?? "";
        title.EnableMarquee = true;
        // The level is 0 when the song has no chart of this difficulty.
        int level = song.musicDifficulties?.FirstOrDefault(chart => chart.MusicDifficulty == musicDifficulty)?.playLevel ?? 0;
        difficulty.Setup($"{musicDifficulty}", level);
        changeVocalButton.SetActive(song.musicVocals is { Length: > 1 });
        ShowVocal(vocalId);
    }

    public void OnClickChangeVocal()
    {
        // Declared before the call because the callback captures it and reads the choice only once
        // the player confirms.
        ChangeVocalDialog? dialog = null;
        dialog = ScreenManager.Instance.Show2ButtonDialog<ChangeVocalDialog>(() =>
        {
            // VocalId must change first: the screen's OnChangeVocal handler stores and plays
            // whatever it holds.
            ShowVocal(dialog!.SelectVocalId);
            OnChangeVocal?.Invoke();
        });
        dialog?.Setup(song.id, VocalId);
    }

    private void ShowVocal(int vocalId)
    {
        VocalId = vocalId;
        string caption = song.musicVocals?.FirstOrDefault(vocal => vocal.id == vocalId)?.caption ?? "";
        foreach (CustomText text in vocalTexts) text.Content = caption;
    }
}
