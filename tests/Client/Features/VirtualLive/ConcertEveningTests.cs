/*
 * Plays a visit to the concert square through the screens, as a user would with mouse, finger or
 * keys. The long test goes from the poster to the square, chats, buys a cap, enters the hall,
 * walks back out and puts the cap on; the thing returned by BuyCap is carried to WearCap, which
 * finds it again by its Id. The shorter test stays in the square and waves by keyboard. Steps are
 * joined by waits on what is seen or on the state of the managers, because scenes and avatars come
 * up over many frames.
 */
namespace Velmo.Client.Tests;

/// <summary>An evening as somebody has it who is new to concerts: among the people of the town, in the hall, and home with a cap.</summary>
[Trait(SharedTests.Lasts, "long")]
public sealed class ConcertEveningTests : ServedTest
{
    private const string LiveTop = "Any song, at your own pace";

    /// <summary>The doors are open, and there is time for everything.</summary>
    public ConcertEveningTests() => ComeBeforeConcert(12 * 60);

    private static ScreenManager Screens => ScreenManager.Instance;

    /// <summary>
    /// Read anew at each use and null while there is no manager, so conditions that run during a
    /// change of scene go through it with a question mark.
    /// </summary>
    private static VirtualLivePlayerManager? People => VirtualLivePlayerManager.Instance.OrNone();

    /// <summary>
    /// The whole evening runs once per device. They part ways at the chat, where a finger sends
    /// with the button and the mouse user with Enter.
    /// </summary>
    [Theory]
    [InlineData(PointerDevice.Mouse)]
    [InlineData(PointerDevice.Finger)]
    public void A_newcomer_is_waved_at_and_answered_buys_a_cap_hears_a_concert_and_wears_the_cap(PointerDevice hand)
    {
        using PlayedGame game = Open("LiveTop");
        game.Hand = hand;
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.WalkTo("Plenty of room", [(LiveTop, "Concerts"), .. PlayedGame.Help]);
        game.ReadHelp();
        VirtualLiveSelectView posters = game.FindAll<VirtualLiveSelectView>().Single();
        VirtualLiveSelectData.Setting open = posters.Lives.First(static it => it.Status == LiveScheduleStatus.open);
        game.Tap(open.Live.name!);
        game.Wait(1);
        game.WalkTo("Say something", [("Plenty of room", "To the square"), ("", "OK")]);

        // Only the wave of somebody else counts, so one's own player is left out.
        game.Until(static () => People?.Players.Any(static it => !it.IsMine && it.Avatar?.CurrentAnimationName == "avatar_motion04") == true);
        game.Wait(6);
        game.ReadHelp();
        game.Tap("Say something");
        game.Write("Who sings tonight?");
        if (hand == PointerDevice.Finger) game.TapButton("chatButton");
        else game.Press(Key.Enter);
        // Compared by its end, so that whatever stands before the answer in the same text does not
        // matter.
        game.Until(() => game.Texts.Any(static it => it.EndsWith("I have both colours with me.")));

        AvatarThing cap = BuyCap(game);
        EnterHall(game);
        game.Until(() => game.FindAll<VirtualLiveController>().SingleOrDefault() is not null);
        game.Wait(5);
        game.ReadHelp();
        game.Press(Key.Escape);
        // The hall is left behind only when one's own player, the square and its screen are all
        // there; the next Escape is meant for the square.
        game.Until(static () => People?.MyPlayer is not null && VirtualLiveLobbyController.Instance is not null && Screens.IsActiveScreen(MenuScreenType.VirtualLiveLobby));
        game.Wait(4);
        game.Press(Key.Escape);
        game.UntilSeen("Leave the square?");
        game.Wait(0.5);
        game.Tap("Leave");
        game.WalkTo(LiveTop, [("Welcome aboard", "OK"), ("Who shall sing?", "OK")]);
        game.Wait(8);
        WearCap(game, cap);
    }

