/*
 * Fills a one-button dialog with a concert's name, displayed schedule, singers and rewards,
 * looking up the reward box in the master data.
 */
namespace Velmo;

/// <summary>Who sings at a concert, when, and what everybody gets who comes.</summary>
public sealed class VirtualLiveInfoDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText scheduleText = null!;
    [Part] private readonly SceneObject charaRoot = null!;
    [Part] private readonly SceneObject rewardRoot = null!;

    public void Setup(MasterVirtualLive live)
    {
        TitleText = live.name ?? "";
        scheduleText.Content = VirtualLiveUtility.GetDisplayedSchedule(live) is { } schedule
            ? $"{VirtualLiveSelectData.TellTime(schedule.startAt)} – {Dates.Time(schedule.endAt)}"
            : "";
        // Icons are added to the root and none are removed, so Setup is meant for one call per
        // dialog.
        foreach (MasterVirtualLiveCharacter singer in (live.virtualLiveCharacters ?? []).OrderBy(static it => it.seq))
        {
            var icon = Templates.Create<UIPartsCharacterIcon>(charaRoot);
            icon.CharacterId = singer.characterId;
        }

        // A concert without a reward asks for box 0; where no box is found, no reward cells are
        // made.
        MasterResourceBox? box = MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_VIRTUAL_LIVE_REWARD, live.virtualLiveReward?.resourceBoxId ?? 0);
        foreach (ResourceBoxDetail detail in box?.details ?? []) Templates.Create<UIPartsRewardConfirmDialogCellItem>(rewardRoot).Setup(detail);
    }
}
