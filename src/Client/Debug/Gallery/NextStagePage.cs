/*
 * Builds a challenge live and an invented clear response, then shows the score detail of a
 * challenge result with them. CreateLive takes vocal and card from the data at hand and has a
 * fallback for each. The detail page is created in the UI layer, filled by Setup and
 * SetResponseData, and only then initialized and started.
 */
namespace Velmo;

/// <summary>Points that lead to the next challenge stage. A tap goes on.</summary>
public sealed class NextStagePage : MenuPage
{
    /// <summary>With the first song and the first card of a character whom the player may challenge.</summary>
    internal static ChallengeLiveBootData CreateLive()
    {
        const int Song = 1;
        UserCard[] cards = UserDataManager.Instance.CardList?.userCards ?? [];
        // Prefers a card of character 1, then the first card owned; with no cards it is null, and
        // character 1 with card id 0 is used below.
        UserCard? leader = Array.Find(cards, static card => CharacterOf(card) == 1) ?? cards.FirstOrDefault();
        int vocal = MasterDataManager.Instance.GetMasterMusicAll(Song)?.musicVocals?.FirstOrDefault()?.id ?? 0;
        return new ChallengeLiveBootData(Song, nameof(MusicDifficulty.expert), vocal, leader is null ? 1 : CharacterOf(leader), [leader?.cardId ?? 0]);
    }

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        UserDataManager player = UserDataManager.Instance;
        ChallengeLiveBootData live = player.ChallengeLiveBootData = CreateLive();
        int notes = live.MusicData?.Difficulty?.noteCount ?? 0;
        // A character the player does not have counts as rank 1 with 0 experience.
        UserCharacter? singer = player.GetCharacter(live.CharacterId);
        (int rank, int exp) = (singer?.characterRank ?? 1, singer?.totalExp ?? 0);
        var page = Templates.Create<ScreenChallengeLiveResultScoreDetail>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI));
        page.Setup(new ScreenLiveResultScoreDetailBase.SetupData
        {
            ScoreRank = "S", BootData = live, ResultData = new ChallengeLiveResultData(FreeLiveResultPage.ScoreOf(live, notes)), FullComboFlag = true,
        });
        // 300 + 1400 make 1700 points; 700 remain in stage 2, so stage 1 took 1000.
        page.SetResponseData(new UserChallengeLiveClearResponse
        {
            userChallengeLiveStageResult = new UserChallengeLiveStageResult
            {
                beforeRank = 1, beforePoint = 300, addPoint = 1400, afterRank = 2, afterPoint = 700,
                characterExpResult = new UpdateExpResult { beforeLevel = rank, afterLevel = rank, beforeTotalExp = exp, afterTotalExp = exp + 5 },
            },
        });
        page.Initialize(isEndedDestroy: false);
        page.StartScreen();
    }

    private static int CharacterOf(UserCard card) => MasterDataManager.Instance.GetMasterCard(card.cardId)?.characterId ?? 0;
}
