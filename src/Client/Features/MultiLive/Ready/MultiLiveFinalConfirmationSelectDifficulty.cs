/*
 * Lets the player choose a difficulty by button or number key, and keeps the choice in Difficulty.
 * Setup has to come first, since it brings the song from which the notes take level and lock.
 * Clicks and keys both go through Select, which redraws the notes and calls OnSelect.
 */
namespace Velmo;

/// <summary>How hard the player plays. Everybody of the party chooses alone.</summary>
public sealed class MultiLiveFinalConfirmationSelectDifficulty : Component
{
    [Part] private readonly DifficultyNote[] notes = null!;
    private MusicViewDataBase? musicViewDataBase;

    public MusicDifficulty Difficulty { get; private set; } = MusicDifficulty.easy;

    public Action? OnSelect { get; set; }

    /// <summary>
    /// True does not free every button: difficulties that the song lacks or the player may not play
    /// stay disabled.
    /// </summary>
    public bool EnabledButton
    {
        set
        {
            foreach (DifficultyNote note in notes) note.GetComponent<CustomButton>()!.Enabled = value && CanPlay(note.Difficulty);
        }
    }

    public void Setup(MusicDifficulty difficulty, MusicViewDataBase song)
    {
        // The song first, because UpdateDifficulty and EnabledButton read it. The choice is set
        // without Select, so OnSelect is not called for it.
        musicViewDataBase = song;
        UpdateDifficulty(difficulty);
        EnabledButton = true;
    }

    /// <summary>The hardest one that the player may play, but none harder than this.</summary>
    public static MusicDifficulty FindPlayable(MusicViewDataBase song, MusicDifficulty wanted)
    {
        // Goes down step by step until one can be played: with master still locked, the one below
        // it is tried next. Easy is the floor and is returned without a check; none counts as
        // easy.
        MusicDifficulty found = wanted == MusicDifficulty.none ? MusicDifficulty.easy : wanted;
        while (found > MusicDifficulty.easy && !CanPlay(song, found)) found--;
        return found;
    }

    protected override void OnCreated()
    {
        foreach (DifficultyNote note in notes) note.GetComponent<CustomButton>()!.OnClick.Add(() => Select(note.Difficulty));
    }

    protected override void OnUpdate()
    {
        // While a dialog is open, number keys must not change the choice behind it.
        if (ScreenManager.Instance.HasDialog()) return;
        for (MusicDifficulty difficulty = MusicDifficulty.easy; difficulty <= MusicDifficulty.master; difficulty++)
        {
            // Key 1 stands for easy and the following keys for the harder ones in their order. The
            // button's state is asked too, so a key cannot choose what a click could not.
            if (Input.WentDown(Key.Digit1 + (difficulty - MusicDifficulty.easy)) && notes.First(note => note.Difficulty == difficulty).GetComponent<CustomButton>()!.Enabled)
                Select(difficulty);
        }
    }

    /// <summary>
    /// Master needs to be released as well as to exist; for the others it is enough that the song
    /// has them.
    /// </summary>
    private static bool CanPlay(MusicViewDataBase song, MusicDifficulty difficulty) =>
        song.ExistsDifficulty(difficulty) && (difficulty != MusicDifficulty.master || song.IsReleasedDifficultyMaster);

    /// <summary>
    /// Without a song nothing can be played.
    /// </summary>
    private bool CanPlay(MusicDifficulty difficulty) => musicViewDataBase is { } song && CanPlay(song, difficulty);

    private void Select(MusicDifficulty difficulty)
    {
        // Choosing the same one again does nothing, so OnSelect tells only of real changes.
        if (difficulty == Difficulty) return;
        UpdateDifficulty(difficulty);
        OnSelect?.Invoke();
    }

    private void UpdateDifficulty(MusicDifficulty difficulty)
    {
        Difficulty = difficulty;
        foreach (DifficultyNote note in notes)
        {
            note.SceneObject.SetActive(musicViewDataBase!.ExistsDifficulty(note.Difficulty));
            note.Setup(musicViewDataBase.GetPlayLv(note.Difficulty), note.Difficulty == difficulty, isLocked: !CanPlay(note.Difficulty));
        }
    }
}
