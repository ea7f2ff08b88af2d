namespace Velmo.Client.Tests;

public sealed class TouchReaderTests : PlayTest
{
    /// <summary>A tap at 5 s, between frames at 4.99 and 5.04 s. A touch without a stamp is one of its frame.</summary>
    [Theory]
    [InlineData(5.003, NoteResult.JustPerfect)]
    [InlineData(5.04, NoteResult.Perfect)]
    public void A_press_counts_when_it_was_made(double stamp, NoteResult result)
    {
        Start("#00212:0011");
        Play(5.1f, frame => frame < 499 ? 0.01 : 0.05, (from, to, start) =>
        {
            if (from < 4.995 && to > 5) Game.Devices.Press(ToPixel(0), start + stamp);
        });
        Assert.Equal([result], View.Results);
    }

    /// <summary>A hold from 2 s to 3 s, and a tap on its lanes a sixteenth of a second later. One hand lets go late, in the frame of the other's press or after it.</summary>
    [Theory]
    [InlineData(3.065)]
    [InlineData(3.09)]
    public void A_hold_that_is_let_go_late_takes_no_press_from_the_next_note(double release)
    {
        Start($"#001320:13002300\n#00112:{new string('0', 34)}11{new string('0', 28)}");
        Play(3.3f, _ => 1 / 60.0, (from, to, start) =>
        {
            if (from < 2 && 2 <= to) Game.Devices.Press(ToPixel(1), start + 2, PointerDevice.Finger, 1);
            if (from < 3.0625 && 3.0625 <= to) Game.Devices.Press(ToPixel(0), start + 3.0625, PointerDevice.Finger, 2);
            if (from < release && release <= to) Game.Devices.Release(start + release, PointerDevice.Finger, 1);
        });
        Assert.DoesNotContain(NoteResult.Miss, View.Results);
        Assert.Equal(6, View.Results.Count);
    }

    [Fact]
    public void Touches_come_in_the_order_of_the_hands_and_none_is_older_than_the_play()
    {
        Step(60);
        var reader = new TouchReader();
        reader.Restart(2.995f);
        Game.Devices.Press(ToPixel(4), 1.010, PointerDevice.Finger, 1);
        Game.Devices.Press(ToPixel(5), 1.002, PointerDevice.Finger, 2);
        Step();
        LiveTouch[] touches = [.. reader.Read(Engine.Input.Touches, 3, Game.Audio.Now)];
        Assert.Equal([1, 0], touches.Select(touch => touch.FingerId));
        Assert.Equal([2.995f, 2.995f], touches.Select(touch => touch.Time));
        Assert.Equal(LiveConfig.JudgmentPositions[5].X, touches[0].Position.X, 0.001f);
    }

    /// <summary>A centimetre and a half in one frame is a quick hand at 60 frames a second, and half as quick at 30.</summary>
    [Theory]
    [InlineData(60, 1.5f)]
    [InlineData(30, 0.75f)]
    public void A_movement_counts_by_its_speed(int rate, float speed)
    {
        Game.Devices.Press(ToPixel(4));
        Step();
        Game.Devices.Move(ToPixel(4) + new Vector2(0, 1.5f / 2.54f * Screen.Dpi));
        Step(1, 1.0 / rate);
        LiveTouch[] touches = [.. new TouchReader().Read(Engine.Input.Touches, 3, Game.Audio.Now)];
        Assert.Equal(speed, Assert.Single(touches).Movement.Y, 0.001f);
    }
}
