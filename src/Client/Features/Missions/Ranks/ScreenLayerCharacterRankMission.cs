/*
 * Shows the rank, experience, next gift and missions of one character, and takes the rewards of
 * achieved missions. OnBoot settles the character and the singer layer, then RefreshScreen fills
 * the parts from user and master data. After a successful Receive a chain of callbacks runs:
 * ShowExp counts the points, ShowRank celebrates a higher rank, and ShowRankRewards tells what it
 * brings. The old UserCharacter is handed along that chain as before, while the field
 * userCharacter already holds the new one. The chain ends in RefreshScreen.
 */
namespace Velmo;

/// <summary>One singer, how well the player knows them, and the missions that bring both closer.</summary>
public sealed class ScreenLayerCharacterRankMission : ScreenLayer, CharacterRankMixin
{
    private const float EffectTime = 0.2f;

    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly UIPartsCharacterRankBadge rank = null!;
    [Part] private readonly CustomText powerBonusRate = null!;
    [Part] private readonly CharacterRankExpLayout expLayout = null!;

    /// <summary>What the next rank brings.</summary>
    [Part] private readonly RectTransform nextGift = null!;
    [Part] private readonly CustomText nextRankText = null!;
    [Part] private readonly ListView listView = null!;
    [Part] private readonly CustomButton receiveAllButton = null!;
    private List<CharacterMissionCell.ViewData> missionViewDataList = [];
    private UserCharacter userCharacter = new();
    private int characterId;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>
    /// With nothing achieved the array is empty, and Receive returns without a request.
    /// </summary>
    public void OnClickReceiveAll() => Receive([.. missionViewDataList.Where(static mission => mission.IsAchieved).Select(static mission => mission.Id)]);

    public void OnClickRewardButton() => Manager.Show1ButtonDialog<CharacterRankRewardConfirmDialog>()?.Setup(characterId);

    protected override void OnCreated()
    {
        base.OnCreated();
        listView.OnInstantiate = cell => ((MissionCellBase)cell).OnClick = OnClickCell;
    }

    protected override void OnBoot()
    {
        // A boot value of 0 leaves the id from before in place.
        if (Manager.GetBootData<int>() is var id and not 0) characterId = id;
        ScreenBootDone();
        if (!Manager.IsActiveScreen(MenuScreenType.Model2DCharacter)) Manager.AddScreen(MenuScreenType.Model2DCharacter);
        // Without a singer layer the screen still works; only the settings for it are left out.
        if (Singer is not { } singer) return;
        singer.IsManualSetup = true;
        singer.VisibleTalkWindow = false;
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        ShowSinger().Forget();
        RefreshScreen();
        // Begins outside, so that SlideIn can bring it in when the start animation is over.
        rightContentRoot.LocalPosition = RightOutside;
    }

    protected override void OnFinishStartAnimation() => SlideIn(rightContentRoot);

    protected override void OnExitStart() => SlideOut(rightContentRoot);

    /// <summary>
    /// Leaving counts as having looked: the number of waiting rewards is stored as seen, and the
    /// badge stays dark until more are waiting.
    /// </summary>
    protected override void OnExited() => this.AlreadyReadHistory(this.LoadReadHistory());

    /// <summary>Waits until the stage beside the menus stands: it may have been added with this screen.</summary>
    private async Task ShowSinger()
    {
        // The wait ends when this screen is gone, when there is no singer layer, or when that
        // layer is Playing. It goes on only while the layer exists in some other state.
        await Frames.Until(() => !this.IsAlive() || Singer is not { ScreenLayerState: not State.Playing });
        // Both are asked again because the wait also ends without them. A singer who already
        // stands there is not set up a second time.
        if (this.IsAlive() && Singer is { } singer && singer.GetCharacterId() != characterId) singer.SetupCharacter(characterId);
    }

    private static ScreenLayerModel2DCharacter? Singer => Manager.GetLayerComponent<ScreenLayerModel2DCharacter>(MenuScreenType.Model2DCharacter);

    private void RefreshScreen()
    {
        // A character without user data is shown at rank 1, with the id filled in because RankOf
        // looks it up.
        userCharacter = UserDataManager.Instance.GetCharacter(characterId) ?? new UserCharacter { characterId = characterId, characterRank = 1 };
        nameText.Content = MasterDataManager.Instance.GetMasterGameCharacter(characterId)?.FullName ?? "";
        rank.Setup(userCharacter.characterRank);
        // Without a master row for the rank the text keeps what it showed before.
        if (RankOf(userCharacter) is { } row) powerBonusRate.Content = FormattableString.Invariant($"+{CardUtility.GetCharacterRankRate(row)}%");
        ShowNextGift(MasterDataManager.Instance.GetMasterCharacterRank(characterId, userCharacter.characterRank + 1));
        expLayout.Setup(userCharacter.totalExp);
        RefreshList();
    }

