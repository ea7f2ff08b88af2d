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
}
