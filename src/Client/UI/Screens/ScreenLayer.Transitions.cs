/*
 * Moves a screen in and out and reports when each movement is over. StartInAnimation and
 * StartOutAnimation build what the current type asks for, PlayOrFinish runs it, and the finish
 * method sets state to Playing or, for an automatic exit, isExitDone. TurnBack breaks off an exit
 * and ends as an entry does. screenAnim holds the one animation of the screen itself, so
 * RemoveAnimation must come before a new one is made.
 */
namespace Velmo;

public abstract partial class ScreenLayer
{
    /// <summary>How far outside a slide begins and ends, in widths or heights of the canvas.</summary>
    private const float Outside = 1.2f;

    private IScreenInOutAnim? screenAnim;
    private ScreenInAnimType inAnimType;
    private ScreenOutAnimType outAnimType;
    /// <summary>
    /// Both flags are cleared at boot and matter only to masks, where they help to pick the
    /// picture. A slide is reversed through its type instead.
    /// </summary>
    private bool isReverseStartAnimation;
    private bool isReverseExitAnimation;

    /// <summary>For this entry alone; to be called while the screen boots.</summary>
    public void ChangeStartAnimationType(ScreenInAnimType animType) => inAnimType = animType;

    /// <summary>For the next exit alone; to be called before the way out begins.</summary>
    public void ChangeExitAnimationType(ScreenOutAnimType animType) => outAnimType = animType;

    internal void ReverseStartAnimationType()
    {
        // SlideIn_Left (1) becomes SlideIn_Right (2), while a fade (5) stays as it is. A second
        // call would turn the slide round again but leave the flag set.
        inAnimType = (ScreenInAnimType)Opposite((int)inAnimType);
        isReverseStartAnimation = true;
    }

    internal void ReverseExitAnimationType()
    {
        outAnimType = (ScreenOutAnimType)Opposite((int)outAnimType);
        isReverseExitAnimation = true;
    }

    /// <summary>Comes back into full view from the point that its exit has reached. It does not boot again.</summary>
    internal void TurnBack()
    {
        LockTaps();
        state = State.Starting;
        // Read before RemoveAnimation destroys the animation that brought the screen to this
        // point. A missing canvas group or mask counts as 1, full view.
        Vector3 position = RectTransform.AnchoredPosition3D, scale = RectTransform.LocalScale;
        float alpha = SceneObject.GetComponent<CanvasGroup>()?.Alpha ?? 1, weight = SceneObject.GetComponent<ScreenLayerMask>()?.Weight ?? 1;
        RemoveAnimation();
        // Goes by the exit type, since it is the exit that must be undone. Nothing on this path
        // sets isExitDone, so a wait for the exit is not ended by it.
        screenAnim = outAnimType switch
        {
            >= ScreenOutAnimType.SlideOut_Left and <= ScreenOutAnimType.SlideOut_Bottom
                => CreateSlideAnimation(SceneObject, position, Vector3.Zero),
            ScreenOutAnimType.AlphaOut => CreateFade(alpha, 1),
            ScreenOutAnimType.ScaleOut => CreateScale(scale, Vector3.One),
            ScreenOutAnimType.MaskOut => CreateMask(isOut: true, weight, 1),
            _ => null,
        };
        PlayOrFinish(FinishInAnimation);
    }

    /// <summary>A slide for any object of the screen. The object stands at its start; the caller plays it.</summary>
    protected static IScreenInOutAnim CreateSlideAnimation(SceneObject targetObject, Vector3 start, Vector3 target)
    {
        // An existing slide is used again, because SlideIn and SlideOut leave theirs on the
        // content and may run many times on the same object.
        ScreenSlideInOut slide = targetObject.GetComponent<ScreenSlideInOut>() ?? targetObject.AddComponent<ScreenSlideInOut>();
        slide.Setup(targetObject);
        slide.SetVector(start, target);
        return slide;
    }

    /// <summary>Beside the screen, where its content can wait.</summary>
    protected static Vector3 RightOutside => PlaceOutside((int)ScreenInAnimType.SlideIn_Right);

    /// <summary>Content of the screen comes in from the right.</summary>
    protected static void SlideIn(RectTransform content, Action? onFinished = null) =>
        CreateSlideAnimation(content.SceneObject, RightOutside, Vector3.Zero).Play(onFinished);

    /// <summary>It goes back to where it came from.</summary>
    protected static void SlideOut(RectTransform content) => CreateSlideAnimation(content.SceneObject, Vector3.Zero, RightOutside).Play(null);

    private void StartInAnimation()
    {
        state = State.Starting;
        RemoveAnimation();
        // An earlier exit may have left the screen outside, at scale zero or transparent, which
        // another kind of entry would not undo. An Original entry sets its own start.
        if (inAnimType != ScreenInAnimType.Original) ReturnToPlace();
        // A mask takes the exit picture only when the entry was reversed and MaskInHaveDirection
        // is set. None and Original give no animation, so the entry finishes within this call.
        screenAnim = inAnimType switch
        {
            >= ScreenInAnimType.SlideIn_Left and <= ScreenInAnimType.SlideIn_Bottom
                => CreateSlideAnimation(SceneObject, PlaceOutside((int)inAnimType), Vector3.Zero),
            ScreenInAnimType.AlphaIn => CreateFade(0, 1),
            ScreenInAnimType.ScaleIn => CreateScale(Vector3.Zero, Vector3.One),
            ScreenInAnimType.MaskIn => CreateMask(isReverseStartAnimation && screenData.MaskInHaveDirection, 0, 1),
            _ => null,
        };
        PlayOrFinish(FinishInAnimation);
    }

