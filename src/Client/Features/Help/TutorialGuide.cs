namespace Velmo;

/// <summary>Darkens everything but one thing and points at it. A tap anywhere answers.</summary>
public sealed class TutorialGuide : Component
{
    [Part] private readonly SceneObject cloneRoot = null!;
    [Part] private readonly UIPartsTutorialCursor cursor = null!;
    [Part] private readonly CustomButton frontButton = null!;
    private SceneObject? shown, home;
    private int place;

    /// <param name="obj">It stands above the cover until the guide goes.</param>
    public void Setup(SceneObject obj, NavigatinType naviType, Action onClickCover)
    {
        (shown, home, place) = (obj, obj.Parent, obj.SiblingIndex);
        obj.SetParent(cloneRoot, true);
        cursor.Transform.Position = obj.Transform.Position;
        cursor.SetupBalloon(naviType, Vector2.Zero);
        frontButton.OnClick.Replace(onClickCover);
    }

    public void Kill()
    {
        if (shown.IsAlive() && home.IsAlive())
        {
            shown.SetParent(home, true);
            shown.SiblingIndex = place;
        }

        SceneObject.Destroy();
    }
}
