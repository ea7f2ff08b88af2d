namespace Velmo.Server;

/// <summary>Who has played a live, and what they have sung.</summary>
/// <param name="Places">The cards in the order of the deck; 0 for an empty place.</param>
/// <param name="Type">The kind of live, as the tables of score ranks call it.</param>
/// <param name="Purpose">Of the boxes for its score ranks.</param>
internal sealed record LiveTeam(int Leader, int[] Places, int Vocal, string Type, string Purpose)
{
    /// <summary>Alone or with others, as records call it.</summary>
    public string PlayType { get; init; } = UserMusicResult.MUSIC_PLAY_TYPE_SOLO;

    /// <summary>What was spent on this live; none without.</summary>
    public MasterBoost? Boost { get; init; }

    /// <summary>The first of a party.</summary>
    public bool IsBest { get; init; }

    public bool HasSuperFever { get; init; }

    public IEnumerable<int> Cards => Places.Where(card => card != 0);
}
