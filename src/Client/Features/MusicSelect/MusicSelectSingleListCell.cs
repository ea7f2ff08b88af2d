/*
 * Adds to the base cell what depends on the difficulty and the player: level, clear marks, lock
 * and favourite. Setup fills these from the song's record, while the growth that the base handles
 * reaches ChangeDisplay, which here also sets the opacity of the lock cover. A tap on the heart
 * changes the record itself, redraws the marks and then tells the listeners.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A song that can be played, with its level and how well the player knows it.</summary>
public sealed class MusicSelectSingleListCell : MusicSelectCellBase
{
    private const float LOCK_COVER_ALPHA_HIGHT = 0.5f, LOCK_COVER_ALPHA_NOT_HIGHT = 0.3f;

    [Part] private readonly CustomText[] playLvText = null!;
    [Part] private readonly CustomText[] playLvRangeText = null!;
    [Part] private readonly MusicClearMarks[] clearStatus = null!;
    [Part] private readonly SceneObject[] favoriteSelectedObject = null!;
    [Part] private readonly SceneObject[] lockObject = null!;
    [Part] private readonly Graphic lockCoverImage = null!;
    [Part] private readonly SceneObject mvImage = null!;

    public event Action<MusicViewDataBase>? OnClickFavoriteEvent;

    public void Setup(MusicViewDataBase data, MusicDifficulty difficultyType)
    {
        var colors = DifficultyColors.Of(difficultyType);
        // Has to run before UpdateFavoriteSelected, which relies on the ViewData that the base
        // stores here.
        Setup(data, colors.Plain);
        mvImage.SetActive(data.MasterMusicAll.haveMV && LiveModeButton.HasStage);
        foreach (MusicClearMarks marks in clearStatus) marks.Setup(data);
        foreach (SceneObject mark in lockObject) mark.SetActive(!data.IsReleased(difficultyType));
        UpdateFavoriteSelected();
        // Without a difficulty the single level is blanked and the range appears; with one, the
        // null passed to ShowRange hides the range. Both are set on each call, so nothing remains
        // from a song shown before.
        bool isRange = difficultyType == MusicDifficulty.none;
        foreach (CustomText text in playLvText)
        {
            text.Content = isRange ? "" : data.GetPlayLv(difficultyType).ToString(CultureInfo.InvariantCulture);
            text.Color = colors.OnWhite;
        }

        foreach (CustomText text in playLvRangeText) ShowRange(text, isRange ? data : null);
    }

    /// <summary>To be bound to the heart.</summary>
    public void OnClickFavorite()
    {
        if (ViewData is null) return;
        // The record changes before the event is raised, so listeners read the new value from it.
        ViewData.Favorite = !ViewData.Favorite;
        UpdateFavoriteSelected();
        OnClickFavoriteEvent?.Invoke(ViewData);
    }

    /// <summary>Where everybody will choose a difficulty of their own.</summary>
    private static void ShowRange(CustomText text, MusicViewDataBase? data)
    {
        text.SceneObject.SetActive(data is not null);
        if (data is null) return;
        // Takes the five difficulties from easy upward and keeps those that the song has: levels
        // 5, 12 and 26 give a range of 5 to 26. Min and Max throw on an empty array, so the song
        // must have at least one of these charts.
        int[] levels = [.. Enumerable.Range((int)MusicDifficulty.easy, 5).Select(it => (MusicDifficulty)it).Where(data.ExistsDifficulty).Select(data.GetPlayLv)];
        text.SetWordingText("MSG_MUSIC_LEVEL_RANGE", levels.Min(), levels.Max());
    }

    protected override void ChangeDisplay(bool isHighlighted)
    {
        base.ChangeDisplay(isHighlighted);
        lockCoverImage.Color = lockCoverImage.Color.WithAlpha(isHighlighted ? LOCK_COVER_ALPHA_HIGHT : LOCK_COVER_ALPHA_NOT_HIGHT);
    }

    private void UpdateFavoriteSelected()
    {
        foreach (SceneObject mark in favoriteSelectedObject) mark.SetActive(ViewData!.Favorite);
    }
}
