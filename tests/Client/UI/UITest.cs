using System.Globalization;

namespace Velmo.Client.Tests;

/// <summary>A canvas on a screen of 1920 × 1080, the services, and a hand that touches. Places count from the middle of the screen.</summary>
public abstract class UITest : ClientTest
{
    protected UITest()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        SilentSounds.Load();
        SoundManager.Instance.Asked += Sounds.Add;
        Root = Canvas.CreateRoot("CanvasRoot").SceneObject;
        Step();
    }

    protected SceneObject Root { get; }

    /// <summary>The cues that were asked for.</summary>
    protected List<string> Sounds { get; } = [];

    /// <summary>A rectangle that can be touched, with a component on it.</summary>
    protected T Add<T>(Rect place, SceneObject? parent = null, Action<T>? prepare = null) where T : Component, new()
    {
        var made = new SceneObject(typeof(T).Name, parent ?? Root, isRect: true, active: false);
        var rect = (RectTransform)made.Transform;
        (rect.AnchoredPosition, rect.Size) = (place.Center, place.Size);
        made.AddComponent<TouchArea>();
        T component = made.AddComponent<T>();
        prepare?.Invoke(component);
        made.SetActive(true);
        return component;
    }

    /// <summary>
    /// What the hand does: "press 0 0, move 20 0, release" takes three frames, "press2" is a second finger, "wait 0.1" lets seconds pass,
    /// "+" joins what falls into one frame.
    /// </summary>
    protected void Do(string script)
    {
        foreach (string frame in script.Split(','))
        {
            double seconds = 1 / 60.0;
            foreach (string act in frame.Split('+'))
            {
                string[] words = act.Trim().Split(' ');
                int finger = words[0].EndsWith('2') ? 2 : words[0].EndsWith('3') ? 3 : 1;
                float[] numbers = [.. words[1..].Select(word => float.Parse(word, CultureInfo.InvariantCulture))];
                Vector2 at = numbers is [var x, var y] ? new Vector2(960 + x, 540 + y) : default;
                switch (words[0].TrimEnd('2', '3'))
                {
                    case "press": Game.Devices.Press(at, null, PointerDevice.Finger, finger); break;
                    case "move": Game.Devices.Move(at, null, PointerDevice.Finger, finger); break;
                    case "release": Game.Devices.Release(null, PointerDevice.Finger, finger); break;
                    case "wait": seconds = numbers[0]; break;
                    default: throw new ArgumentException(act);
                }
            }

            for (; seconds > 1 / 60.0; seconds -= 1 / 60.0) Step();
            Step(1, seconds);
        }
    }
}
