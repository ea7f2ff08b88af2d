/*
 * Plays the gains of finished talks one after another. Setup queues a talk's gains and
 * DequeueAndPlay starts PlayAll unless it is still running, so gains that arrive meanwhile join
 * the same queue. For each entry, Play prepares the unit cards and a new jewel, lets their
 * routines overlap, counts up the header and then opens the rank-up dialogs. Cards are kept by
 * unit type in cells and reused, waiting under backyard until they are needed. Once the queue is
 * empty, PlayAll removes the screen, and OnExited refreshes the header.
 */
using System.Collections;

namespace Velmo;

/// <summary>What a conversation has earned: jewels fly into the header, and each unit that talked gains experience.</summary>
public sealed class ScreenLayerAreaExpAnimation : ScreenLayer
{
    private const float Step = 0.1f, Pause = 0.25f, PauseBeforeFlight = 0.15f, CountTime = 0.5f;

    [Part] private readonly SceneObject unitCellRoot = null!;
    [Part] private readonly SceneObject rankExpRoot = null!;
    [Part] private readonly SceneObject backyard = null!;
    private readonly Queue<PlayData> playDataQueue = [];
    private readonly Dictionary<UnitType, AreaExpUnitCell> cells = [];
    private ScreenLayerHeader? header;
    private int fixedJewelQuantity;
    private Routine? playing;

    private static ScreenLayerHome? Home => ScreenManager.Instance.GetLayerComponent<ScreenLayerHome>(MenuScreenType.Home);

    /// <summary>What the header should say when all jewels have arrived.</summary>
    private static int Jewels => UserDataManager.Instance.information?.userGamedata?.chargedCurrency?.Total ?? 0;

    /// <param name="expStartPosition">Of whoever has talked, in the world of the interface.</param>
    public void Setup(UserActionSetResponse response, MasterActionSet actionSet, Vector3 expStartPosition)
    {
        playDataQueue.Enqueue(new PlayData(response, actionSet, expStartPosition));
        fixedJewelQuantity = MasterDataManager.Instance.GetMasterConfigToInt(MasterConfig.ACTION_SET_REWARD_JEWEL_QUANTITY);
    }

    /// <summary>Plays what has been set up, one after another, then goes.</summary>
    public void DequeueAndPlay()
    {
        // A second PlayAll would take entries from the same queue and move the same cards at the
        // same time.
        if (playing is { IsDone: false }) return;
        playing = StartRoutine(PlayAll());
    }

