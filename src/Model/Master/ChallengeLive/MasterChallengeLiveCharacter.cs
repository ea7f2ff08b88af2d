namespace Velmo;

/// <summary>A character to play challenge lives with. Either condition unlocks it.</summary>
[MessagePackObject(true)]
public sealed class MasterChallengeLiveCharacter
{
    public int id;
    public int characterId;
    public int releaseConditionId;
    public int orReleaseConditionId;
}
