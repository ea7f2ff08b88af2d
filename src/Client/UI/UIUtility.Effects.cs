namespace Velmo;

public static partial class UIUtility
{
    private const string LiveTransitionPath = "Common/Transition/LiveTransitioner";

    /// <summary>Lets a graphic flash so many times; it ends opaque.</summary>
    public static Motion BlinkImage(Graphic image, float interval, int count, float delay, Action? onFinished = null)
    {
        Color color = image.Color;
        float alpha = 0;
        return Motion.To(() => alpha, value => image.Color = color.WithAlpha(alpha = value), 1, interval)
            .After(delay).Loop(count * 2 + 1, LoopKind.ToAndFro).On(image.SceneObject).OnFinish(onFinished);
    }

    /// <summary>Covers the picture in white before a live. A transition that is still there gives way.</summary>
    public static LiveTransitioner PlayLiveTransition(TransitionType type, Action? onFinished, string seName = "SE_AREA_TRANSITION_VELMO")
    {
        LiveTransitioner transition = CreateLiveTransition();
        transition.Play(type, onFinished, seName);
        return transition;
    }

    /// <summary>One that waits to be played.</summary>
    public static LiveTransitioner CreateLiveTransition()
    {
        LiveTransitioner.Destroy();
        return Templates.Create(LiveTransitionPath).GetComponent<LiveTransitioner>()!;
    }
}
