namespace Velmo;

/// <summary>A song that can be watched. Nothing is counted here.</summary>
public sealed class MusicVideoListCell : MusicSelectCellBase
{
    public void Setup(MusicViewDataBase data) => Setup(data, DifficultyColors.Of(MusicDifficulty.none).Plain);
}
