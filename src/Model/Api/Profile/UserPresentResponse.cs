/*
 * Lists presents beside their history; a list left out stays null.
 */
namespace Velmo;

/// <summary>The present box.</summary>
[MessagePackObject(true)]
public sealed class UserPresentResponse
{
    public List<UserPresentData>? userPresents;
    public List<UserPresentHistoryData>? userPresentHistories;
}
