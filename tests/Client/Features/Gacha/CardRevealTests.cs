/*
 * Plays the animation screen of a draw with chosen cards and checks how long a reveal lasts, what
 * taps do to it, and that missing assets do not stop it. Each test picks its cards by rarity with
 * Find and hands them to Begin, which returns the show once the sea is gone and the first card's
 * turn has come. From there the tests read the show's effects, which are keyed by type and
 * switched on and off as the cards go by.
 */
namespace Velmo.Client.Tests;

/// <summary>How each card of a draw comes, before the real tables.</summary>
public sealed class CardRevealTests : ServedTest
{
    [Theory]
    [InlineData(2, 3.5, 30)]
    [InlineData(2, 3.5, 144)]
    [InlineData(3, 6, 60)]
    [InlineData(4, 9, 30)]
    [InlineData(4, 9, 144)]
    public void It_takes_as_long_at_any_frame_rate(int rarity, double seconds, int rate)
    {
        using PlayedGame game = Open("LiveTop");
        ScreenLayerGachaAnimation show = Begin(game, Find(rarity));
        double played = 0;
        // Ends as soon as no living effect is active, which with one card means that its reveal is
        // over.
        while (show.Effects.Values.FirstOrDefault(static it => it.IsAlive() && it.ActiveSelf) is { } effect)
        {
            // It stands still until its pictures are there.
            if (effect.GetComponentInChildren<TimelineDirector>()!.IsPlaying) played += 1.0 / rate;
            game.Step(1, 1.0 / rate);
        }

        // Rarity 2 at 30 frames a second should count about 105 playing frames, 105 / 30 = 3.5;
        // the tolerance of 0.15 s is then four and a half frames.
        Assert.Equal(seconds, played, 0.15);
    }

    [Fact]
    public void One_tap_leads_to_the_whole_picture_and_the_next_to_the_next_card()
    {
        using PlayedGame game = Open("LiveTop");
        ScreenLayerGachaAnimation show = Begin(game, Find(4), Find(2));
        SceneObject first = show.Effects[ScreenLayerGachaAnimation.EffectType.CardR4], second = show.Effects[ScreenLayerGachaAnimation.EffectType.CardR2];
        game.Wait(1);
        show.OnClickScreen();
        // Tapped after about 1 s, the timeline jumps to 7 of the 9 s that rarity 4 lasts.
        Assert.Equal(7, first.GetComponent<TimelineDirector>()!.Time, 0.01);
        Assert.True(first.FindByPath("root/Main_card")!.ActiveSelf);
        Assert.False(first.FindByPath("root/Message/overlay/overlay_card_01")!.ActiveSelf);
        game.Step();
        show.OnClickScreen();
        Assert.Equal((false, true), (first.ActiveSelf, second.ActiveSelf));
    }

    [Fact]
    public void A_card_without_pictures_and_voice_comes_all_the_same()
    {
        using PlayedGame game = Open("LiveTop");
        MasterCard card = Find(4);
        // SetData gets only the card's id, so the name has to be changed in the table's own
        // object.
        card.assetbundleName = "nobody";
        ScreenLayerGachaAnimation show = Begin(game, card);
        game.Until(() => show.Effects[ScreenLayerGachaAnimation.EffectType.CardR4].FindByPath("root/Main_card")!.ActiveSelf);
        game.Until(static () => ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.GachaResult);
        game.TakeErrors();
    }

    private static MasterCard Find(int rarity) => MasterDataManager.Instance.GetMasterCardMap()!.Values.First(it => it.rarity == rarity);

    /// <summary>Leaves out the sea.</summary>
    private static ScreenLayerGachaAnimation Begin(PlayedGame game, params MasterCard[] cards)
    {
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.GachaAnimation);
        var show = ScreenManager.Instance.GetLayerComponent<ScreenLayerGachaAnimation>(MenuScreenType.GachaAnimation)!;
        show.SetData(
            new UserGachaResponse { obtainPrizes = [.. cards.Select(static card => new UserGachaSpinObtainPrize { card = new UserResource(card.id, UserResource.RESOURCE_TYPE_CARD, 0, 1) })] },
            MasterDataManager.Instance.GetMasterGachaMap()!.Values.First().gachaBehaviors![0]);
        SceneObject? sea = null;
        game.Until(() => (sea = show.Effects.GetValueOrDefault(ScreenLayerGachaAnimation.EffectType.Main)) is { ActiveSelf: true });
        game.Wait(1);
        // The first tap alone would let the sea play out its ending; the second, in the same
        // frame, cuts that short.
        show.OnClickScreen();
        show.OnClickScreen();
        Assert.False(sea!.ActiveSelf);
        return show;
    }
}