    private void ShowNextGift(MasterCharacterRank? next)
    {
        // The thumbnail of an earlier refresh would otherwise stay beside the new one.
        GameObjectUtility.DestroyInTransform(nextGift);
        // Only the first box of the next rank is looked at, and below only its first gift. No next
        // rank, no box ids or an unknown box all give null, which hides the text.
        MasterResourceBox? box = next?.rewardResourceBoxIds is [var id, ..] ? MasterDataManager.Instance.GetMasterResourceBox(MasterResourceBox.PURPOSE_CHARACTER_RANK_REWARD, id) : null;
        nextRankText.SceneObject.SetActive(box is not null);
        if (box?.details is not [var gift, ..]) return;
        nextRankText.SetWordingText("MSG_RANK_NUMBER", next!.characterRank);
        UserResourceFactory.CreateThumbnail(gift, nextGift, UIPartsThumbnail.Size.L);
    }

    private void RefreshList()
    {
        missionViewDataList = MissionLists.OfCharacter(characterId);
        listView.Fill(missionViewDataList, static (CharacterMissionCell cell, CharacterMissionCell.ViewData mission) => cell.Setup(mission));
        listView.SetContentFirstIndex(0, snapSkip: true);
        receiveAllButton.Enabled = missionViewDataList.Any(static mission => mission.IsAchieved);
    }

    private static MasterCharacterRank? RankOf(UserCharacter character) =>
        MasterDataManager.Instance.GetMasterCharacterRank(character.characterId, character.characterRank);

    private void OnClickCell(MissionCellBase cell)
    {
        var mission = (CharacterMissionCell.ViewData)cell.Mission!;
        // A tap takes the reward of an achieved mission and explains one that is still open.
        if (mission.IsAchieved) Receive([mission.Id]);
        else Manager.Show2ButtonDialog<CharacterMissionDetailDialog>()?.Setup(mission);
    }

    /// <summary>The rows answer, the points are counted, a new rank is celebrated, and what it brings is told.</summary>
    private void Receive(int[] ids)
    {
        if (ids.Length == 0) return;
        APIExecutor.Instance.Execute(
            new PutUserMissionReceiveAPI(new UserMissionReceiveRequest { missionIds = ids }, UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION),
            OnFinish, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay, showLoadingIndicator: true, enableExecutingTap: false);

        void OnFinish(APICore<UserMissionReceiveRequest, SuiteUserCommonResponse> call)
        {
            // After a failed call the list and the character stay as they were.
            if (call.CurrentState != APIState.SuccessComplete) return;
            // Kept before the field is replaced, since the dialogs that follow compare the old
            // points and rank with the new ones.
            UserCharacter before = userCharacter;
            // The rows play before RefreshList fills the list anew, while they can still be found
            // by the ids that were sent.
            listView.OnExcuteAllCell((cell, _) =>
            {
                if (cell is CharacterMissionCell row && ids.Contains(row.Mission?.Id ?? 0)) row.Play();
            });
            userCharacter = UserDataManager.Instance.GetCharacter(characterId) ?? before;
            // Only the list is renewed here. Rank, points and next gift keep the old values until
            // the chain ends in RefreshScreen.
            RefreshList();
            // Taps stay off for the 0.2 seconds of EffectTime, and ShowExp turns them on again;
            // without that call the screen would stay deaf.
            Manager.DisableTapScreen(this);
            Motion.Call(EffectTime, () => ShowExp(before)).On(this);
        }
    }

    private void ShowExp(UserCharacter before)
    {
        Manager.EnableTapScreen(this);
        Manager.Show1ButtonDialog<CharacterRankExpRewardDialog>(() => ShowRank(before))
            ?.Setup(characterId, before.totalExp, userCharacter.totalExp);
    }

    private void ShowRank(UserCharacter before)
    {
        // With no higher rank, or no master row to celebrate it with, the chain ends here.
        if (userCharacter.characterRank <= before.characterRank || RankOf(userCharacter) is not { } row)
        {
            RefreshScreen();
            return;
        }

        Manager.AddScreen(MenuScreenType.CharacterRankUp);
        // The layer shows nothing in Celebrate without this data, and its OnFinished is what leads
        // on to the rewards when the layer has gone.
        Manager.GetLayerComponent<ScreenLayerCharacterRankUp>(MenuScreenType.CharacterRankUp)?.SetData(new ScreenLayerCharacterRankUp.ViewData
        {
            masterCharacterRank = row,
            masterGameCharacter = MasterDataManager.Instance.GetMasterGameCharacter(characterId),
            userCharacter = userCharacter,
            currentRank = userCharacter.characterRank,
            prevRank = before.characterRank,
            OnFinished = () => ShowRankRewards(before),
        });
        ScreenLayerInsertNoti.Tell();
    }

    /// <summary>
    /// The dialog lists the ranks above the old one up to the new one: going from 3 to 5 tells of 4
    /// and 5. Closing it leads to the new release conditions, which get RefreshScreen as their
    /// callback.
    /// </summary>
    private void ShowRankRewards(UserCharacter before) =>
        Manager.Show1ButtonDialog<CharacterRankRewardReciveDialog>(() => UIUtility.ShowNewReleaseConditionDialog(RefreshScreen))
            ?.Setup(characterId, before.characterRank, userCharacter.characterRank);
}
