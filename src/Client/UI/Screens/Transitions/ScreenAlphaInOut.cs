/*
 * Fades an object by running the alpha of its CanvasGroup to a target at an even pace. Setup must
 * come first, as it finds or adds that group; SetValue then applies the start at once and keeps
 * the end for Play, whose motion writes through SetAlpha.
 */
namespace Velmo;

public sealed class ScreenAlphaInOut : ScreenInOutAnimBase
{
    private readonly List<CanvasGroup> childCanvasGruops = [];
    private CanvasGroup canvasGruop = null!;
    private float targetValue;
    private bool includeChild;

    /// <summary>On: every group that the object holds now fades with it, hidden ones included.</summary>
    public bool IncludeChild
    {
        get => includeChild;
        set
        {
            includeChild = value;
            // Emptied in both cases, so that switching it off leaves only the object's own group
            // to fade.
            childCanvasGruops.Clear();
            if (value) attachObject.GetComponentsInChildren(childCanvasGruops, includeInactive: true);
        }
    }

    public override void Setup(SceneObject obj)
    {
        base.Setup(obj);
        canvasGruop = obj.GetComponent<CanvasGroup>() ?? obj.AddComponent<CanvasGroup>();
    }

    public override void SetValue(float start, float end)
    {
        canvasGruop.Alpha = start;
        targetValue = end;
    }

    public override void Play(Action? callback) =>
        Run(Motion.To(() => canvasGruop.Alpha, SetAlpha, targetValue, ScreenManager.SCREEN_TRANSITION_TIME).With(Ease.Linear), callback);

    private void SetAlpha(float alpha)
    {
        canvasGruop.Alpha = alpha;
        foreach (CanvasGroup group in childCanvasGruops) group.Alpha = alpha;
    }
}
