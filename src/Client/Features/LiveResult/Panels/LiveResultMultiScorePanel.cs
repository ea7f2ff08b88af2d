using System.Collections;

namespace Velmo;

/// <summary>The player's own score in a shared live. Its rank is stamped beside it.</summary>
public sealed class LiveResultMultiScorePanel : LiveResultScorePanel
{
    [Part] private readonly LiveResultRankStamp rankStamp = null!;

    public override void Initialize()
    {
        base.Initialize();
        rankStamp.SetRank(SetupData.ScoreRank);
    }

    public override IEnumerator Play()
    {
        yield return base.Play();
        rankStamp.Play();
    }

    public override void Finish()
    {
        base.Finish();
        rankStamp.Skip();
    }
}
