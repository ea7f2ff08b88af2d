/*
 * Works out which login bonuses a player may have now, and gives them. Due decides without
 * changing anything, so IsDue can ask it freely, while Take stores the new records and opens the
 * boxes. A bonus is known by its type and id together, and the player's record of it holds the
 * last day reached and when that was.
 */
namespace Velmo.Server;

/// <summary>Rewards for coming back, once in each game day.</summary>
internal static class LoginBonuses
{
    /// <summary>
    /// Due is lazy, so this stops at the first bonus found.
    /// </summary>
    public static bool IsDue(Player player, CachedMaserDataAll tables, long now) => Due(player, tables, now).Any();

    /// <summary>Gives all that is due.</summary>
    public static UserLoginBonus[] Take(ApiCall call)
    {
        (UserDataAll data, CachedMaserDataAll tables) = (call.Player.Data, call.Content.Lookup);
        (UserLoginBonus Bonus, int Box)[] due = [.. Due(call.Player, tables, call.Now)];
        // The list was completed before this loop, because Due reads the same userLoginBonuses
        // that the loop replaces.
        foreach ((UserLoginBonus bonus, int box) in due)
        {
            // The new record takes the place of the old one, and so the next call finds this day
            // as received.
            data.userLoginBonuses = [.. data.userLoginBonuses!.Where(old => !IsSame(old, bonus)), bonus];
            call.Belongings.Give(Boxes.Open(tables, MasterResourceBox.PURPOSE_LOGIN_BONUS, box));
        }

        return [.. due.Select(one => one.Bonus)];
    }

    /// <summary>The daily one begins again after its last day, the others end there.</summary>
    private static IEnumerable<(UserLoginBonus Bonus, int Box)> Due(Player player, CachedMaserDataAll tables, long now)
    {
        var daily = tables.loginBonuses!.Values.ToDictionary(day => day.day, day => day.resourceBoxId);
        var first = tables.beginnerLoginBonuses!.Values.ToDictionary(day => day.day, day => day.resourceBoxId);
        if (Next(UserLoginBonus.LOGINBONUS_TYPE_NORMAL, 0, daily, repeats: true) is { } one) yield return one;
        if (Next(UserLoginBonus.LOGINBONUS_TYPE_BEGINNER, 0, first) is { } other) yield return other;
        foreach (MasterLimitedLoginBonus bonus in tables.limitedLoginBonuses!.Values)
        {
            if (!TimeUtility.IsWithinTime(now, bonus.startAt, bonus.endAt)) continue;
            var days = (bonus.limitedLoginBonusDetails ?? []).ToDictionary(day => day.day, day => day.resourceBoxId);
            if (Next(UserLoginBonus.LOGINBONUS_TYPE_LIMITED, bonus.id, days) is { } limited) yield return limited;
        }

        (UserLoginBonus, int)? Next(string type, int id, Dictionary<int, int> boxes, bool repeats = false)
        {
            var next = new UserLoginBonus { userId = player.Id, loginBonusId = id, loginBonusType = type, progress = 1, receivedAt = now };
            if (player.Data.userLoginBonuses!.FirstOrDefault(old => IsSame(old, next)) is { } last)
            {
                // Progress counts the game days on which something was taken, not the days of the
                // calendar: a missed day doesn't set it back.
                if (!GameDay.HasBegunSince(last.receivedAt, now, tables)) return null;
                next.progress = last.progress + 1;
            }

            // With boxes for days 1 to 7, a progress of 7 becomes 8, which has no box. The daily
            // bonus goes back to 1, and one that doesn't repeat finds no box below and is over.
            if (repeats && !boxes.ContainsKey(next.progress)) next.progress = 1;
            return boxes.TryGetValue(next.progress, out int box) ? (next, box) : null;
        }
    }

    private static bool IsSame(UserLoginBonus one, UserLoginBonus other) =>
        (one.loginBonusType, one.loginBonusId) == (other.loginBonusType, other.loginBonusId);
}
