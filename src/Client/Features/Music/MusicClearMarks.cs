namespace Velmo;

/// <summary>How far the player has come with a song: five notes in the colours of the difficulties, none where there is no chart.</summary>
public sealed class MusicClearMarks : Component
{
    /// <summary>By clear status, of which 1 is the lowest: open, cleared, full combo, all perfect.</summary>
    private static readonly string[] Sprites = ["icon_notClear", "icon_clear", "icon_fullCombo", "icon_allPerfect"];

    [Part] private readonly CustomImage[] clearStatusImage = null!;

    public void Setup(MusicViewDataBase song)
    {
        for (int i = 0; i < clearStatusImage.Length; i++)
        {
            MusicDifficulty difficulty = MusicDifficulty.easy + i;
            bool exists = song.ExistsDifficulty(difficulty);
            clearStatusImage[i].SceneObject.SetActive(exists);
            if (exists) Show(clearStatusImage[i], song, difficulty);
        }
    }

    private static void Show(CustomImage image, MusicViewDataBase song, MusicDifficulty difficulty)
    {
        int status = song.GetClearStatus(difficulty);
        if (status < 1 || status > Sprites.Length)
        {
            LogUtility.LogError("範囲外のクリア状況. musicId.{0} clearStatus.{1}", song.MusicId, status);
            return;
        }

        image.SpriteName = Sprites[status - 1];
        image.Color = DifficultyColors.Of(difficulty).Plain;
    }
}
