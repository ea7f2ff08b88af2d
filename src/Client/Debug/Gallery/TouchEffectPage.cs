/*
 * Plays touch effects with no real touch: once the touch effect layer is playing, OnUpdate moves
 * five made-up fingers each frame. Fingers 0 to 3 circle, finger 4 rests in place, and each taps
 * every 1.9 seconds.
 */
namespace Velmo;

/// <summary>Light under five fingers that tap, move and rest by themselves.</summary>
public sealed class TouchEffectPage : MenuPage
{
    private ScreenLayerTouchEffect? layer;

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.TouchEffect);
        layer = ScreenManager.Instance.GetLayerComponent<ScreenLayerTouchEffect>(MenuScreenType.TouchEffect);
        Enabled = true;
    }

    protected override void OnUpdate()
    {
        if (layer is null) base.OnUpdate();
        if (layer is not { ScreenLayerState: ScreenLayer.State.Playing }) return;
        // The 0.37 s between fingers keeps their taps apart: finger 2 runs 0.74 s ahead of finger
        // 0.
        for (int finger = 0; finger < 5; finger++) Move(finger, Time.SinceSceneLoad + finger * 0.37);
    }

    private void Move(int finger, double time)
    {
        // True in the first frame after each multiple of 1.9 s: at 60 frames a second, 3.81 % 1.9
        // = 0.01 is below 0.0167.
        bool lands = time % 1.9 < Time.DeltaTime, rests = finger == 4;
        (float sin, float cos) = MathF.SinCos((float)time * 3);
        var place = new Vector3(Screen.Width * (0.15f + 0.175f * finger) + (rests ? 0 : 120 * cos), Screen.Height * 0.45f + (rests ? 0 : 180 * sin), 0);
        if (lands) layer!.PlayTapEffect(finger, place);
        else if (!rests) layer!.StartFollowEffect(finger, place);
        else if (layer!.CountLongTap(finger)) layer.StartLongTapEffect(finger, place);
    }
}
