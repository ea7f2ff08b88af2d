/*
 * Slides an object to an anchored position, using only X and Y of the vectors. Setup must come
 * first, since SetVector writes the start through the RectTransform found there; Play runs to the
 * kept end.
 */
namespace Velmo;

public sealed class ScreenSlideInOut : ScreenInOutAnimBase
{
    private Vector3 to;
    private RectTransform rt = null!;

    public override void Setup(SceneObject obj)
    {
        base.Setup(obj);
        RemoveCanvasGroup();
        rt = (RectTransform)obj.Transform;
    }

    public override void SetVector(Vector3 start, Vector3 end)
    {
        to = end;
        rt.AnchoredPosition = start.AsVector2();
    }

    public override void Play(Action? callback) =>
        Run(rt.MoveAnchoredTo(to.AsVector2(), ScreenManager.SCREEN_TRANSITION_TIME).With(Ease.OutQuart), callback);
}
