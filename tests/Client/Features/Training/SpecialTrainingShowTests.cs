/*
 * Runs the special training show and its result screen on top of LiveTop and counts how often they
 * report their end. Add puts a screen up and hands its Setup a card and a callback; Begin does so
 * for the show and waits for its first picture. The callback raises the field finished, so the
 * tests can tell a missing end from a single or a doubled one.
 */
namespace Velmo.Client.Tests;

/// <summary>The show of special training and its result, before the real tables.</summary>
public sealed class SpecialTrainingShowTests : ServedTest
{
    /// <summary>
    /// Seconds of game time from the first fading picture to the callback; the timing test allows
    /// 0.15 either way.
    /// </summary>
    private const double Length = 7;

    private int finished;

    [Theory]
    [InlineData(30)]
    [InlineData(144)]
    public void It_takes_as_long_at_any_frame_rate(int rate)
    {
        using PlayedGame game = Open("LiveTop");
        Begin(game);
        double began = game.Time;
        // The frame limit equals 20 seconds at any rate, 600 frames at 30 and 2880 at 144, so a
        // show that does not end fails the length check instead of looping on.
        for (int frame = 0; finished == 0 && frame < rate * 20; frame++) game.Step(1, 1.0 / rate);
        Assert.Equal(Length, game.Time - began, 0.15);
        game.Until(static () => !ScreenManager.Instance.IsActiveScreen(MenuScreenType.NewSpecialTrainingAnimation));
        Assert.Equal(1, finished);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(Key.Enter)]
    public void One_tap_or_key_leads_on_at_once(Key? key)
    {
        using PlayedGame game = Open("LiveTop");
        Begin(game);
        game.Wait(2);
        Assert.Equal(0, finished);
        // The null row of the theory stands for a tap, the other for the key.
        if (key is { } pressed) game.Press(pressed);
        else game.TapAt(new Vector2(100, 100));
        game.Step(2);
        Assert.Equal(1, finished);
        // Together with the 2 seconds before, this goes beyond the 7 of the show, so a second
        // callback from its regular end would be counted.
        game.Wait(8);
        Assert.Equal(1, finished);
    }

    [Fact]
    public void Ten_rounds_leave_as_much_behind_as_two()
    {
        using PlayedGame game = Open("LiveTop");
        AliveThings afterTwo = default;
        for (int round = 1; round <= 10; round++)
        {
            Begin(game);
            game.Wait(5);
            game.TapAt(new Vector2(100, 100));
            game.Until(static () => !ScreenManager.Instance.IsActiveScreen(MenuScreenType.NewSpecialTrainingAnimation));
            game.Wait(1);
            // The second round is the measure, so what the first use loads and keeps does not
            // count as growth.
            if (round == 2) afterTwo = AliveThings.In(game);
        }

        Assert.Equal(10, finished);
        AliveThings.CheckNoGrowth(afterTwo, AliveThings.In(game));
        // The picture of the card must be let go too, not just the objects that showed it.
        Assert.Null(AssetManager.Instance[AssetBundleNames.GetMemberStillName("card_001")]);
    }

    /// <summary>The first tap shows the stars turned, the second one closes.</summary>
    [Fact]
    public void A_tap_completes_the_result_before_one_closes_it()
    {
        using PlayedGame game = Open("LiveTop");
        Add(game, MenuScreenType.SpecialTrainingResult);
        var result = ScreenManager.Instance.GetLayerComponent<ScreenLayerSpecialTrainingResult>(MenuScreenType.SpecialTrainingResult)!;
        game.Until(() => result.ScreenLayerState == ScreenLayer.State.Playing);
        game.Step(2);
        result.OnClickResultOK();
        Assert.Equal(0, finished);
        result.OnClickResultOK();
        Assert.Equal(1, finished);
    }

    private void Begin(PlayedGame game)
    {
        Add(game, MenuScreenType.NewSpecialTrainingAnimation);
        game.Until(() => game.FindAll<FadingPicture>().Any());
    }

    private void Add(PlayedGame game, MenuScreenType screen)
    {
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        // Takes a card whose training is already done; First throws if the player has none.
        UserCard card = UserDataManager.Instance.CardMap!.Values.First(static it => it.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE);
        ScreenManager.Instance.AddScreen(screen);
        ScreenManager.Instance.GetLayerComponent<ISpecialTrainingScreen>(screen)!.Setup(
            new SpecialTrainingCardInfo { CardId = card.cardId, UserCard = card, MasterCard = MasterDataManager.Instance.GetMasterCard(card.cardId)! }, () => finished++);
    }
}
