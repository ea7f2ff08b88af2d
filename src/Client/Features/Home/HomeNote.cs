namespace Velmo;

/// <summary>A note on the left edge of home: something that may wait for the player.</summary>
public sealed class HomeNote : Component
{
    [Part] private readonly SceneObject badge = null!;
    [Part] private readonly CustomText badgeText = null!;

    public MenuScreenType Screen { get; set; }

    public void OnClick() => ScreenManager.Instance.PushUIScreen(Screen);

    /// <param name="waiting">Empty for nothing.</param>
    public void Show(string waiting)
    {
        badge.SetActive(waiting.Length > 0);
        badgeText.Content = waiting;
    }
}
