/*
 * Checks the login calendars, which a player screen shows one after another. A calendar takes its
 * tap in the state Receive, and the tests wait for that through Calendar, which gives null when
 * none is on the screen. The player screen disappears once all are through or skipped. Two tests
 * call Setup with bonuses of their own, to try long calendars and unknown kinds.
 */
namespace Velmo.Client.Tests;

public sealed class LoginBonusTests : ServedTest
{
    private const string NormalTitle = "Good to see you!", BeginnerTitle = "Welcome to the band!";

    /// <summary>"Tomorrow" and the hour, or "Today" while the game's day has not begun yet.</summary>
    private static string NextDay => $"Next gift: {Dates.NearDay(MasterDataManager.Instance.NextGameDay)}, {Dates.Time(MasterDataManager.Instance.NextGameDay)}";

    [Fact]
    public void Gifts_of_one_kind_come_together_and_a_tap_or_Enter_always_leads_on()
    {
        using PlayedGame game = Open("LoginBonusPlayer");
        // The order is part of the check, as each round waits for the next calendar and expects
        // this title on it.
        foreach (string title in (string[])[NormalTitle, "Season of Lamps", "Ferry Diary", BeginnerTitle])
        {
            game.Until(() => Calendar(game) is { } now && now.CurrentState == ScreenLayerLoginBonusBase.State.Receive);
            Assert.True(game.Sees(title), $"{title} is not among {string.Join(" | ", game.Texts)}");
            // The gift may not be named before the tap that receives it.
            Assert.False(game.Sees("You got"));
            game.Tap();
            game.Tap(); // Who taps fast sees the gift, too.
            Assert.True(game.Sees("You got"));
            Assert.True(game.Sees(NextDay));
            game.Wait(0.5);
            game.Press(Key.Enter);
        }

        game.Until(() => !game.FindAll<ScreenLayerLoginBonusPlayer>().Any());
    }

    [Fact]
    public void Skip_ends_all_calendars_of_the_day()
    {
        using PlayedGame game = Open("LoginBonusPlayer");
        game.Until(() => Calendar(game) is { CurrentState: ScreenLayerLoginBonusBase.State.Receive });
        game.Tap("Skip");
        game.Until(() => !game.FindAll<ScreenLayerLoginBonusPlayer>().Any());
        Assert.Null(Calendar(game));
    }

    /// <summary>
    /// These are the two sides of the limit: 16 days still fit the small layout, 17 do not.
    /// </summary>
    [Theory]
    [InlineData(16, true)]
    [InlineData(17, false)]
    public void Longer_calendars_take_the_large_layout(int days, bool isSmall)
    {
        using PlayedGame game = Open("EventLoginBonus");
        game.UntilSeen("Season of Lamps");
        MasterLimitedLoginBonus season = MasterDataManager.Instance.GetLimitedLoginBonus(1)!;
        // Bonus 1 borrows its days from bonus 2, which needs at least 17 of them, or the count of
        // cells below falls short.
        season.limitedLoginBonusDetails = [.. MasterDataManager.Instance.GetLimitedLoginBonus(2)!.limitedLoginBonusDetails!.Take(days)];
        var screen = (ScreenLayerEventLoginBonus)Calendar(game)!;
        screen.Setup([new UserLoginBonus { loginBonusId = 1, progress = days }]);
        game.Wait(3);
        // Only cells directly under thumbnailRoot are days of the calendar, so others are not
        // counted.
        Assert.Equal(days, game.FindAll<LoginBonusCell>().Count(it => it.Transform.Parent!.SceneObject.Name == "thumbnailRoot"));
        // The small layout is recognised by having exactly two of these components.
        Assert.Equal(isSmall, game.FindAll<CalendarStrings>().Count() == 2);
        Assert.False(game.Sees("Next"));
    }

    [Fact]
    public void What_no_table_knows_is_told_once_and_the_rest_is_shown()
    {
        using PlayedGame game = Open("PresentRewardDialog");
        game.UntilSeen("OK");
        game.Wait(0.3);
        game.Tap("OK");
        bool isOver = false;
        ScreenManager.Instance.AddScreen(MenuScreenType.LoginBonusPlayer);
        var player = ScreenManager.Instance.GetLayerComponent<ScreenLayerLoginBonusPlayer>(MenuScreenType.LoginBonusPlayer)!;
        // The birthday bonus cannot be shown and comes first, so the player has to pass over it,
        // go on to the beginner calendar and still report the end. Exactly two errors are expected
        // for the pair.
        player.Setup([new() { loginBonusType = "birthday", progress = 1 }, new() { loginBonusType = "beginner", progress = 8 }], () => isOver = true, null);
        player.Play();
        game.UntilSeen(BeginnerTitle);
        game.Wait(3);
        Assert.Equal(2, game.TakeErrors().Length);
        game.Tap();
        game.Until(() => isOver);
    }

    private static ScreenLayerLoginBonusBase? Calendar(PlayedGame game) => game.FindAll<ScreenLayerLoginBonusBase>().FirstOrDefault();
}
