namespace Velmo;

/// <summary>The deck of one character; none for an empty slot.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveSoloDeck
{
    public int characterId;
    public int? leader;
    public int? support1;
    public int? support2;
    public int? support3;
    public int? support4;

    [SerializationConstructor]
    public UserChallengeLiveSoloDeck()
    {
    }

    /// <summary>Stands in for a character without a record.</summary>
    public UserChallengeLiveSoloDeck(int characterId) => this.characterId = characterId;
}
