namespace Velmo;

/// <summary>A canvas beside that of the screens, for one thing that comes and goes on its own.</summary>
public class SubScreenStudio : Component
{
    [Part] protected readonly RectTransform contentRoot = null!;
    protected SceneObject? attachObject;
    protected IScreenInOutAnim? screenAnim;

    public virtual void Initialize()
    {
    }

    public virtual void AttachObject(SceneObject attachObject)
    {
        this.attachObject = attachObject;
        attachObject.SetParent(contentRoot.SceneObject, keepWorld: false);
        attachObject.SetLayer(contentRoot.SceneObject.Layer);
    }

    public void Enable() => SceneObject.SetActive(true);

    public void Disable() => SceneObject.SetActive(false);

    public new void Destroy() => SceneObject.Destroy();

    public void FadeIn() => (screenAnim = CreateAlphaAnimation(0, 1, true)).Play(null);

    public void FadeOut() => (screenAnim = CreateAlphaAnimation(1, 0, true)).Play(null);

    /// <summary>Call the base when you override it.</summary>
    protected override void OnCreated()
    {
        // It shows as much as the screens do.
        if (ScreenManager.ExistsInstance) this.GetComponent<Canvas>()!.ReferenceSize = ScreenManager.Instance.RootCanvas.ReferenceSize;
    }

    protected IScreenInOutAnim CreateAlphaAnimation(float start, float target, bool includeChild)
    {
        SceneObject root = contentRoot.SceneObject;
        ScreenAlphaInOut fade = root.GetComponent<ScreenAlphaInOut>() ?? root.AddComponent<ScreenAlphaInOut>();
        fade.Setup(root);
        fade.IncludeChild = includeChild;
        fade.SetValue(start, target);
        return fade;
    }
}
