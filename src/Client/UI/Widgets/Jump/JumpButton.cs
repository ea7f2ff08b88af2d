/*
 * Turns the length of a press into a strength and hands it to the listeners of OnClickJumpButton.
 * OnFirstFrame reads the time limits, builds the motions and hides the button, so it must have run
 * before OpenButton or CloseButton is called. OpenButton starts the opening, whose end sets
 * isJumpMode; from then on a pointer down starts the clock. Pointer up, pointer exit and OnUpdate
 * can each end the press through Release, which isPressing lets through once per press.
 */
namespace Velmo.UI;

/// <summary>Held for a moment, it tells how high to jump: from 0 for a tap to 1 for the longest press. It leaps in and fades out.</summary>
public sealed partial class JumpButton : Button
{
    [Part] private readonly Graphic tapTargetImage = null!;
    [Part] private readonly Graphic buttonImage = null!;
    [Part] private readonly Graphic frameImage = null!;
    [Part] private readonly Graphic tapTextImage = null!;
    [Part] private readonly ParticleSystem? circleParticle = null;
    [Part] private readonly RectTransform closeRect = null!;
    [Part] private readonly RectTransform openRect = null!;
    private bool isJumpMode;
    private bool isPressing;
    private double pressedDownTime;

    public float PressTimeMin { get; private set; } = 0.03f;

    public float PressTimeMax { get; private set; } = 0.1f;

    /// <summary>Told at the release, or when it cannot become higher.</summary>
    public Listeners<float> OnClickJumpButton { get; } = new();

    public void OpenButton()
    {
        RectTransform.AnchoredPosition = closeRect.AnchoredPosition;
        Transform.LocalScale = baseScale * 0.01f;
        // A closing still under way would go on fading the images out against the opening.
        closeButtonSeq.Pause();
        openButtonSeq.Restart();
    }

    /// <summary>A press that has not been told is forgotten.</summary>
    public void CloseButton()
    {
        // With isPressing cleared, a later pointer up or exit does nothing in Release. Pausing the
        // opening below keeps its end from setting isJumpMode again.
        isJumpMode = isPressing = tapTargetImage.IsHitTarget = false;
        openButtonSeq.Pause();
        closeButtonSeq.Restart();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (!isJumpMode) return;
        isPressing = true;
        pressedDownTime = Time.RealtimeSinceStartup;
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        Release();
    }

    public override void OnPointerExit(PointerEvent pointer)
    {
        base.OnPointerExit(pointer);
        Release();
    }

    protected override void OnFirstFrame()
    {
        PressTimeMin = MasterDataManager.Instance.GetMasterConfigToFloat(MasterConfig.JUMP_BUTTON_PRESS_TIME_MIN);
        PressTimeMax = MasterDataManager.Instance.GetMasterConfigToFloat(MasterConfig.JUMP_BUTTON_PRESS_TIME_MAX);
        BuildMotions();
        RectTransform.AnchoredPosition = closeRect.AnchoredPosition;
        buttonImage.Transform.LocalScale = Vector3.Zero;
        Fade(0);
        tapTargetImage.IsHitTarget = false;
    }

    protected override void OnUpdate()
    {
        // Ends the press at PressTimeMax while the finger is still down; the pointer up that
        // follows finds isPressing false.
        if (isPressing && Time.RealtimeSinceStartup - pressedDownTime >= PressTimeMax) Release();
    }

    private void Release()
    {
        if (!isPressing) return;
        isPressing = false;
        // Math.Clamp throws when its lower limit exceeds the upper, so the upper one is raised to
        // at least PressTimeMin. With limits of 0.03 and 0.1, a hold of 0.065 seconds gives 0.035
        // / 0.07 = 0.5, and one of 0.02 gives 0.
        double held = Math.Clamp(Time.RealtimeSinceStartup - pressedDownTime, PressTimeMin, Math.Max(PressTimeMin, PressTimeMax));
        // Without two different times there is no weaker jump.
        OnClickJumpButton.Invoke(PressTimeMax > PressTimeMin ? (float)((held - PressTimeMin) / (PressTimeMax - PressTimeMin)) : 1);
        tapButtonSeq.Restart();
    }
}
