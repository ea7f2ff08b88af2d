/*
 * Adds nothing to its base, which copies the score's figures into myResult.
 */
namespace Velmo;

public sealed class FreeLiveResultData(in LiveScore score) : LiveResultDataBase(score);
