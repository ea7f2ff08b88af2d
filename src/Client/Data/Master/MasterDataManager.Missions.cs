/*
 * Serves missions, live mission periods and passes, honors and login bonuses from the tables in
 * Data. Some lookups go through Find, others through the indexer, which throws for an unknown id
 * and gives null only when the whole table is missing. Periods and limited bonuses are also chosen
 * by the current time, each with its own rule for the edges. A login bonus of a day is looked up
 * with the day as key, after a check against the number of rows: with 7 rows, day 8 gives null
 * without a lookup.
 */
namespace Velmo;

/// <summary>Missions, honors and login bonuses.</summary>
public sealed partial class MasterDataManager
{
    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterCharacterMission? GetMasterCharacterMission(int id) => Data.characterMissions?[id];

    /// <summary>None for a character without missions.</summary>
    public MasterCharacterMission[]? GetMasterCharacterMissions(int characterId) =>
        NoneIfEmpty(Data.characterMissions?.Values.Where(it => it.characterId == characterId).ToArray());

    public MasterNormalMission? GetMasterNormalMission(int id) => Find(Data.normalMissions, id);

    public Dictionary<int, MasterNormalMission>? GetMasterNormalMissions() => Data.normalMissions;

    public MasterBeginnerMission? GetMasterBeginnerMission(int id) => Find(Data.beginnerMissions, id);

    public Dictionary<int, MasterBeginnerMission>? GetMasterBeginnerMissions() => Data.beginnerMissions;

    public MasterHonorMission? GetMasterHonorMission(int id) => Find(Data.honorMissions, id);

    public Dictionary<int, MasterHonorMission>? GetMasterHonorMissions() => Data.honorMissions;

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterLiveMission? GetMasterLiveMission(int id) => Data.liveMissions?[id];

    public MasterLiveMission[]? GetMasterLiveMissions() => Data.liveMissions?.Values.ToArray();

    /// <summary>
    /// A period without missions gives an empty array, not null as GetMasterCharacterMissions does
    /// for a character without any.
    /// </summary>
    public MasterLiveMission[]? GetMasterLiveMissionsFromPeriodId(int periodId) =>
        Data.liveMissions?.Values.Where(it => it.liveMissionPeriodId == periodId).ToArray();

    public MasterLiveMissionPeriod[]? GetMasterLiveMissionPeriods() => Data.liveMissionPeriods?.Values.ToArray();

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterLiveMissionPeriod? GetMasterLiveMissionPeriods(int id) => Data.liveMissionPeriods?[id];

    /// <summary>
    /// The first period in the table that is running now, or null between periods. If periods
    /// overlapped, the order of the table would decide.
    /// </summary>
    public MasterLiveMissionPeriod? GetMasterLiveMissionPeriodNow()
    {
        // Read once before the scan, so that all rows are compared with the same moment.
        long now = TimeUtility.GetCurrentTimestamp();
        // The start counts and the end does not: a period from 1000 to 2000 holds at 1000 and 1999
        // but not at 2000. A period that starts at 2000 therefore takes over without a gap or an
        // overlap.
        return Data.liveMissionPeriods?.Values.FirstOrDefault(it => it.startAt <= now && now < it.endAt);
    }

    /// <summary>
    /// Unlike the plain getters here, this prepares the row before handing it out, so get passes
    /// through this method rather than from the table.
    /// </summary>
    public MasterLiveMissionPath? GetMasterLiveMissionPath(int id)
    {
        // Throws KeyNotFoundException for an unknown id; null means that the table is missing.
        MasterLiveMissionPath? pass = Data.liveMissionPasses?[id];
        // Runs on each call, also for a row that was handed out before, and gets the whole of Data
        // to work with.
        pass?.ExtensionSetup(Data);
        return pass;
    }

    /// <exception cref="KeyNotFoundException">There is no such row.</exception>
    public MasterLumaricPath? GetMasterLumaricPath(int id) => Data.lumaricPasses?[id];

    public MasterHonor? GetMasterHonor(int honorId) => Find(Data.honors, honorId);

    public Dictionary<int, MasterHonor>? GetMasterHonorMap() => Data.honors;

    public MasterHonorGroup? GetMasterHonorGroup(int honorGroupId) => Find(Data.honorGroups, honorGroupId);

    /// <summary>
    /// Shares its key with GetLoginBonusFromDay, which passes a day where this takes an id.
    /// </summary>
    public MasterLoginBonus? GetLoginBonus(int id) => Find(Data.loginBonuses, id);

    public Dictionary<int, MasterLoginBonus>? GetLoginBonusMap() => Data.loginBonuses;

    /// <summary>None beyond the last day.</summary>
    public MasterLoginBonus? GetLoginBonusFromDay(int day) => day <= Data.loginBonuses?.Count ? Find(Data.loginBonuses, day) : null;

    /// <inheritdoc cref="GetLoginBonusFromDay"/>
    public MasterBeginnerLoginBonus? GetBeginnerLoginBonusFromDay(int day) =>
        day <= Data.beginnerLoginBonuses?.Count ? Find(Data.beginnerLoginBonuses, day) : null;

    public MasterLimitedLoginBonus? GetLimitedLoginBonus(int id) => Find(Data.limitedLoginBonuses, id);

    /// <summary>Those that can be had now, if any. Neither the first nor the last moment counts.</summary>
    public MasterLimitedLoginBonus[]? GetLimitedLoginBonusInSession()
    {
        // One moment for all rows, as the filter below reads it again for each.
        long now = TimeUtility.GetCurrentTimestamp();
        // Both comparisons are strict: a bonus from 1000 to 2000 is open from 1001 to 1999.
        // GetMasterLiveMissionPeriodNow differs, as it includes the start. NoneIfEmpty keeps
        // callers from having to tell an empty array from a missing table.
        return NoneIfEmpty(Data.limitedLoginBonuses?.Values.Where(it => it.startAt < now && now < it.endAt).ToArray());
    }

    /// <summary>
    /// Finds one entry by its own id; GetLoginBonusSystemLive2Ds filters the same table by
    /// character and unit type.
    /// </summary>
    public MasterLoginBonusLive2D? GetLoginBonusSystemLive2D(int id) => Find(Data.loginBonusLive2ds, id);

    /// <summary>None for a character without any.</summary>
    public List<MasterLoginBonusLive2D>? GetLoginBonusSystemLive2Ds(int characterId, UnitType unitType) =>
        NoneIfEmpty(Data.loginBonusLive2ds?.Values.Where(it => it.characterId == characterId && it.UnitType == unitType).ToList());
}
