namespace Velmo;

/// <summary>The best challenge live score of one character.</summary>
[MessagePackObject(true)]
public sealed class UserChallengeLiveSoloResult
{
    public int characterId;
    public int highScore;

    [SerializationConstructor]
    public UserChallengeLiveSoloResult()
    {
    }

    /// <summary>Stands in for a character without a record.</summary>
    public UserChallengeLiveSoloResult(int characterId) => this.characterId = characterId;
}
