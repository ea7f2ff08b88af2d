using System.Collections;

namespace Velmo;

/// <summary>A drawer of an avatar, and something in it that is tried on.</summary>
/// <param name="type">The screen.</param>
/// <param name="tab">Of the drawer.</param>
/// <param name="kind">Of the tab inside, where there are several.</param>
/// <param name="thing">Counted from 0. A player who has fewer tries on nothing.</param>
/// <param name="decides">Presses the button below.</param>
public abstract class AvatarDrawerPage(MenuScreenType type, int tab, int kind, int thing, bool decides = false) : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        Open(type);
        StartRoutine(TryOn());
    }

    protected virtual void Touch(SceneObject screen) => screen.GetComponentsInChildren<AvatarCell>().FirstOrDefault(cell => cell.CurrentIndex == thing)?.Click();

    private IEnumerator TryOn()
    {
        while (ScreenManager.Instance.GetLayerComponent<ScreenLayer>(type) is not { ScreenLayerState: ScreenLayer.State.Playing }) yield return null;
        SceneObject screen = ScreenManager.Instance.GetLayerComponent<ScreenLayer>(type)!.SceneObject;
        screen.GetComponentsInChildren<AvatarTabCell>().First(cell => cell.CurrentIndex == tab).OnClick();
        yield return Wait.Seconds(0.5f);
        if (kind > 0) screen.GetComponentsInChildren<CustomIndexToggleGroup>().First().SelectedIndex = kind;
        Touch(screen);
        if (decides) screen.GetComponentsInChildren<CustomButton>().First(static button => button.Name == "decideButton").OnClick.Invoke();
    }
}
