namespace Velmo;

/// <summary>A live of one's own choice.</summary>
public class FreeLiveBootData : LiveBootDataBase
{
    public FreeLiveBootData()
    {
    }

    /// <param name="difficulty">Such as "expert".</param>
    /// <param name="formationIndexes">Each deck member's place on the stage.</param>
    public FreeLiveBootData(int musicId, string difficulty, int vocalId, int deckId, int[] formationIndexes)
        : base(musicId, difficulty, vocalId, deckId, MasterPlayLevelScore.LIVE_TYPE_SOLO)
    {
        DeckFormationIndexes = formationIndexes;
        DeckData!.AttachFormationInfo(formationIndexes);
        LiveModelData = new LiveModelData(DeckData);
    }

    /// <summary>The song's own cast dances, while the player's deck scores.</summary>
    /// <param name="formationIndexes">Each deck member's place on the stage.</param>
    public FreeLiveBootData(int musicId, string difficulty, int vocalId, int deckId, int[] formationIndexes, MasterMusicDanceMembers members)
        : base(musicId, difficulty, vocalId, deckId, MasterPlayLevelScore.LIVE_TYPE_SOLO)
    {
        DeckFormationIndexes = [.. DeckUtility.GetOriginalMvCharacterIds(members)];
        DeckData!.AttachFormationInfo(formationIndexes);
        LiveModelData = new LiveModelData(members);
    }

    /// <summary>A music video: the deck need not be saved.</summary>
    /// <param name="formationIndexes">Each deck member's place on the stage.</param>
    /// <param name="members">The song's own cast, if it dances in place of the deck.</param>
    public FreeLiveBootData(int musicId, int vocalId, LiveDeckData deck, int[] formationIndexes, MasterMusicDanceMembers? members)
        : base(musicId, nameof(MusicDifficulty.easy), vocalId, MasterPlayLevelScore.LIVE_TYPE_SOLO)
    {
        (LivePlayMode, DeckData, DeckFormationIndexes) = (LivePlayMode.MusicVideo, deck, formationIndexes);
        deck.AttachFormationInfo(formationIndexes);
        LiveModelData = members is null ? new LiveModelData(deck) : new LiveModelData(members);
    }

    /// <summary>Each deck member's place on the stage; with an original cast, the characters who dance.</summary>
    public int[] DeckFormationIndexes { get; set; } = [];
}
