/*
 * Builds a card's own power from four sources: the row of its level, special training, the master
 * rank steps taken and the stories read. GetTotalPowerBy adds the four for one parameter, and
 * GetTotalPower sums that over the three parameters. The overloads with a level reckon the card at
 * that level, while training, rank and stories stay as the player has them. The percentages of
 * areas and character ranks are applied to these per-parameter totals, so a change here shifts
 * those bonuses too.
 */
using System.Diagnostics.CodeAnalysis;

namespace Velmo;

/// <summary>The power that a card has by itself: its level, special training, master rank and the stories that were read.</summary>
public static partial class CardUtility
{
    public static int GetDefaultParameterBy(MasterCard masterCard, UserCard userCard, CardParameterType parameter) =>
        GetDefaultParameterBy(masterCard, userCard.level, parameter);

    public static int GetDefaultParameterBy(MasterCard masterCard, int cardLv, CardParameterType parameter)
    {
        // Level and parameter must both match, and the first such row wins. A card without rows
        // ends in the log and 0, like one whose level is not listed.
        foreach (MasterCardParameter row in masterCard.cardParameters ?? [])
            if (row.cardLevel == cardLv && row.CardParameterType == parameter) return row.power;
        LogUtility.LogError("Not found Master Card parameter. cardId.{0} cardLv.{1} cardParameterType.{2}", masterCard.id, cardLv, parameter);
        return 0;
    }

    public static int GetDefaultParameter(MasterCard masterCard, UserCard userCard) => GetDefaultParameter(masterCard, userCard.level);

    /// <summary>
    /// Adds the rows of this level whatever their parameter. Unlike the lookup for one parameter it
    /// logs nothing when no row fits; the sum is then simply 0.
    /// </summary>
    public static int GetDefaultParameter(MasterCard masterCard, int cardLv) =>
        (masterCard.cardParameters ?? []).Where(row => row.cardLevel == cardLv).Sum(static row => row.power);

    public static int GetSpecialTrainingBonusBy(MasterCard masterCard, CardParameterType parameter) => Pick(
        parameter, masterCard.specialTrainingPower1BonusFixed, masterCard.specialTrainingPower2BonusFixed, masterCard.specialTrainingPower3BonusFixed);

    public static int GetSpecialTrainingAllBonus(MasterCard masterCard) =>
        SumOfParameters(parameter => GetSpecialTrainingBonusBy(masterCard, parameter));

    /// <summary>
    /// A lesson row holds the gain of its own step, so a rank is worth the sum of the rows up to
    /// it. With gains of 50, 60 and 70, rank 2 gives 110. Take counts positions and not rank
    /// numbers, which is why LessonsOf must sort; a rank beyond the last row adds only the rows
    /// there are.
    /// </summary>
    public static int GetMasterRankBonusBy(int rarity, int masterRank, CardParameterType parameter) =>
        masterRank == 0 ? 0 : LessonsOf(rarity).Take(masterRank).Sum(row => BonusOf(row, parameter));

    public static int GetMasterRankBonus(int rarity, int masterRank) =>
        SumOfParameters(parameter => GetMasterRankBonusBy(rarity, masterRank, parameter));

    /// <summary>What the step to this rank alone adds.</summary>
    public static int GetMasterRankBonusOneRankOnlyBy(int rarity, int masterRank, CardParameterType parameter) =>
        LessonsOf(rarity).ElementAtOrDefault(masterRank - 1) is { } row ? BonusOf(row, parameter) : 0;

    /// <summary>
    /// Rank 1 is the row at index 0. Rank 0 asks for index -1, where ElementAtOrDefault finds no
    /// row instead of throwing, so it counts as 0.
    /// </summary>
    public static int GetMasterRankBonusOneRankOnly(int rarity, int masterRank) =>
        SumOfParameters(parameter => GetMasterRankBonusOneRankOnlyBy(rarity, masterRank, parameter));

