/*
 * Plays talks in the town against a served game and checks what is told to the server and what the
 * player sees afterwards. Tap calls the click handler of a character, and Read then skips through
 * the scenario until its screen is gone. In between, the tests delay or break the call named by
 * Call, and draw the request log with TakeLog, which empties it. Read has to follow a tap that
 * starts a talk, as it waits for a playing scenario first.
 */
using Velmo.Engine.Tests;
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>A tap on somebody who has something to tell, from home to home.</summary>
public class TownTalkTests : ServedTest
{
    private const string Call = "PUT user/*/action-set/*";

    private static ScreenManager Screens => ScreenManager.Instance;

    /// <summary>The reply may also come when the last line has been read, or while the story fades.</summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(1, true)]
    public void A_talk_is_told_once_and_brings_what_it_brings(double delay, bool isFading)
    {
        using PlayedGame game = Open("Home");
        if (delay > 0) Faults.Set(Call, new Fault { Delay = TimeSpan.FromSeconds(delay) });
        AreaObjectCharacter somebody = game.FindTalker();
        // Drops the calls made while opening, so that the count below begins with the first tap.
        TakeLog();
        Tap(somebody);
        Tap(somebody);
        List<string> calls = [];
        // The callback runs while the scenario screen exits. With isFading it blocks there until
        // the call is in the log or patience ends; without it the condition is true at once and
        // the log stays untouched until the last HasCalled.
        Read(game, () => SpinWait.SpinUntil(() => !isFading || HasCalled(), GameTest.Patience));
        game.Until(() => Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation));
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.Header) && !Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation));
        // Read needs a playing scenario, so this third tap does tell the talk again; only the call
        // to the server must not be repeated.
        Tap(somebody);
        Read(game);
        HasCalled();
        Assert.Single(calls);

        // Moves the matching calls from the log into the list. Since the log is emptied each time,
        // the list adds up over several looks and no call is counted twice.
        bool HasCalled()
        {
            calls.AddRange(TakeLog().Where(static it => it.Contains("action-set", StringComparison.Ordinal)));
            return calls.Count > 0;
        }
    }

    [Fact]
    public void A_tap_too_many_does_not_begin_the_same_talk_again()
    {
        using PlayedGame game = Open("Home");
        AreaObjectCharacter somebody = game.FindTalker();
        Tap(somebody);
        Read(game);
        // No time passes between the end of the talk and this tap; a test below waits 1.1 before
        // it taps again.
        Tap(somebody);
        Assert.False(Screens.IsActiveScreen(MenuScreenType.Scenario));
    }

    /// <summary>Other records of the same talks came with what was bought.</summary>
    [Fact]
    public void A_talk_after_a_purchase_is_known_to_whoever_builds_the_area_anew()
    {
        using PlayedGame game = Open("Home", player: "new");
        game.UntilSeen("What shall we play?");
        game.TakeGifts();
        game.FindTalker();
        AreaIconShop stall = game.FindAll<AreaIconShop>().Single(static it => it.ShopId == 1);
        stall.OnClick!(stall);
        game.WalkTo("It is yours!", [("Gull Telescope", "Gull Telescope"), ("Gull Telescope", "Buy"), .. PlayedGame.Help]);
        game.Tap("OK");
        game.Wait(1);
        game.Press(Key.Escape);
        game.UntilSeen("What shall we play?");
        game.Wait(1);

        AreaObjectCharacter somebody = game.FindTalker();
        int talk = somebody.CurrentActionSetDetailPlayer!.ActionSetId;
        Tap(somebody);
        Read(game);
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation));
        AreaController town = Screens.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController;
        // Areas without action sets count as empty. Single also fails when two records carry the
        // same id, so an old record left beside the new one would show.
        UserActionSet known = town.UserAreaMap.Values.SelectMany(static area => area.actionSets ?? []).Single(it => it.id == talk);
        Assert.Equal(UserActionSet.ACTION_SET_STATUS_ALREADY_READ, known.status);
    }

    [Fact]
    public void A_sign_of_news_is_before_a_lantern()
    {
        using PlayedGame game = Open("Home");
        AreaObjectCharacter somebody = game.FindTalker();
        AreaSpriteRenderer sign = somebody.ViewComponent.GetComponentsInChildren<AreaSpriteRenderer>().Single(static it => it.SceneObject.Name == "news");
        AreaIconShop lantern = game.FindAll<AreaIconShop>().First();
        // Shifts the whole stall so that its first sprite lies on the sign: with the sprite at x
        // 300 and the sign at 500, the stall moves by 200, wherever its own origin is.
        lantern.Transform.Position += sign.Transform.Position - lantern.GetComponentInChildren<AreaSpriteRenderer>()!.Transform.Position;
        Camera eye = Screens.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController.AreaCamera.ViewCamera;
        Assert.True(eye.GetComponent<ColliderRaycaster>()!.TryHit(eye.WorldToScreen(sign.Transform.Position).AsVector2(), out PointerHit hit));
        Assert.True(hit.Object.IsWithin(sign.SceneObject.Parent!), hit.Object.Name);
    }

    [Fact]
    public void A_push_may_begin_on_a_sign_of_news()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen("Live");
        AreaObjectCharacter somebody = game.FindTalker();
        AreaCamera eye = Screens.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController.AreaCamera;
        SceneObject sign = somebody.ViewComponent.GetComponentsInChildren<AreaSpriteRenderer>().Single(static it => it.SceneObject.Name == "news").SceneObject;
        game.Wait(5);
        Vector2 place = default, before = eye.Position;
        // The place is worked out anew at each try, as the sign's point on the screen moves with
        // the camera; the press below uses the one that hit the sign itself.
        game.Until(() => GameLoop.Current.PointerEvents.TryHit(place = eye.ViewCamera.WorldToScreen(sign.Transform.Position).AsVector2(), out PointerHit hit) && hit.Object == sign);
        InputDevices hand = GameLoop.Current.Devices;
        hand.Press(place, device: PointerDevice.Finger);
        game.Step();
        float way = 0;
        foreach (int x in (int[])[100, 200, 100, 0, -100, -200]) // At one end of the street it goes only one way.
        {
            hand.Move(place + new Vector2(x, 0), device: PointerDevice.Finger);
            game.Step(2);
            // The finger comes back and goes the other way, so the largest distance counts and not
            // the last one.
            way = MathF.Max(way, Vector2.Distance(before, eye.Position));
        }

        hand.Release(device: PointerDevice.Finger);
        Assert.True(way > 50);
    }

    [Fact]
    public void When_the_talk_cannot_be_told_to_the_server_the_town_goes_on()
    {
        using PlayedGame game = Open("Home");
        Faults.Set(Call, new Fault { Status = 500 });
        Tap(game.FindTalker());
        game.Until(() => game.Texts.Contains("Cancel"));
        game.Tap("Cancel");
        Read(game);
        game.TakeErrors();
        Faults.Clear();
        game.Wait(1.1); // Sooner it would be a tap too many.
        Tap(game.FindTalker());
        Read(game);
        game.Until(static () => Screens.IsActiveScreen(MenuScreenType.AreaExpAnimation));
    }

    /// <summary>The server was still asked what is due when somebody was tapped.</summary>
    [Fact]
    public void What_waits_at_home_waits_for_the_end_of_a_talk()
    {
        using PlayedGame game = Open("Home");
        game.WalkTo("Any song, at your own pace", [("What shall we play?", "Live")]);
        // Ids without a topic give null and are passed over; First throws when no topic up to 99
        // has this type.
        MasterTopic opened = Enumerable.Range(1, 99).Select(MasterDataManager.Instance.GetMasterTopic).First(static it => it?.topicType == MasterTopic.TOPICTYPE_CHALLENGE_LIVE)!;
        UserDataManager.Instance.UpdateAll(new UserDataAll { unreadUserTopics = [new UserTopic { topicId = opened.id }] });
        UserDataManager.LoginBonusStatus = true;
        Faults.Set("PUT user/*/home/refresh", new Fault { Delay = TimeSpan.FromSeconds(0.5) });
        Screens.ChangeUIScreen(MenuScreenType.Home);
        game.Until(static () => !Screens.IsUILayerWorking);
        Tap(game.FindTalker());
        Read(game, static () => Assert.False(Screens.HasDialog()));
        game.UntilSeen("Challenges are open!");
    }

    private static void Tap(AreaObjectCharacter somebody) => somebody.OnClick!(somebody);

    /// <summary>
    /// Space is pressed once per check until the layer is exiting; onFade then runs once, before
    /// the screen is gone.
    /// </summary>
    private static void Read(PlayedGame game, Action? onFade = null)
    {
        game.Until(() => game.FindAll<ScenarioPlayer>().Any(static it => it.IsPlaying));
        game.Until(() =>
        {
            game.Press(Key.Space);
            return Screens.GetLayerComponent<ScreenLayerScenario>(MenuScreenType.Scenario)!.ScreenLayerState == ScreenLayer.State.Exiting;
        });
        onFade?.Invoke();
        game.Until(static () => !Screens.IsActiveScreen(MenuScreenType.Scenario));
    }
}
