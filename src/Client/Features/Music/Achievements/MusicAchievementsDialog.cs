/*
 * Lists the combo and score rank achievements of a song and opens those that the player's record
 * contains. SetUp stores the record and the ranks, then leaves the drawing to TabClick, which the
 * difficulty tabs call as well. AddNewAchievements has to follow SetUp: it compares the cells,
 * drawn from the old record, with the new one, plays the effects, and then calls SetUp with the
 * new record before it invokes OnStartRewordDialog.
 */
using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>
/// What there is to achieve with a song: four combos on each difficulty, four ranks with any. After a live it can show what has just been
/// achieved.
/// </summary>
public sealed class MusicAchievementsDialog : Common1ButtonDialog
{
    private const float PauseTime = 0.5f, EffectTime = 0.7f;

    [Part] private readonly CanvasGroup contents = null!;
    [Part] private readonly DifficultyNote[] tabList = null!;
    [Part] private readonly MusicAchievementsCell[] comboCellList = null!;
    [Part] private readonly MusicAchievementsCell[] rankCellList = null!;
    /// <summary>
    /// Both keep the order of their cells, so an achievement and its cell share an index.
    /// </summary>
    private MasterMusicAchievement[] combos = [], ranks = [];
    private UserMusic userMusic = new();

    /// <summary>What was just achieved has been shown: now its rewards may follow.</summary>
    public Action? OnStartRewordDialog { get; set; }

    public void SetUp(UserMusic userMusic, MusicDifficulty diff)
    {
        // Stored first, because AchievementsOf and ChartOf take the song's id from it.
        this.userMusic = userMusic;
        ranks = [.. AchievementsOf("score_rank")];
        TabClick(diff);
    }

    /// <summary>Celebrates what the player has now and had not in <see cref="SetUp"/>, and goes on when that is over.</summary>
    public void AddNewAchievements(UserMusic afterUserMusic, MusicDifficulty diff) => StartRoutine(ShowNewAchievements(afterUserMusic, diff));

    protected override void OnCreated()
    {
        base.OnCreated();
        foreach (DifficultyNote tab in tabList) tab.GetComponent<CustomButton>()!.OnClick.Add(() => TabClick(tab.Difficulty));
    }

    private IEnumerator ShowNewAchievements(UserMusic afterUserMusic, MusicDifficulty diff)
    {
        // Taps stay off for the 1.2 seconds of both waits, so no other tab can swap the combos
        // while the effects play.
        contents.Interactable = false;
        // Draws the chosen difficulty from the old record, so that IsOpen of each cell tells what
        // was achieved before.
        TabClick(diff);
        yield return Wait.Seconds(PauseTime);

        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RESULT_ACHIEVEMENT);
        PlayEffects(comboCellList, combos, afterUserMusic);
        PlayEffects(rankCellList, ranks, afterUserMusic);
        yield return Wait.Seconds(EffectTime);

        // Opens the new cells. Their Setup also hides the effects, so this has to wait until
        // EffectTime is over.
        SetUp(afterUserMusic, diff);
        contents.Interactable = true;
        SystemUtility.SafeCallback(OnStartRewordDialog);
    }

    private void TabClick(MusicDifficulty diff)
    {
        foreach (DifficultyNote tab in tabList)
        {
            // A difficulty for which the song has no chart loses its tab.
            MasterMusicDifficulty? chart = ChartOf(tab.Difficulty);
            tab.SceneObject.SetActive(chart != null);
            tab.Setup(chart?.playLevel, tab.Difficulty == diff);
        }

        combos = [.. AchievementsOf("combo").Where(it => it.musicDifficultyType == diff.ToString())];
        int noteCount = ChartOf(diff)?.noteCount ?? 0;
        // The fourth cell gets no note count, so Show leaves its text alone; the first three have
        // theirs worked out.
        for (int i = 0; i < comboCellList.Length; i++) Show(comboCellList[i], combos.ElementAtOrDefault(i), i == 3 ? null : noteCount);
        for (int i = 0; i < rankCellList.Length; i++) Show(rankCellList[i], ranks.ElementAtOrDefault(i), null);
    }

    /// <summary>A song may have fewer achievements than there are places.</summary>
    private void Show(MusicAchievementsCell cell, MasterMusicAchievement? achievement, int? noteCount)
    {
        cell.SceneObject.SetActive(achievement != null);
        if (achievement is null) return;
        cell.Setup(IsClearAchievements(userMusic, achievement), achievement.resourceBoxId);
        if (noteCount is not { } count) return;
        // The value is a share of the note count, and the cast cuts off the fraction: 777 notes
        // with "0.5" give 388. A missing value gives 0. The invariant culture reads the point as
        // the decimal sign on any device.
        int combo = (int)(count * float.Parse(achievement.musicAchievementTypeValue ?? "0", CultureInfo.InvariantCulture));
        cell.Text = string.Format(CultureInfo.InvariantCulture, WordingManager.Get("WORD_ADD_COMBO_TEXT"), combo);
    }

    private void PlayEffects(MusicAchievementsCell[] cells, MasterMusicAchievement[] achievements, UserMusic afterUserMusic)
    {
        // Zip ends with the shorter array, so cells without an achievement are left out.
        foreach ((MusicAchievementsCell cell, MasterMusicAchievement achievement) in cells.Zip(achievements))
            if (!cell.IsOpen && IsClearAchievements(afterUserMusic, achievement)) cell.PlayEffect();
    }

    private MasterMusicDifficulty? ChartOf(MusicDifficulty difficulty) => MusicUtility.GetMasterMusicDifficulty(userMusic.musicId, difficulty);

    private IEnumerable<MasterMusicAchievement> AchievementsOf(string type) =>
        (MasterDataManager.Instance.GetMasterMusicAll(userMusic.musicId)?.musicAchievements ?? []).Where(it => it.musicAchievementType == type);

    /// <summary>
    /// A record without a list counts as nothing achieved.
    /// </summary>
    private static bool IsClearAchievements(UserMusic music, MasterMusicAchievement achievement) =>
        music.userMusicAchievements?.Any(own => own.musicAchievementId == achievement.id) ?? false;
}
