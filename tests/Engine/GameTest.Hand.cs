using System.Globalization;

namespace Velmo.Engine.Tests;

public abstract partial class GameTest
{
    /// <summary>
    /// What the hand does: "press 0 0, move 20 0, release" takes three frames, "press2" is a second finger, "wait 0.1" lets seconds pass,
    /// "+" joins what falls into one frame. Places count from the middle of a screen of 1920 × 1080.
    /// </summary>
    /// <param name="rate">Frames a second.</param>
    protected void Do(string script, int rate = 60)
    {
        double frame = 1.0 / rate;
        foreach (string acts in script.Split(','))
        {
            double seconds = frame;
            foreach (string act in acts.Split('+', StringSplitOptions.TrimEntries))
            {
                string[] words = act.Split(' ');
                float[] numbers = [.. words[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
                if (words[0] == "wait") seconds = numbers[0];
                else Act(words[0], numbers is [var x, var y] ? new Vector2(960 + x, 540 + y) : default);
            }

            for (; seconds > frame; seconds -= frame) Step(1, frame);
            Step(1, seconds);
        }
    }

    private void Act(string what, Vector2 at)
    {
        int finger = char.IsDigit(what[^1]) ? what[^1] - '0' : 1;
        switch (what.TrimEnd('2', '3'))
        {
            case "press": Game.Devices.Press(at, null, PointerDevice.Finger, finger); break;
            case "move": Game.Devices.Move(at, null, PointerDevice.Finger, finger); break;
            case "release": Game.Devices.Release(null, PointerDevice.Finger, finger); break;
            case "cancel": Game.Devices.CancelAll(); break;
            default: throw new ArgumentException(what);
        }
    }
}