    protected override void OnBoot()
    {
        header = ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);
        ScreenBootDone();
    }

    protected override void OnExited()
    {
        if (header.OrNone() is not { } shown) return;
        // StartAreaTalk switches this off for a first hearing, so the header's rank does not
        // update by itself until this screen has gone.
        shown.AutoUpdateRankEnabled = true;
        shown.UpdatePlayerInfo();
    }

    private IEnumerator PlayAll()
    {
        // The caller starts this right after AddScreen, when the screen may not be in its Playing
        // state yet.
        yield return Wait.Until(() => ScreenLayerState == State.Playing);
        Home?.HideMissionNotiTemporary();
        while (playDataQueue.TryDequeue(out PlayData play)) yield return Play(play);
        Home?.ShowMissionNoti();
        ScreenManager.Instance.RemoveScreen(MenuScreenType.AreaExpAnimation);
        ScreenLayerInsertNoti.Tell(); // Not before: it would lie on the units.
    }

    private IEnumerator Play(PlayData play)
    {
        // Cards of the previous entry leave unitCellRoot first, so that only the units of this one
        // are laid out there.
        foreach (AreaExpUnitCell cell in cells.Values) cell.SceneObject.SetParent(backyard);
        UnitUpdateExpResult[] results = play.Response.unitExpResults ?? [];
        // Collected into a list at once, because CreateCell sets up cards and their faces, and
        // walking a lazy query several times would do that again each time.
        List<AreaExpUnitCell> shown = [.. results.Select(result => CreateCell(result, play.ActionSet)).OfType<AreaExpUnitCell>()];
        // The user data is taken to hold the new total already, so the header is set back by the
        // reward: with a total of 500 and a reward of 10 it shows 490 until CountJewels runs.
        if (header.OrNone() is { } info) info.SetJewelInfo(Jewels - fixedJewelQuantity);

        AreaJewelElement jewel = Templates.Create<AreaJewelElement>(rankExpRoot);
        jewel.Setup(fixedJewelQuantity, play.ExpStartPosition);
        Routine rising = StartRoutine(jewel.Show());
        if (shown.Count > 0) SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_AREA_EXP_A);
        foreach (AreaExpUnitCell cell in shown)
        {
            cell.SceneObject.SetParent(unitCellRoot);
            // Not waited for: the cards appear 0.1 s apart while the jewel is still rising.
            cell.StartRoutine(cell.Play());
            yield return Wait.Seconds(Step);
        }

        yield return rising;
        yield return Wait.Seconds(Pause);
        // Building the array starts all cards absorbing now, so the gauges fill while the jewel
        // flies.
        Routine[] absorbing = [.. shown.Select(static cell => cell.StartRoutine(cell.AbsorbExp()))];
        yield return Wait.Seconds(PauseBeforeFlight);
        // If the header has gone, the jewel's own position is the target and it stays where it is.
        yield return jewel.PlayAddJewelAnimation(() => header.OrNone()?.JewelIconRectTransform.Position ?? jewel.Transform.Position);
        CountJewels();
        // Waiting for each in turn lasts as long as the slowest card. Dialogs and closing come
        // after it, so no card shrinks while its gauge still fills.
        foreach (Routine one in absorbing) yield return one;
        ShowRankUps(results, play.Response.playerRankRewards);

        yield return Wait.Seconds(Pause);
        foreach (AreaExpUnitCell cell in shown)
        {
            cell.Close();
            yield return Wait.Seconds(Step);
        }

        yield return Wait.Seconds(Pause);
        jewel.SceneObject.Destroy();
    }

    /// <returns>None for a unit of which nobody has talked.</returns>
    private AreaExpUnitCell? CreateCell(UnitUpdateExpResult result, MasterActionSet actionSet)
    {
        MasterDataManager master = MasterDataManager.Instance;
        List<MasterGameCharacter> people =
        [
            .. from id in actionSet.characterIds ?? []
               let person = master.GetMasterCharacter2D(id)
               where person is { characterType: MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER }
               let character = master.GetMasterGameCharacter(person.characterId)
               where character?.unit == result.unit
               select character,
        ];
        // Such a unit gets no card, but ShowRankUps goes through the results themselves and still
        // reports its rise.
        if (people.Count == 0 || result.expResult is null) return null;
        if (!cells.TryGetValue(result.UnitType, out AreaExpUnitCell? cell)) cells[result.UnitType] = cell = Templates.Create<AreaExpUnitCell>(backyard);
        cell.Setup(new AreaExpUnitCell.ViewData(result, people));
        return cell;
    }

    private void CountJewels()
    {
        if (header.OrNone() is not { } counting) return;
        // Both closures share this variable: the tween reads its start from it and writes each
        // step back, so the header counts from 490 to 500 in the example above, with fractions cut
        // off.
        float shown = Jewels - fixedJewelQuantity;
        Motion.To(() => shown, value => counting.SetJewelInfo((int)(shown = value)), Jewels, CountTime).With(Ease.OutCubic).On(counting.SceneObject);
        counting.JewelIconRectTransform.PunchScale(new Vector3(0.2f), CountTime, vibrations: 2);
    }

    private static void ShowRankUps(UnitUpdateExpResult[] results, UserResource[]? rewards)
    {
        // A missing expResult compares null with null, which is false, so those results drop out
        // and expResult can be read without a check below.
        UnitUpdateExpResult[] risen = Array.FindAll(results, static it => it.expResult?.beforeLevel < it.expResult?.afterLevel);
        // Without a rise neither the chain nor the reward dialog opens.
        if (risen.Length == 0) return;
        ChainDialogPlayer chain = ScreenManager.Instance.CreateChainDialogPlayer();
        foreach (UnitUpdateExpResult unit in risen)
            chain.Chain1ButtonDialog<UnitRankUpDialog>()?.Setup(unit.UnitType, unit.expResult!.beforeLevel, unit.expResult.afterLevel);
        chain.Play(null, () => UIUtility.ShowRewardDialog(
            rewards, "WORD_PLAYER_RANK_REWARD", [.. (UserDataManager.Instance.GetUnreadTopics() ?? []).OfType<MasterTopic>()], null));
    }

    private readonly record struct PlayData(UserActionSetResponse Response, MasterActionSet ActionSet, Vector3 ExpStartPosition);
}
