namespace Velmo;

/// <summary>The party's result by seat; an empty seat has none.</summary>
[MessagePackObject(true)]
public sealed class UserMultiLiveClearRequest
{
    public UserMultiLiveClearScoreRequest? score1;
    public UserMultiLiveClearScoreRequest? score2;
    public UserMultiLiveClearScoreRequest? score3;
    public UserMultiLiveClearScoreRequest? score4;
    public UserMultiLiveClearScoreRequest? score5;
    public int totalScore;
    public bool superFeverFlg;
}
