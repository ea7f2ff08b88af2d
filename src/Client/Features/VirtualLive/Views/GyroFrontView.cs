/*
 * Shows the countdowns, fades the cover and wires the exit and camera buttons. Setup connects it
 * to the controller; after that SetActiveCountDown picks a clock by the type of the state, and
 * UpdateCountDown writes the same time to both. Each step of a fade passes through Cover, which
 * also dims the signs of the other front view.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The clocks before and after a concert, the cover between two places, and the way out.</summary>
public sealed class GyroFrontView : BaseFrontView
{
    [Part] private readonly CustomImage fade = null!;
    [Part] private readonly CustomButton backButton = null!, resetButton = null!;
    [Part] private readonly GestureManager gestureManager = null!;
    [Part] private readonly VirtualLiveJoystick joystick = null!;
    [Part] private readonly SceneObject countDownRoot = null!, logoutCountDownRoot = null!;
    [Part] private readonly CustomText countDownText = null!, logoutCountDownText = null!;
    private Motion? fadeTween;
    private long shownSecond = -1;

    public override void Setup(VirtualLiveController controller)
    {
        base.Setup(controller);
        SetActiveCountDown(null, false);
        // Set without Cover, so the signs are not touched here; their own view starts them at 0,
        // which fits a full cover.
        fade.Color = Color.White;
        backButton.OnClick.Add(controller.Exit);
        resetButton.OnClick.Add(OnClickReset);
        gestureManager.Setup(controller.VirtualLiveCameraManager, joystick);
        gestureManager.IsAsked = () => controller.VirtualLiveFrontView.IsChoosing || ScreenManager.Instance.HasDialog();
    }

    /// <summary>The look goes back to the stage.</summary>
    public void OnClickReset() => controller.VirtualLiveCameraManager.VirtualLiveCamera?.ResetCamera();

    public override void SetActiveCountDown(IState? state, bool active)
    {
        // A null state matches neither type and hides both clocks, which Setup relies on.
        countDownRoot.SetActive(active && state is WaitState);
        logoutCountDownRoot.SetActive(active && state is FinalState);
    }

    public override void UpdateCountDown(long timeMs)
    {
        long second = timeMs / 1000;
        // Called with 59,400 and then 59,900 the text is written once; starting from -1 lets a
        // first time of 0 through.
        if (second == shownSecond) return;
        shownSecond = second;
        countDownText.Content = logoutCountDownText.Content = TextOf(timeMs);
    }

    public override void Fade(Color color, float duration)
    {
        // Brings a running fade to its end, so the new one starts from that colour.
        fadeTween?.Kill(complete: true);
        fadeTween = Motion.To(() => fade.Color, Cover, color, duration).On(this);
    }

    /// <summary>There is no way back to the stage for whoever looks at it.</summary>
    protected override void OnLateUpdate() =>
        resetButton.SceneObject.SetActive(controller.VirtualLiveCameraManager.VirtualLiveCamera is not GyroCamera { IsAstray: false });

    /// <summary>
    /// Minutes do not roll over into hours: 125,000 gives 02:05 and 3,725,000 gives 62:05.
    /// </summary>
    internal static string TextOf(long timeMs) => string.Create(CultureInfo.InvariantCulture, $"{timeMs / 60_000:D2}:{timeMs / 1000 % 60:D2}");

    private void Cover(Color color)
    {
        fade.Color = color;
        // The signs are the reverse of the cover: an alpha of 0.25 leaves them at 0.75.
        controller.VirtualLiveFrontView.SetIntensity(1 - color.A);
    }
}
