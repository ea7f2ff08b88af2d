/*
 * Goes from the posters of the concerts to the square, and back again when something fails. Each
 * test opens the select screen and waits for a poster's name before it taps. WalkTo then answers
 * the dialogs on the way, by pairs of what is seen and what to tap, until the wanted text appears.
 */
using Velmo.Multiplay;
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>Somebody stands before the posters.</summary>
public sealed class VirtualLiveSelectTests : ServedTest
{
    [Fact]
    public void Each_evening_tells_who_sings_there()
    {
        using PlayedGame game = Open("VirtualLiveSelect");
        game.UntilSeen("First Light Live");
        game.Wait(1);
        Assert.True(game.Sees("Thirteen O'Clock Live"));
        game.TapButton("infoButton");
        game.UntilSeen("For everybody who stays");
    }

    [Fact]
    public void A_tap_on_the_way_to_a_room_of_ones_own_does_not_lead_elsewhere()
    {
        using PlayedGame game = Open("VirtualLiveSelect");
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.UntilSeen("First Light Live");
        game.Wait(1);
        // Remembered while the button can be seen, since the tap comes later, when the way to the
        // room has begun.
        Vector2? door = PlayedGame.PlaceOf("To the square");
        game.WalkTo("Tell your friends this number", [("Plenty of room", "Own room"), ("", "OK")]);
        game.Tap("Come along");
        game.Until(static () => MultiplayManager.Instance.InRoom && !ScreenManager.Instance.HasDialog());
        // The name is kept before the stray tap. Had the tap led to another room, the names would
        // differ at the end.
        string room = MultiplayManager.Instance.CurrentRoom!.Name;
        game.TapAt(door);
        game.UntilSeen("Say something");
        Assert.Equal(room, MultiplayManager.Instance.CurrentRoom?.Name);
    }

    /// <summary>The first thing fetched says what else there is.</summary>
    [Theory]
    [InlineData("GET *virtual_live/mc/scenario*", "Try again")]
    [InlineData("GET *virtual_live/avatar/model*", "Cancel")]
    public void What_cannot_be_fetched_leads_back_and_may_be_there_the_next_time(string call, string answer)
    {
        using PlayedGame game = Open("VirtualLiveSelect");
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.UntilSeen("First Light Live");
        game.Wait(1);
        // Set only after the posters are there, so that the way to the square meets the fault and
        // not the opening of the screen.
        Faults.Set(call, new Fault { Status = 500 });
        game.WalkTo("Loading has stopped.", [("Plenty of room", "To the square"), ("", "OK")]);
        game.Wait(0.5);
        // Cleared before the answer is tapped, so that whatever this tap fetches again can
        // succeed.
        Faults.Clear();
        game.Tap(answer);
        game.Until(static () => !ScreenManager.Instance.HasDialog());
        // Wherever the answer has led, the second walk has to begin at the posters.
        if (!game.Sees("Plenty of room")) ScreenManager.Instance.PushUIScreen(MenuScreenType.VirtualLiveSelect);
        game.WalkTo("Say something", [("Plenty of room", "To the square"), ("", "OK")]);
    }
}
