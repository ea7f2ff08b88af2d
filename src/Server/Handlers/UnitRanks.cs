/*
 * Adds experience to one unit along the unit curve, writes the new totals into the given record
 * and reports the reached rank as progress, but only when the unit's name parses as a UnitType.
 */
namespace Velmo.Server;

/// <summary>Lets units gain experience, from lives as from conversations.</summary>
internal static class UnitRanks
{
    public static UnitUpdateExpResult Raise(ApiCall call, UserUnit own, int exp)
    {
        UpdateExpResult raised = new LevelCurve(call.Content.Lookup, MasterLevel.LEVEL_TYPE_UNIT).Add(own.totalExp, exp);
        (own.totalExp, own.exp, own.rank) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
        if (Enum.TryParse(own.unit, out UnitType number)) call.Progress.Reach(ReleaseConditionType.unit_rank, (int)number, own.rank);
        return new UnitUpdateExpResult { unit = own.unit, expResult = raised };
    }
}
