/*
 * Scales an object to a target: Setup picks the object, SetVector applies the start scale at once
 * and keeps the end, and Play runs there.
 */
namespace Velmo;

public sealed class ScreenScaleInOut : ScreenInOutAnimBase
{
    private Vector3 to;

    public override void Setup(SceneObject obj)
    {
        base.Setup(obj);
        RemoveCanvasGroup();
    }

    public override void SetVector(Vector3 start, Vector3 end)
    {
        to = end;
        attachObject.Transform.LocalScale = start;
    }

    public override void Play(Action? callback) =>
        Run(attachObject.Transform.ScaleTo(to, ScreenManager.SCREEN_TRANSITION_TIME).With(Ease.InOutQuad), callback);
}
