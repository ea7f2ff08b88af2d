/*
 * Leads through the dialogs and screens after a completed stage, where each step opens the next
 * from its callback. The constructor starts the chain: a new rank shows the stage-up screen first,
 * an unchanged one goes straight to the gifts. Experience follows, then, if the character's level
 * rose, the rank-up screen and its gifts. The owner creates one instance and polls IsFinished.
 */
namespace Velmo;

/// <summary>All that follows a completed stage, one after the other: badges, gifts, experience of the character, and what a higher rank opens.</summary>
internal sealed class ChallengeLiveStageUpChain
{
    private readonly int characterId;
    private readonly UserChallengeLiveStageResult stage;
    /// <summary>
    /// A missing result becomes a fresh object, so the later steps need no null checks.
    /// </summary>
    private readonly UpdateExpResult exp;

    public ChallengeLiveStageUpChain(int characterId, UserChallengeLiveStageResult stage)
    {
        (this.characterId, this.stage, exp) = (characterId, stage, stage.characterExpResult ?? new UpdateExpResult());
        if (stage.beforeRank == stage.afterRank)
        {
            // An extra stage begins again: there is no new badge to show.
            ShowGifts("WORD_EXTRA_STAGE_REWARD");
            return;
        }

        Manager.AddScreen(MenuScreenType.ChallengeLiveStageUp);
        // Works only after AddScreen, since the layer is taken to exist here.
        Manager.GetLayerComponent<ScreenLayerChallengeLiveStageUp>(MenuScreenType.ChallengeLiveStageUp)!.SetData(new()
        {
            CharacterId = characterId, PrevRank = stage.beforeRank, CurrentRank = stage.afterRank, OnFinished = () => ShowGifts("WORD_STAGE_UP_REWARD"),
        });
    }

    public bool IsFinished { get; private set; }

    private static ScreenManager Manager => ScreenManager.Instance;

    private void ShowGifts(string title) => UIUtility.ShowRewardDialog(stage.challengeStageRewards, title, null, ShowExperience);

    private void ShowExperience() =>
        Manager.Show1ButtonDialog<CharacterRankExpRewardDialog>(CheckRank)!.Setup(characterId, exp.beforeTotalExp, exp.afterTotalExp);

    private void CheckRank()
    {
        // From level 4 to 5 the chain goes on to the rank-up screen; from 5 to 5 it ends here.
        if (exp.beforeLevel >= exp.afterLevel)
        {
            IsFinished = true;
            return;
        }

        Manager.AddScreen(MenuScreenType.CharacterRankUp);
        Manager.GetLayerComponent<ScreenLayerCharacterRankUp>(MenuScreenType.CharacterRankUp)!.SetData(new()
        {
            masterCharacterRank = MasterDataManager.Instance.GetMasterCharacterRank(characterId, exp.afterLevel)!,
            masterGameCharacter = MasterDataManager.Instance.GetMasterGameCharacter(characterId),
            userCharacter = UserDataManager.Instance.GetCharacter(characterId),
            currentRank = exp.afterLevel,
            prevRank = exp.beforeLevel,
            OnFinished = ShowRankGifts,
        });
    }

    /// <summary>
    /// The innermost callback is what ends this branch. If it were lost, whoever waits for
    /// IsFinished would wait forever.
    /// </summary>
    private void ShowRankGifts() => Manager.Show1ButtonDialog<CharacterRankRewardReciveDialog>(
        () => UIUtility.ShowNewReleaseConditionDialog(() => IsFinished = true))!.Setup(characterId, exp.beforeLevel, exp.afterLevel);
}