    public static int GetEpisodeReadBonusBy(UserCardEpisode? userCardEpisode, CardParameterType parameter)
    {
        // A null episode ends here too, since a missing status is not equal to already_read.
        // Neither case is logged, as an unread story is normal.
        if (userCardEpisode?.ScenarioStatus != EpisodeStatus.already_read) return 0;
        if (Master.GetMasterCardEpisode(userCardEpisode.cardEpisodeId) is { } episode) return BonusOf(episode, parameter);
        LogUtility.LogError("MasterCardEpisodeが見つからない. cardEpisodeId.{0}", userCardEpisode.cardEpisodeId);
        return 0;
    }

    public static int GetEpisodeReadBonus(UserCardEpisode? userCardEpisode) =>
        SumOfParameters(parameter => GetEpisodeReadBonusBy(userCardEpisode, parameter));

    /// <summary>What the story gives once it has been read.</summary>
    public static int GetEpisodeReadBonus(MasterCardEpisode masterCardEpisode) =>
        SumOfParameters(parameter => BonusOf(masterCardEpisode, parameter));

    public static int GetEpisodesReadBonusBy(UserCard userCard, CardParameterType parameter) =>
        (userCard.episodes ?? []).Sum(episode => GetEpisodeReadBonusBy(episode, parameter));

    public static int GetEpisodesReadBonus(UserCard userCard) => SumOfParameters(parameter => GetEpisodesReadBonusBy(userCard, parameter));

    public static int GetTotalPowerBy(MasterCard? masterCard, UserCard userCard, CardParameterType parameter) =>
        GetTotalPowerBy(masterCard, userCard, userCard.level, parameter);

    public static int GetTotalPowerBy(MasterCard? masterCard, UserCard userCard, int cardLv, CardParameterType parameter)
    {
        if (IsMissing(masterCard)) return 0;
        // The training bonus counts only with the status for done; any other status adds 0.
        int training = userCard.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE ? GetSpecialTrainingBonusBy(masterCard, parameter) : 0;
        return training + GetMasterRankBonusBy(masterCard.rarity, userCard.masterRank, parameter)
            + GetEpisodesReadBonusBy(userCard, parameter) + GetDefaultParameterBy(masterCard, cardLv, parameter);
    }

    public static int GetTotalPower(MasterCard? masterCard, UserCard userCard) => GetTotalPower(masterCard, userCard, userCard.level);

    /// <summary>
    /// The card is tested before the sum so that a missing one is logged once, not once for each of
    /// the three parameters.
    /// </summary>
    public static int GetTotalPower(MasterCard? masterCard, UserCard userCard, int cardLv) =>
        IsMissing(masterCard) ? 0 : SumOfParameters(parameter => GetTotalPowerBy(masterCard, userCard, cardLv, parameter));

    /// <summary>With or without what areas and characters add.</summary>
    public static int GetTotalPower(MasterCard? masterCard, UserCard userCard, bool includedBuff) =>
        GetTotalPower(masterCard, userCard) + (includedBuff && masterCard is not null ? GetBuffPower(masterCard, userCard) : 0);

    /// <summary>Of a card that nobody holds, after special training.</summary>
    public static int GetTotalPower(MasterCard masterCard, int cardLv) => GetDefaultParameter(masterCard, cardLv) + GetSpecialTrainingAllBonus(masterCard);

    /// <summary>
    /// The attribute tells the compiler that the card is not null once this returns false, so
    /// callers can use it without another test.
    /// </summary>
    private static bool IsMissing([NotNullWhen(false)] MasterCard? masterCard)
    {
        if (masterCard is null) LogUtility.LogError("Not found Master Card.");
        return masterCard is null;
    }

    /// <summary>From the first rank to the last.</summary>
    private static IEnumerable<MasterMasterLesson> LessonsOf(int rarity) =>
        (Master.GetMasterMasterLesson() ?? []).Where(row => row.cardRarity == rarity).OrderBy(static row => row.masterRank);

    private static int BonusOf(MasterMasterLesson row, CardParameterType parameter) =>
        Pick(parameter, row.power1BonusFixed, row.power2BonusFixed, row.power3BonusFixed);

    private static int BonusOf(MasterCardEpisode row, CardParameterType parameter) =>
        Pick(parameter, row.power1BonusFixed, row.power2BonusFixed, row.power3BonusFixed);
}
