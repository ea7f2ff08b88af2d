/*
 * Checks the show of a draw from the hints of its opening to the results: what the dice decide,
 * what a skip leaves visible, how long the sea waits, and what stays in memory afterwards. Tests
 * write a draw as a string of rarities; Begin turns it into a response, passes it to Start and
 * waits until the sea is up. ShownAfterSkip builds on Begin and records which cards still appear.
 * Start alone does not wait, which suits a draw that never gets as far as the sea.
 */
using Velmo.Content.Shows;

namespace Velmo.Client.Tests;

/// <summary>The show of a draw, before the real tables.</summary>
public sealed class GachaShowTests : ServedTest
{
    private const string Gold = "eff_9200_omoi_r03", Breaks = "eff_9200_hansya_r03_r04";

    /// <summary>
    /// For a best card of Rare4 each throw is split at 5000. A first throw of 4999 gives the omen
    /// away at once; 5000 keeps it gold, and then a second throw of 4999 lets the reflection break
    /// while 5000 keeps that gold too.
    /// </summary>
    [Theory]
    [InlineData(CardRarityType.Rare4, 4999, 0, "eff_9200_omoi_r04", Breaks)]
    [InlineData(CardRarityType.Rare4, 5000, 4999, Gold, Breaks)]
    [InlineData(CardRarityType.Rare4, 5000, 5000, Gold, Gold)]
    [InlineData(CardRarityType.Rare3, 0, 0, Gold, "eff_9200_hansya_r03")]
    [InlineData(CardRarityType.Rare2, 0, 0, "eff_9200_omoi_r02", "eff_9200_hansya_r02")]
    public void Light_and_water_tell_what_the_dice_allow(CardRarityType best, int first, int second, string omen, string reflection)
    {
        // Holds just two numbers, so a third throw would fail on the empty queue.
        Queue<int> dice = new([first, second]);
        Assert.Equal(new RaritySuggestion(omen, reflection), RaritySuggestion.Throw(best, _ => dice.Dequeue()));
    }

    [Fact]
    public void Whoever_skips_sees_only_what_nobody_should_miss()
    {
        using PlayedGame game = Open("LiveTop");
        // A skip passes over rarity 2 and a rarity 3 that is already owned. It stops for rarity 4,
        // and for rarity 3 when "n" marks it as new.
        Assert.Equal("", ShownAfterSkip(game, "2223222222"));
        Assert.Equal("R4", ShownAfterSkip(game, "2223224222"));
        Assert.Equal("R3 R4", ShownAfterSkip(game, "223n222422"));
    }

    [Theory]
    [InlineData(30, 300)]
    [InlineData(144, 8)]
    public void It_takes_as_long_at_any_frame_rate_and_waits_as_long_as_anybody_likes(int rate, int seconds)
    {
        using PlayedGame game = Open("LiveTop");
        ScreenLayerGachaAnimation show = Begin(game, "2");
        SceneObject main = show.Effects[ScreenLayerGachaAnimation.EffectType.Main];
        NightSea sea = main.GetComponent<NightSea>()!;
        SealedNote note = sea.Notes.Single();
        game.Wait(2);

        // What breathes comes round with the loop, so that nobody sees a seam.
        (float breath, Vector3 place) = (sea.Breath, note.State.Place);
        int objects = game.FindAll<Component>(includeInactive: true).Count();
        // 30 * 300 = 9000 frames or 144 * 8 = 1152. Both times have to be whole rounds of the
        // loop, or breath and place would not match what was noted before.
        game.Step(rate * seconds, 1.0 / rate);
        Assert.Equal(breath, sea.Breath, 0.01f);
        Assert.True(Vector3.Distance(place, note.State.Place) < 0.01f);
        // Waiting must not create components, however long it lasts; inactive ones are counted as
        // well.
        Assert.Equal(objects, game.FindAll<Component>(includeInactive: true).Count());

        show.OnClickScreen();
        double tapped = game.Time;
        while (main.ActiveSelf) game.Step(1, 1.0 / rate);
        // Measured from the tap to the frame in which the sea goes out; 0.07 s allows for about
        // two frames at 30 a second.
        Assert.Equal(5.8, game.Time - tapped, 0.07);
    }