    /// <summary>
    /// The condition below acts as well as looks: while one's own wave has not been seen, each pass
    /// presses something. The first pass opens the selector by its icon, a later one picks the wave
    /// from it.
    /// </summary>
    [Fact]
    public void Whoever_waves_with_keys_alone_is_waved_at()
    {
        const string wave = "avatar_motion04";
        using PlayedGame game = OpenScene(nameof(PlazaRoom), []);
        game.ForgivesErrors = true;
        game.Until(static () => People is { MyPlayer.Avatar: not null } && People.Players.Count() > 5);
        game.Wait(10); // Whoever comes is greeted.
        game.ReadHelp();
        KeyFinger finger = game.FindAll<KeyFinger>().Single();
        int waved = 0;
        game.Until(() =>
        {
            // Once set it stays 1, because one's own wave may be over before somebody answers it.
            waved = People!.MyPlayer!.Avatar!.CurrentAnimationName == wave ? 1 : waved;
            if (waved == 0) Tap(game.FindAll<VirtualLiveAvatarMotionSelector>().Single().IsOpen ? "Wave" : $"{Icon.Parse("sparkles")}");
            return waved > 0 && People.Players.Any(static it => !it.IsMine && it.Avatar?.CurrentAnimationName == wave);
        });

        void Tap(string what)
        {
            // Tab moves on at least once, even from a control that matches already. The loop ends
            // only on a match, so the text or icon has to be within reach of Tab.
            do game.Press(Key.Tab);
            while (finger.Held?.GetComponentsInChildren<Text>().Any(it => it.Content == what || $"{it.Icon}" == what) != true);
            game.Press(Key.Enter);
            game.Wait(0.5);
        }
    }

    private static AvatarThing BuyCap(PlayedGame game)
    {
        game.TapAt(Canvas.PlaceOf(game.FindAll<VirtualLiveLobbyIconView>().Single(static it => it.SceneObject.Name == nameof(VirtualLiveLobbyIcon.IconType.Shop)).RectTransform));
        game.UntilSeen("Nothing chosen");
        game.Wait(1);
        game.Tap("Hats and more");
        game.Wait(0.5);
        // Kept as data and not as a cell, since the wardrobe has cells of its own.
        AvatarThing cap = game.FindAll<AvatarCell>().First(static it => !it.Data.IsTicked).Data;
        Choose(game, cap);
        game.Tap("Buy");
        game.UntilSeen("Pay with stage coins");
        game.Wait(0.5);
        game.TapButton("positiveButton");
        game.UntilSeen("It is yours!");
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(1);
        game.Press(Key.Escape);
        game.Until(static () => Screens.GetCurrentUIScreenType() == MenuScreenType.VirtualLiveLobby);
        game.Wait(1);
        return cap;
    }

    /// <summary>On foot, to the water over the open ring. Somebody may stand before it: then a few steps aside lead round them and what is told of them.</summary>
    private static void EnterHall(PlayedGame game)
    {
        // The way is tried up to eight times. Each try works out the entrance's place on the
        // screen again, because the camera may have moved with the player, and then looks for the
        // question ten times.
        VirtualLiveLobbyController square = VirtualLiveLobbyController.Instance!;
        for (int i = 0; i < 8 && !game.Sees("Go to the hall now?"); i++)
        {
            if (game.FindAll<VirtualLiveLobbyPlayerInfo>().Any())
            {
                // The side changes with each try, left on even ones and right on odd ones, so that
                // a blocked way is not tried twice running.
                game.TapAt(new Vector2(i % 2 == 0 ? 500 : 1400, 250));
                game.Wait(1.5);
            }

            game.TapAt(square.LobbyCamera.ToScreen(square.EnterArea!.Transform.Position + new Vector3(0, 1, 0)).AsVector2());
            for (int moment = 0; moment < 10 && !game.Sees("Go to the hall now?"); moment++) game.Wait(0.5);
        }

        // The loop above ends quietly when its tries are used up; this wait is what makes the
        // question a condition of going on.
        game.UntilSeen("Go to the hall now?");
        game.Wait(0.5);
        game.Tap("Go");
    }

    private static void WearCap(PlayedGame game, AvatarThing cap)
    {
        Screens.PushUIScreen(MenuScreenType.VirtualLiveSetting);
        game.UntilSeen("Your Listener");
        game.Wait(1);
        game.Tap("Clothes");
        game.Wait(0.5);
        game.Tap("Hats and more");
        game.Wait(0.5);
        Choose(game, cap);
        game.Tap("That's me!");
        // Looks at the user's data, not at the picture, as a cap that is only tried on can be seen
        // too.
        game.Until(() => UserDataManager.Instance.Avatar!.avatarAccessoryId == cap.Id);
    }

    /// <summary>
    /// The cell is found by Id and has to be in the open drawer; its name on the screen shows that
    /// the tap has arrived.
    /// </summary>
    private static void Choose(PlayedGame game, AvatarThing thing)
    {
        game.TapAt(Canvas.PlaceOf((RectTransform)game.FindAll<AvatarCell>().Single(it => it.Data.Id == thing.Id).Transform));
        game.UntilSeen(thing.Name);
        game.Wait(0.3);
    }
}
