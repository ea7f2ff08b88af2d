/*
 * Hands a challenge live's score to LiveResultDataBase and adds nothing itself.
 */
namespace Velmo;

public sealed class ChallengeLiveResultData(in LiveScore score) : LiveResultDataBase(score);