    /// <summary>What comes once stays, as the last sound of each voice does, and no further round adds to it.</summary>
    [Fact]
    public void Draw_after_draw_leaves_nothing_behind()
    {
        using PlayedGame game = Open("LiveTop");
        List<string> counts = [];
        string[] voices = [.. MasterDataManager.Instance.GetMasterCardMap()!.Values.Select(static card => AssetBundleNames.GetGachaVoiceBundleName(card.assetbundleName))];
        for (int round = 0; round < 10; round++)
        {
            Begin(game, "2234").OnClickSkip();
            // Waits until a voice has really been loaded; otherwise its absence at the end of the
            // round would prove nothing.
            game.Until(() => voices.Any(SoundManager.Instance.IsLoadedSoundBundle));
            game.Until(static () => ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.GachaResult && !ScreenManager.Instance.IsUILayerWorking);
            game.Wait(2);
            counts.Add($"{AliveThings.In(game)}, {GameLoop.Current.Routines.Count} routines, {GameLoop.Current.Motions.Count} motions");
            Assert.DoesNotContain(voices, SoundManager.Instance.IsLoadedSoundBundle);
            Assert.DoesNotContain(GachaSounds.All.Keys, SoundManager.Instance.ExistsCueName);
            Assert.DoesNotContain(
                [AssetBundleNames.GACHA_TIMELINE_MAIN_BUNDLE_NAME, AssetBundleNames.GACHA_TIMELINE_EFFECT_BUNDLE_NAME, AssetBundleNames.GACHA_OBTAIN_PRIZE_BUNDLE_NAME, "unit_background", "character/label"],
                AssetManager.Instance.Exists);
        }

        // The first three rounds may still add things that are kept; from the fourth on, the six
        // later counts must equal it exactly.
        Assert.All(counts[4..], count => Assert.Equal(counts[3], count));
    }

    [Fact]
    public void A_press_for_the_card_before_does_not_skip_a_rare_one()
    {
        using PlayedGame game = Open("LiveTop");
        ScreenLayerGachaAnimation show = Begin(game, "24");
        SceneObject rare = show.Effects[ScreenLayerGachaAnimation.EffectType.CardR4];
        // The first skip passes the sea and the rarity 2 card and lands on the rare one. The
        // second comes in the same frame, so it was meant for what was there before and must not
        // remove the rare card.
        show.OnClickSkip();
        Assert.True(rare.ActiveSelf);
        show.OnClickSkip();
        game.Wait(0.5);
        Assert.True(rare.ActiveSelf);
    }

    [Fact]
    public void A_card_that_nobody_knows_leads_to_the_results_at_once()
    {
        using PlayedGame game = Open("LiveTop");
        // Uses Start because Begin chooses cards from the table and waits for a sea that this draw
        // never shows.
        Start(game, new UserGachaResponse { obtainPrizes = [PrizeOf(-1, isNew: false)] });
        game.Until(static () => ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.GachaResult);
        Assert.NotEmpty(game.TakeErrors());
    }

    /// <param name="cards">Their rarities; "n" makes the one before it a new one.</param>
    private static ScreenLayerGachaAnimation Begin(PlayedGame game, string cards)
    {
        // Gives the ids for each rarity. In "223n" the digit 3 becomes a card of rarity 3, new
        // because "n" follows it, and "n" itself yields no card. Equal digits give the same card,
        // and a rarity that the table lacks makes First throw.
        ILookup<int, int> known = MasterDataManager.Instance.GetMasterCardMap()!.Values.ToLookup(static it => it.rarity, static it => it.id);
        Start(game, new UserGachaResponse
        {
            obtainPrizes = [.. cards.Index().Where(static it => it.Item != 'n').Select(it => PrizeOf(known[it.Item - '0'].First(), cards.ElementAtOrDefault(it.Index + 1) == 'n'))],
        });
        var show = ScreenManager.Instance.GetLayerComponent<ScreenLayerGachaAnimation>(MenuScreenType.GachaAnimation)!;
        // All four effects are made whatever the cards are, so even a draw of one card waits for
        // four.
        game.Until(() => show.Effects.Count == 4 && show.Effects[ScreenLayerGachaAnimation.EffectType.Main].ActiveSelf);
        return show;
    }

    private static void Start(PlayedGame game, UserGachaResponse response)
    {
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.GachaAnimation);
        ScreenManager.Instance.GetLayerComponent<IGachaScreen>(MenuScreenType.GachaAnimation)!.SetData(response, MasterDataManager.Instance.GetMasterGachaMap()!.Values.First().gachaBehaviors![0]);
    }

    private static UserGachaSpinObtainPrize PrizeOf(int card, bool isNew) => new() { card = new UserResource(card, UserResource.RESOURCE_TYPE_CARD, 0, 1), newFlg = isNew };

    private static string ShownAfterSkip(PlayedGame game, string cards)
    {
        ScreenLayerGachaAnimation show = Begin(game, cards);
        List<string> shown = [];
        show.OnClickSkip();
        // The condition also does the recording, looking at the active effects each time it is
        // asked, until the results are there.
        game.Until(() =>
        {
            // Keeps the last two letters of the type, so CardR4 becomes "R4". Destroyed effects
            // may still be in the table, hence the check that they are alive.
            string now = string.Join(' ', show.Effects.Where(static it => it.Value.IsAlive() && it.Value.ActiveSelf).Select(static it => it.Key.ToString()[^2..]));
            // Notes changes only, so two cards of one rarity that follow each other directly
            // appear once.
            if (now.Length > 0 && shown.LastOrDefault() != now) shown.Add(now);
            return ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.GachaResult;
        });
        return string.Join(' ', shown);
    }
}
