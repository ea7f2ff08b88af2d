namespace Velmo;

/// <summary>A live in which a beginner tries out what they have learnt.</summary>
public sealed class TutorialLiveBootData : FreeLiveBootData
{
    /// <inheritdoc/>
    public TutorialLiveBootData(int musicId, string difficulty, int vocalId, int deckId, int[] formationIndexes)
        : base(musicId, difficulty, vocalId, deckId, formationIndexes) => LivePlayMode = LivePlayMode.Tutorial;
}
