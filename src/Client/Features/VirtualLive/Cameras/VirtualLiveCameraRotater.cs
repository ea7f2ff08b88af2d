/*
 * Turns the drags of a single finger into degrees for whichever camera is active, from StartDrag
 * until that finger's EndDrag.
 */
namespace Velmo;

/// <summary>One finger turns the camera: 15 degrees for each centimetre.</summary>
public sealed class VirtualLiveCameraRotater(VirtualLiveCameraManager cameras)
{
    private const float CentimetresPerInch = 2.54f;

    private int? pointerId;

    /// <summary>How many pixels a centimetre has.</summary>
    internal static float PixelsPerCentimetre => Screen.Dpi / CentimetresPerInch;

    /// <summary>
    /// At 254 dots per inch a centimetre is 100 pixels, so 50 pixels turn by half of
    /// CameraSensitivity.
    /// </summary>
    internal static Vector2 DegreesOf(Vector2 pixels) => pixels / PixelsPerCentimetre * VirtualLiveConfig.CameraSensitivity;

    /// <summary>
    /// While one finger holds the camera, a second is ignored.
    /// </summary>
    public void StartDrag(PointerEvent pointer) => pointerId ??= pointer.Id;

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer.Id == pointerId) cameras.VirtualLiveCamera?.RotateCamera(DegreesOf(pointer.Movement));
    }

    public void EndDrag(PointerEvent pointer)
    {
        if (pointer.Id == pointerId) pointerId = null;
    }
}
