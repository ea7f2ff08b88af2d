/*
 * Fills two notes on home, the count of waiting presents and a mark for mission rewards, from what
 * UserDataManager holds at the time of the call. Nothing here listens for changes, so Show has to
 * be called again after one.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Letters that wait, and rewards of missions.</summary>
public sealed class WaitingNotes : Component
{
    private const int MostShown = 99;

    [Part] private readonly HomeNote presents = null!;
    [Part] private readonly HomeNote missions = null!;

    private static UserDataManager Player => UserDataManager.Instance;

    public void Show()
    {
        int letters = Player.PresentCount;
        // None gives an empty text, 5 gives "5" and 120 gives "99".
        presents.Show(letters == 0 ? "" : Math.Min(letters, MostShown).ToString(CultureInfo.InvariantCulture));
        // Without a status map the comparison with true fails, and the note stays empty.
        missions.Show(Player.GetMissionStatusMap()?.Values.Any(IsRewardWaiting) == true ? "!" : "");
    }

    /// <summary>Those of singers are told beside the singers.</summary>
    private static bool IsRewardWaiting(UserMissionStatus status) =>
        status is { missionStatus: UserMissionStatus.MISSION_STATUS_ACHIEVED, missionType: not UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION };
}
