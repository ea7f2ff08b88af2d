/*
 * Lower values are better ranks; ScoreRanks.Of counts back from D.
 */
namespace Velmo;

public enum ScoreRank
{
    S = 0,
    A = 1,
    B = 2,
    C = 3,
    D = 4,
}
