/*
 * Turns newly achieved mission ids into short texts and plays them as lines over the screen. Each
 * Update method hands the achieved ids of one kind to Collect, which keeps a text for those not
 * yet in Player.KnownMissions. Execute then sorts the collected texts, merges equal ones and plays
 * them in the cells, with isExecuted barring a second run meanwhile. KnownMissions belongs to the
 * player's data and not to this layer, so it decides what is news even when the layer is set up
 * again.
 */
using System.Globalization;

namespace Velmo;

/// <summary>
/// Collects the missions that the player achieves, and tells of them at a calm moment: whoever has one calls <see cref="Tell"/>.
/// </summary>
public sealed class ScreenLayerInsertNoti : ScreenLayer
{
    /// <summary>One more line counts the others.</summary>
    private const int MISSION_MAX_NUM = 3;

    /// <summary>In which kinds of missions are told.</summary>
    private static readonly string[] Order =
    [
        UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, UserMissionStatus.MISSION_TYPE_NORMAL_MISSION,
        UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, UserMissionStatus.MISSION_TYPE_HONOR_MISSION,
    ];

    /// <summary>
    /// Needs MISSION_MAX_NUM + 1 entries, one of them for the counting line: the Zip in ExecuteCore
    /// drops a text that has no cell.
    /// </summary>
    [Part] private readonly InsertNotiCell[] cells = null!;
    private readonly List<(string Kind, string Text)> collected = [];
    private bool isExecuted;

    /// <summary>Lines stand over everything.</summary>
    public static bool IsTelling => ScreenManager.Instance.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti) is { isExecuted: true };

    private static UserDataManager Player => UserDataManager.Instance;

    private static MasterDataManager Master => MasterDataManager.Instance;

    public static void Tell() => ScreenManager.Instance.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti)?.Execute();

    /// <summary>
    /// Counts texts before equal ones are merged, so it can exceed the number of missions told.
    /// </summary>
    public int GetCount() => collected.Count;

    /// <summary>Does nothing while something is told.</summary>
    public void Execute()
    {
        // ExecuteCore sets the flag before its first await, so a second call right after this one
        // already finds it set.
        if (!isExecuted) ExecuteCore().Forget();
    }

    /// <summary>They are on a page of their own, and so say where.</summary>
    public void UpdateCharacterMissionData() => Collect(
        UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, Player.CharacterMissionList?.userCharacterMissions?.Select(static it => it.achievedMissionIds),
        static id => Master.GetMasterCharacterMission(id)?.sentence is { } sentence ? Fill("MSG_MISSION_NOTICE_SINGER", sentence) : null);

    public void UpdateNormalMissionData() => Collect(
        UserMissionStatus.MISSION_TYPE_NORMAL_MISSION, Player.NormalMissionList?.userNormalMissions?.Select(static it => it.achievedMissionIds),
        static id => Master.GetMasterNormalMission(id)?.sentence);

    public void UpdateBeginnerMissionData() => Collect(
        UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, Player.BeginnerMissionList?.userBeginnerMissions?.Select(static it => it.achievedMissionIds),
        static id => Master.GetMasterBeginnerMission(id)?.sentence);

    public void UpdateHonorMissionData() => Collect(
        UserMissionStatus.MISSION_TYPE_HONOR_MISSION, Player.GetHonorMissionMap()?.Values.Select(static it => it.achievedMissionIds),
        static id => Master.GetMasterHonorMission(id)?.sentence);

    protected override void OnInitComponent()
    {
        isExecuted = false;
        HideAll();
        // With missions already known this is skipped, so that those achieved since then still
        // count as news.
        if (Player.KnownMissions.Count == 0) ForgetTheOld();
    }

    /// <summary>What was achieved before the game began is no news.</summary>
    private void ForgetTheOld()
    {
        UpdateCharacterMissionData();
        UpdateNormalMissionData();
        UpdateBeginnerMissionData();
        UpdateHonorMissionData();
        // Only the texts go. The ids stay in KnownMissions, and that keeps the old missions silent
        // later.
        collected.Clear();
    }

    /// <summary>
    /// A null list or null id array counts as empty. Ids are known per kind, so id 5 of two kinds
    /// is two missions. An id is marked as known before its sentence is sought, so one without a
    /// sentence is not tried again.
    /// </summary>
    private void Collect(string kind, IEnumerable<int[]?>? achieved, Func<int, string?> sentenceOf) => Safely.Run(() =>
    {
        foreach (int id in achieved?.SelectMany(static ids => ids ?? []) ?? [])
            if (Player.KnownMissions.Add((kind, id)) && sentenceOf(id) is { } sentence) collected.Add((kind, sentence));
    });

    /// <summary>What comes meanwhile waits for the next time. Missions of several kinds may ask for the same.</summary>
    private async Task ExecuteCore()
    {
        isExecuted = true;
        // The sort is stable: within a kind, texts keep the order in which they were collected.
        string[] all = [.. collected.OrderBy(static it => Array.IndexOf(Order, it.Kind)).Select(static it => it.Text).Distinct()];
        collected.Clear();
        IEnumerable<string> told = all.Take(MISSION_MAX_NUM);
        // Five texts give three lines and a fourth that counts 2.
        if (all.Length > MISSION_MAX_NUM) told = told.Append(Fill("MSG_MISSION_NOTICE_COUNT", all.Length - MISSION_MAX_NUM));
        try
        {
            // Zip calls Play while WhenAll gathers the tasks, so the lines run side by side.
            // Without texts there is nothing to wait for, and the finally block follows at once.
            await Task.WhenAll(told.Zip(cells, Play));
        }
        finally
        {
            // Also reached when a cell fails. If the flag stayed set, Execute would do nothing
            // from then on.
            isExecuted = false;
            HideAll();
        }
    }

    private static string Fill(string wordingKey, object value) => string.Format(CultureInfo.InvariantCulture, WordingManager.Get(wordingKey), value);

    private static Task Play(string text, InsertNotiCell cell)
    {
        cell.SceneObject.SetActive(true);
        return cell.Play(text);
    }

    private void HideAll()
    {
        foreach (InsertNotiCell cell in cells) cell.SceneObject.SetActive(false);
    }
}