    private void FinishInAnimation()
    {
        // Set before the hook, which therefore already sees Playing. The hook runs through Safely
        // so that an error in it cannot keep the taps locked.
        state = State.Playing;
        RemoveAnimation();
        Safely.Run(OnFinishStartAnimation);
        UnlockTaps();
    }

    private void StartOutAnimation()
    {
        RemoveAnimation();
        // Must come before PlayOrFinish: with no animation to play, FinishOutAnimation runs at
        // once and would otherwise declare the exit over before the screen has called
        // ScreenExitDone.
        if (outAnimType == ScreenOutAnimType.Original) isManualExit = true;
        screenAnim = outAnimType switch
        {
            >= ScreenOutAnimType.SlideOut_Left and <= ScreenOutAnimType.SlideOut_Bottom
                => CreateSlideAnimation(SceneObject, RectTransform.AnchoredPosition3D, PlaceOutside((int)outAnimType)),
            ScreenOutAnimType.AlphaOut => CreateFade(1, 0),
            ScreenOutAnimType.ScaleOut => CreateScale(RectTransform.LocalScale, Vector3.Zero),
            ScreenOutAnimType.MaskOut => CreateMask(!(isReverseExitAnimation && screenData.MaskOutHaveDirection), 1, 0),
            _ => null,
        };
        PlayOrFinish(FinishOutAnimation);
    }

    private void FinishOutAnimation()
    {
        UnlockTaps();
        RemoveAnimation();
        if (!isManualExit) isExitDone = true;
    }

    private void PlayOrFinish(Action finish)
    {
        if (screenAnim is { } animation) animation.Play(finish);
        else finish();
    }

    private void RemoveAnimation()
    {
        // The component goes immediately because the callers may add a new one to the same object
        // in the same call. With no animation held, nothing happens.
        screenAnim?.Destory();
        (screenAnim as Component)?.DestroyImmediate();
        screenAnim = null;
    }

    /// <summary>Whatever way the screen left by last time, it can come in by any other.</summary>
    private void ReturnToPlace()
    {
        (RectTransform.AnchoredPosition, RectTransform.LocalScale) = (Vector2.Zero, Vector3.One);
        if (SceneObject.GetComponent<CanvasGroup>() is { } group) group.Alpha = 1;
    }

    private ScreenAlphaInOut CreateFade(float start, float end)
    {
        // Added without looking for an old one, unlike the slide: each caller has run
        // RemoveAnimation first. The same holds for scale and mask.
        ScreenAlphaInOut fade = SceneObject.AddComponent<ScreenAlphaInOut>();
        fade.Setup(SceneObject);
        fade.IncludeChild = screenData.IncludeChildCanvasForAlphaTransiton;
        fade.SetValue(start, end);
        return fade;
    }

    private ScreenScaleInOut CreateScale(Vector3 start, Vector3 end)
    {
        ScreenScaleInOut scale = SceneObject.AddComponent<ScreenScaleInOut>();
        scale.Setup(SceneObject);
        scale.SetVector(start, end);
        return scale;
    }

    private ScreenMaskInOut CreateMask(bool isOut, float start, float end)
    {
        ScreenMaskInOut mask = SceneObject.AddComponent<ScreenMaskInOut>();
        // Texture and UV are chosen by the same flag, so that a picture is never cut with the
        // other one's rectangle.
        mask.Setup(SceneObject, isOut ? screenData.MaskOutTexture : screenData.MaskInTexture, isOut ? screenData.MaskOutUV : screenData.MaskInUV);
        mask.SetValue(start, end);
        return mask;
    }

    /// <summary>Both kinds of transition count the sides alike: left, right, top, bottom.</summary>
    private static Vector3 PlaceOutside(int slide)
    {
        // For a canvas 1000 wide, left is x = -1200 and right x = 1200; up is positive y. Callers
        // pass 1 to 4 only, so the last case is the bottom.
        Vector2 size = ScreenManager.Instance.ContentSize * Outside;
        return slide switch
        {
            1 => new Vector3(-size.X, 0, 0),
            2 => new Vector3(size.X, 0, 0),
            3 => new Vector3(0, size.Y, 0),
            _ => new Vector3(0, -size.Y, 0),
        };
    }

    /// <summary>
    /// Relies on the slides being numbered in pairs, 1 with 2 and 3 with 4, in both enums.
    /// Renumbering either one would break this and PlaceOutside.
    /// </summary>
    private static int Opposite(int slide) => slide switch
    {
        1 => 2,
        2 => 1,
        3 => 4,
        4 => 3,
        _ => slide,
    };
}
