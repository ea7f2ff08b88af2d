namespace Velmo;

/// <summary>Whoever is still learning loses no life.</summary>
public sealed class TutorialScoreLogic(LiveBundleBuildData data) : ScoreLogic(data)
{
    public override void Damage(INote note)
    {
    }
}
