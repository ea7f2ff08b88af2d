namespace Velmo;

/// <summary>A live of one character, with a deck of its own.</summary>
public sealed class ChallengeLiveBootData : LiveBootDataBase
{
    /// <param name="deckCardIds">The leader first, without empty slots.</param>
    /// <param name="members">The song's own cast, in which the chosen character takes a place; none when nobody dances.</param>
    public ChallengeLiveBootData(
        int musicId, string difficulty, int vocalId, int characterId, int[] deckCardIds, MasterMusicDanceMembers? members = null)
        : base(musicId, difficulty, vocalId, MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE)
    {
        LivePlayMode = LivePlayMode.Challenge;
        CharacterId = characterId;
        DeckData = new LiveDeckData(deckCardIds);
        if (members is null) return;

        DeckFormationIndexes = [0, 1, 2, 3, 4];
        DeckData.AttachFormationInfo(DeckFormationIndexes);
        LiveModelData = new LiveModelData(members);
        LiveModelData.Cast(new LiveCharacterModelData(characterId, deckCardIds.FirstOrDefault()), MusicData?.Music?.selfDancerPosition ?? 0);
    }

    public int CharacterId { get; }

    public int[] DeckFormationIndexes { get; } = [];
}
