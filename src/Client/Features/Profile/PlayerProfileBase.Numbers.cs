/*
 * Fills the numbers of the profile card and turns it between its two pages. Setup stores
 * ProfileResponse and then calls ShowNumbers, which writes rank, song counts and the best solo
 * score from it. Arrow clicks and drags both end in Turn, which switches pages, arrows and
 * carousel marks together. OnChangeTab redraws the character icons from the same response, so it
 * too has to run after that response is stored.
 */
namespace Velmo;

/// <summary>The second page, and the way to it.</summary>
public abstract partial class PlayerProfileBase : IDragHandler
{
    private const string UserLevels = "user";

    [Part] private readonly CustomText[] rankTexts = null!;
    [Part] private readonly UIPartsGaugeExp rankExpGauge = null!;
    [Part] private readonly DeckView deckView = null!;
    [Part] private readonly CustomText[] clearCount = null!;
    [Part] private readonly CustomText[] fullcomboCount = null!;
    [Part] private readonly CustomText mvpCount = null!;
    [Part] private readonly CustomText superStarCount = null!;
    [Part] private readonly CustomText charrangeSoloScore = null!;
    [Part] private readonly UIPartsCharacterIcon soloIcon = null!;
    [Part] private readonly SceneObject rankAndStageiconRoot = null!;
    [Part] private readonly CustomIndexToggleGroup tabs = null!;
    [Part] private readonly CustomButton leftArrow = null!;
    [Part] private readonly CustomButton rightArrow = null!;
    [Part] private readonly SceneObject[] pages = null!;
    [Part] private readonly CustomImage[] carousels = null!;

    /// <summary>
    /// The values are indexes into pages and carousels, so they have to match the order of those
    /// arrays.
    /// </summary>
    public enum Page
    {
        UserInfo = 0,
        GameData = 1,
    }

    public void OnClickLeftArrow() => Turn(Page.UserInfo);

    public void OnClickRightArrow() => Turn(Page.GameData);

    /// <summary>
    /// Only a drag that goes further sideways than up or down is taken: a way of (-40, 10) is, (30,
    /// 30) is not.
    /// </summary>
    public bool TakesDrag(PointerEvent pointer) => Vector2.Abs(pointer.Position - pointer.PressPosition) is var way && way.X > way.Y;

    /// <summary>A finger turns the card over, too.</summary>
    public void OnBeginDrag(PointerEvent pointer) => Turn(pointer.Position.X < pointer.PressPosition.X ? Page.GameData : Page.UserInfo);

    /// <summary>
    /// Tab 0 shows character ranks, any other tab challenge stages. A character missing from
    /// userCharacters, or a null list, counts as rank 1.
    /// </summary>
    private void OnChangeTab(int tab)
    {
        foreach (ProfileRankAndStage it in rankAndStageiconRoot.GetComponentsInChildren<ProfileRankAndStage>())
        {
            if (tab != 0) it.Setup(ProfileRankAndStage.StageOf(it.CharacterId, ProfileResponse.userChallengeLiveSoloStages), ProfileRankAndStage.Mode.CharracgeStage);
            else it.Setup(Array.Find(ProfileResponse.userCharacters ?? [], character => character.characterId == it.CharacterId)?.characterRank ?? 1, ProfileRankAndStage.Mode.CharacterRank);
        }
    }

    private void Turn(Page page)
    {
        leftArrow.SceneObject.SetActive(page != Page.UserInfo);
        rightArrow.SceneObject.SetActive(page != Page.GameData);
        for (int i = 0; i < pages.Length; i++)
        {
            pages[i].SetActive(i == (int)page);
            carousels[i].SpriteName = i == (int)page ? "carousel_M_pk" : "carousel_M_dbl";
        }
    }

    private void ShowNumbers()
    {
        ShowRank(ProfileResponse.user!.userGamedata!);
        SongStatistics songs = SongStatistics.Of(ProfileResponse.userMusics);
        // The length of clearCount drives the loop, so fullcomboCount needs at least as many
        // entries, and SongStatistics supplies five.
        for (int i = 0; i < clearCount.Length; i++) (clearCount[i].Content, fullcomboCount[i].Content) = ($"{songs.ClearCounts[i]}", $"{songs.FullComboCounts[i]}");
        mvpCount.SetWordingText("WORD_COUNT", songs.MvpCount);
        superStarCount.SetWordingText("WORD_COUNT", songs.SuperStarCount);
        // MaxBy gives null for an empty list, so no results and no list end alike: the icon is
        // hidden and the score reads 0.
        UserChallengeLiveSoloResult? best = ProfileResponse.userChallengeLiveSoloResults?.MaxBy(static result => result.highScore);
        soloIcon.SceneObject.SetActive(best is { highScore: > 0 });
        if (best is { highScore: > 0 }) soloIcon.Setup(best.characterId, UIPartsCharacterIcon.Size.M);
        charrangeSoloScore.Content = $"{best?.highScore ?? 0:N0}";
    }

    private void ShowRank(UserGamedata player)
    {
        foreach (CustomText text in rankTexts) text.Content = $"{player.rank}";
        // The next rank is kept between 1 and the maximum. With a maximum of 50, rank 49 gives 50
        // and rank 50 gives 50 again, so at the top both experience thresholds are the same.
        int most = LevelUtility.GetLvMax(UserLevels), next = Math.Min(Math.Max(player.rank + 1, 1), most);
        rankExpGauge.Setup(
            player.rank, most, player.totalExp, LevelUtility.GetNeedsLvUpExp(UserLevels, player.rank), LevelUtility.GetNeedsLvUpExp(UserLevels, next));
    }
}
