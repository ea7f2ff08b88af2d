/*
 * Plays the square through keys, stick and taps, and reads the outcome from the scene. The tests
 * open the plaza without other people, or the cheer board, wait until what they need is there, and
 * then compare positions, texts or counts. Walking is measured as the way between two positions,
 * so each step begins where the one before has ended.
 */
namespace Velmo.Client.Tests;

/// <summary>The square as a visitor has it at hand.</summary>
public sealed class SquareTests : ServedTest
{
    [Fact]
    public void Keys_walk_as_the_stick_does_and_write()
    {
        using PlayedGame game = OpenScene(nameof(Plaza), new() { ["people"] = "0", ["minutes"] = "25", ["near"] = "0.7" });
        game.Until(() => game.FindAll<VirtualLivePlayer>().Any());
        game.Wait(1);
        game.ReadHelp();
        VirtualLivePlayer me = game.FindAll<VirtualLivePlayer>().Single();
        VirtualLiveLobbyController lobby = game.FindAll<VirtualLiveLobbyController>().Single();

        // Half a second brings her one unit ahead. Two keys at once bring her about one unit as
        // well, 0.7 to each side, and not 1.4.
        AssertWalk(new(0, 1), () => game.Hold(0.5, Key.Up));
        AssertWalk(new(0.7f, 0.7f), () => game.Hold(0.5, Key.Right, Key.Up));
        AssertWalk(new(-1, 0), () => game.Hold(0.5, Key.Left));
        AssertWalk(new(0.6f, 0.8f), () =>
        {
            // The stick at (0.3, 0.4) is half tilted. Sixty frames of it bring her one unit in the
            // same direction, to (0.6, 0.8).
            for (int frame = 0; frame < 60; frame++)
            {
                lobby.OnDragPad(new Vector2(0.3f, 0.4f));
                game.Step();
            }

            // Without letting go here she would walk on, and the check that she stands still for
            // two seconds would fail.
            lobby.OnVirtualPadUp();
        });
        // She faces where she walked last: the arc tangent of 0.6 / 0.8 is 36.87 degrees.
        Assert.Equal(36.87f, float.RadiansToDegrees(MathF.Atan2(me.Transform.Forward.X, me.Transform.Forward.Z)), 0.01f);
        AssertWalk(default, () => game.Wait(2));
        // She is turned by 36.87 degrees, yet the offset has no X: the camera follows her place
        // and not her turning.
        Vector3 above = lobby.LobbyCamera.ViewCamera.Transform.Position - me.Transform.Position;
        Assert.True(Vector3.Distance(new(0, 0.25f + 1.225f, -2.8f), above) < 0.01f, $"The camera hangs at {above}");

        // Whoever writes does not walk, nor does whoever is asked something.
        game.Press(Key.Enter);
        game.Write("Hello, harbour!");
        // The text is still being written, so Left must not move her. The next Enter sends it, and
        // only then do the keys walk again.
        AssertWalk(default, () => game.Hold(0.5, Key.Left));
        game.Press(Key.Enter);
        game.UntilSeen("Hello, harbour!");
        AssertWalk(new(0, -1), () => game.Hold(0.5, Key.Down));

        // Escape takes a drawer away, and asks nothing.
        game.FindAll<ScreenLayerVirtualLiveLobby>().Single().OnClickStamp();
        game.Wait(0.5);
        game.Press(Key.Escape);
        game.Wait(0.5);
        Assert.False(game.FindAll<VirtualLiveStampSelector>().Single().IsOpen);
        Assert.False(ScreenManager.Instance.HasDialog());

        // So it does with the card of somebody.
        lobby.LayerHUD!.ShowPlayerInfo(me);
        game.Wait(0.5);
        game.Press(Key.Escape);
        game.Wait(0.5);
        Assert.False(lobby.LayerHUD.IsShowPlayerInfo);
        Assert.False(ScreenManager.Instance.HasDialog());

        ScreenManager.Instance.Show1ButtonDialog<Common1ButtonDialog>("WORD_ERROR", "MSG_LIVE_IS_FULL", "WORD_OK");
        AssertWalk(default, () => game.Hold(0.5, Key.Up));

        // Height is left out, and 0.06 units of difference are allowed. The place is read before
        // the act runs, so whatever moves her has to happen inside it.
        void AssertWalk(Vector2 way, Action act)
        {
            Vector3 from = me.Transform.Position;
            act();
            Vector3 walked = me.Transform.Position - from;
            Assert.True(Vector2.Distance(way, new(walked.X, walked.Z)) < 0.06f, $"{walked} instead of {way}");
        }
    }

    [Fact]
    public void Whoever_just_walks_makes_no_garbage()
    {
        using PlayedGame game = OpenScene(nameof(Plaza), new() { ["people"] = "0", ["minutes"] = "16" });
        game.Until(static () => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not null);
        game.Wait(1);
        game.ReadHelp();
        // The stick is not let go of, so she is still walking during both measurements.
        VirtualLiveLobbyController.Instance!.OnDragPad(new Vector2(0.3f, 0.4f));
        game.Wait(6); // Things that happen once.
        Assert.Equal(0, game.GarbageOf(2));
        // Of the 16 minutes, 67 seconds of waiting leave less than 15, the time at which a
        // performance turns to open.
        game.Wait(60); // The doors are open, and another clock counts.
        Assert.Equal(0, game.GarbageOf(2));
    }

    [Fact]
    public void Who_has_cheered_as_much_shares_a_place_on_the_podium()
    {
        using PlayedGame game = Open("CheerBoard");
        game.UntilSeen("Pelle");
        // Two who share place 2 use up place 3 as well, so the next one is fourth.
        Assert.Equal(["1", "2", "2", "4"], game.FindAll<CustomText>().Where(static it => it.Name == "rankText").Select(static it => it.Content).Take(4));
    }

    /// <summary>The bridge over its water is narrow.</summary>
    [Fact]
    public void Whoever_runs_against_the_open_ring_is_asked_once()
    {
        using PlayedGame game = OpenScene(nameof(Plaza), new() { ["people"] = "0", ["minutes"] = "10", ["at"] = "-3.6 7" });
        game.Until(static () => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not null);
        game.Wait(1);
        int asked = 0;
        // The question is only counted and opens no dialog. A dialog would stop her walking, and a
        // second question could then not show itself.
        VirtualLiveLobbyController.Instance!.CheckGoToLive = () => asked++;
        game.Hold(0.5, Key.Left);
        Assert.Equal(0, asked);
        game.Hold(1.5, Key.Right);
        // The key was let go of and pressed again while she is at the ring: this must not ask
        // anew.
        game.Hold(0.5, Key.Right);
        Assert.Equal(1, asked);
    }
}
