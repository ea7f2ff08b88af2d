namespace Velmo;

/// <summary>A live of one character, with a deck of its own.</summary>
public sealed class ChallengeLiveBootData : LiveBootDataBase
{
    /// <param name="deckCardIds">The leader first, without empty slots.</param>
    public ChallengeLiveBootData(int musicId, string difficulty, int vocalId, int characterId, int[] deckCardIds)
        : base(musicId, difficulty, vocalId, MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE)
    {
        LivePlayMode = LivePlayMode.Challenge;
        CharacterId = characterId;
        DeckData = new LiveDeckData(deckCardIds);
    }

    public int CharacterId { get; }
}
