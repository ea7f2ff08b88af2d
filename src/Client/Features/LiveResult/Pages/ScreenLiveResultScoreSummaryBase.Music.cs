/*
 * Fills in the song's title, jacket and difficulty, and sets a clear icon for each difficulty from
 * the user's stored results. The stored results already include this live, so ShowClearStatuses
 * puts the old icon back on the played difficulty if the live has changed it. The icon and its new
 * sprite name are kept in two fields until PlayUpdatedClearStatus, called from the following page,
 * reveals the change. ShowClearStatuses therefore has to run first; until it has found a change,
 * PlayUpdatedClearStatus does nothing.
 */
namespace Velmo;

/// <summary>What the page tells of the song: title, jacket, and what the player has reached on each of its difficulties.</summary>
public abstract partial class ScreenLiveResultScoreSummaryBase
{
    [Part] private readonly RectTransform musicInfoContent = null!;
    [Part] private readonly UITextureLoader musicInfoJacketImage = null!;
    [Part] private readonly UITextureLoader resultJacketImage = null!;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly RectTransform titleShowArea = null!;
    [Part] private readonly CustomText resultTitleText = null!;
    [Part] private readonly Graphic difficultyImage = null!;
    [Part] private readonly CustomText difficultyText = null!;
    [Part] private readonly Graphic? jacketBackDifficultyImage = null;
    [Part] private readonly CustomImage clearStatusEasyImage = null!;
    [Part] private readonly CustomImage clearStatusNormalImage = null!;
    [Part] private readonly CustomImage clearStatusHardImage = null!;
    [Part] private readonly CustomImage clearStatusExpertImage = null!;
    [Part] private readonly CustomImage clearStatusMasterImage = null!;

    /// <summary>The icon that this live has improved. It still shows what was before.</summary>
    private CustomImage? updatedClearStatusImage;

    /// <summary>
    /// Set together with updatedClearStatusImage, and only meaningful while that is not null.
    /// </summary>
    private string updatedClearStatusSpriteNameAfter = "";

    /// <summary>Lets the icon of the played difficulty show what was reached. Whether there is an effect to wait for.</summary>
    public bool PlayUpdatedClearStatus(bool skip)
    {
        // Null means that the live has not changed the icon, so the caller has nothing to wait
        // for.
        if (updatedClearStatusImage is null) return false;
        // The sprite is set before the skip is looked at, so a skipped page ends with the same
        // icon as one that was watched.
        updatedClearStatusImage.SpriteName = updatedClearStatusSpriteNameAfter;
        if (skip) return false;
        SceneObject shine = Templates.Create("LiveResultStatusShine", updatedClearStatusImage.SceneObject);
        shine.GetComponent<CustomImage>()!.SpriteName = updatedClearStatusSpriteNameAfter;
        return true;
    }

    private void ShowMusic()
    {
        LiveMusicData? song = setupData.BootData?.MusicData;
        string title = song?.Music?.title ?? "";
        UITextUtility.UpdateFittingShowAreaText(title, titleText, titleShowArea);
        UITextUtility.UpdateFittingShowAreaText(title, resultTitleText, resultTitleText.RectTransform);
        string difficulty = (song?.Difficulty?.musicDifficulty ?? "").ToUpperInvariant();
        difficultyText.Content = difficulty;
        difficultyImage.Color = ColorUtility.GetDifficultyColor(difficulty);
        jacketBackDifficultyImage?.Color = difficultyImage.Color;

        // Without a bundle name the texts and colours above are still set; only the jackets are
        // left as they are.
        if (song?.Music?.assetbundleName is not { } name) return;
        musicInfoJacketImage.Load(AssetBundleNames.GetMusicJacketName(name), name);
        resultJacketImage.Load(AssetBundleNames.GetMusicJacketName(name), name);
    }

    private void ShowClearStatuses()
    {
        // Forgets an earlier change, as KeepOldStatus writes the field only when it finds one.
        updatedClearStatusImage = null;
        int song = setupData.BootData?.MusicData?.Music?.id ?? 0;
        foreach (UserMusicDifficulyStatus status in UserDataManager.Instance.GetMusic(song)?.userMusicDifficultyStatuses ?? [])
        {
            // A status whose difficulty cannot be parsed, or has no icon on this page, is passed
            // over and the others are still shown.
            if (!Enum.TryParse(status.musicDifficulty, out MusicDifficulty difficulty) || IconOf(difficulty) is not { } icon) continue;
            // Mind the order: all perfect comes before full combo here and in SpriteOf. Both are
            // bool, so the compiler would not notice a swap.
            string after = SpriteOf(
                MusicUtility.CheckAnyUserMusicClear(status.userMusicResults), MusicUtility.CheckAnyUserMusicAllPerfect(status.userMusicResults),
                MusicUtility.CheckAnyUserMusicFullCombo(status.userMusicResults));
            icon.SpriteName = after;
            // Has to follow the assignment above, because it may replace the new sprite with the
            // old one.
            if (difficulty == setupData.CheckUpdatedClearStatusDifficulty) KeepOldStatus(icon, after);
        }
    }

    private void KeepOldStatus(CustomImage icon, string after)
    {
        string before = MusicUtility.GetClearStatusSpriteName(
            setupData.CheckUpdatedClearStatusPlayResultBefore, setupData.CheckUpdatedClearStatusAllPerfectFlagBefore,
            setupData.CheckUpdatedClearStatusFullComboFlagBefore);
        // With no old sprite, or the same one as now, the icon keeps what it already shows. If a
        // cleared song has now become a full combo and the names differ, the old one returns and
        // the new one waits for PlayUpdatedClearStatus.
        if (before.Length == 0 || before == after) return;
        icon.SpriteName = before;
        (updatedClearStatusImage, updatedClearStatusSpriteNameAfter) = (icon, after);
    }

    private CustomImage? IconOf(MusicDifficulty difficulty) => difficulty switch
    {
        MusicDifficulty.easy => clearStatusEasyImage,
        MusicDifficulty.normal => clearStatusNormalImage,
        MusicDifficulty.hard => clearStatusHardImage,
        MusicDifficulty.expert => clearStatusExpertImage,
        MusicDifficulty.master => clearStatusMasterImage,
        _ => null,
    };

    private static string SpriteOf(bool isCleared, bool isAllPerfect, bool isFullCombo) => MusicUtility.GetClearStatusSpriteName(
        isCleared ? UserMusicResult.MUSIC_PLAY_RESULT_CLEAR : UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR, isAllPerfect, isFullCombo);
}
