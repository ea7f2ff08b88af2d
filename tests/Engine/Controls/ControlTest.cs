using System.Globalization;
using Velmo.Engine.Tests.Interface;

namespace Velmo.Engine.Tests.Controls;

/// <summary>A canvas on a screen of 1920 × 1080 and a hand that touches it. Places count from the middle of the screen.</summary>
public abstract class ControlTest : GameTest
{
    protected ControlTest()
    {
        Root = Canvas.CreateRoot("CanvasRoot").SceneObject;
        Step();
    }

    protected SceneObject Root { get; }

    protected static SceneObject Add(SceneObject parent, string name, Rect place) => Plate.Add(parent, name, place).SceneObject;

    /// <summary>
    /// What the hand does, frame by frame: "press 0 0, move 20 0, release". "press2" is a second finger, "+" joins what falls into one
    /// frame, "wait 5" lets frames pass.
    /// </summary>
    protected void Do(string script, int rate = 60)
    {
        foreach (string frame in script.Split(','))
        {
            int frames = 1;
            foreach (string act in frame.Split('+'))
            {
                string[] words = act.Trim().Split(' ');
                int finger = char.IsDigit(words[0][^1]) ? words[0][^1] - '0' : 1;
                float[] numbers = [.. words[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
                if (words[0] == "wait") frames = (int)numbers[0];
                else Act(words[0].TrimEnd('2'), finger, numbers is [var x, var y] ? new Vector2(960 + x, 540 + y) : default);
            }

            Step(frames, 1.0 / rate);
        }
    }

    private void Act(string what, int finger, Vector2 at)
    {
        switch (what)
        {
            case "press": Game.Devices.Press(at, null, PointerDevice.Finger, finger); break;
            case "move": Game.Devices.Move(at, null, PointerDevice.Finger, finger); break;
            case "release": Game.Devices.Release(null, PointerDevice.Finger, finger); break;
            case "cancel": Game.Devices.CancelAll(); break;
            default: throw new ArgumentException(what);
        }
    }
}
