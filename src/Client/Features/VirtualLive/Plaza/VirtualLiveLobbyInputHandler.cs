/*
 * Turns taps, drags, pinches and the mouse wheel into walking targets, stick input, camera
 * distance and player info. Initialize has to run before gestures arrive, since it sets the
 * camera, stick and HUD that the handlers use. Two shared flags tell a tap from the rest: a press
 * sets isGroundTap, a drag sets joystickMove, and only a release with the first and without the
 * second reaches Tap. Tap casts a ray and either invokes a player's click or hands a ground point
 * to OnTapGround.
 */
namespace Velmo;

/// <summary>What fingers do on the square: a tap walks there or looks at somebody, a drag is the stick, two fingers come nearer.</summary>
public sealed class VirtualLiveLobbyInputHandler : Component
{
    private const float WheelStep = 0.06f, FarthestTap = 40, TapStep = 0.2f;

    private readonly List<IVirtualLivePlayer> players = [];
    private readonly List<RayHit> hits = [];
    private EventSystemGestureListener gestureListener = null!;
    private FixedFloatingJoystick joypad = null!;
    private VirtualLiveLobbyCamera lobbyCamera = null!;
    private ScreenLayerVirtualLiveLobbyHUD layerHUD = null!;
    private bool isGroundTap, joystickMove;

    public Action<Vector3>? OnTapGround { get; set; }

    public void Initialize(VirtualLiveLobbyCamera camera, ScreenLayerVirtualLiveLobby screen, ScreenLayerVirtualLiveLobbyHUD hud)
    {
        (lobbyCamera, joypad, layerHUD) = (camera, screen.JoyStick, hud);
        gestureListener = SceneObject.AddComponent<EventSystemGestureListener>();
        gestureListener.AddGestureHandler(hud.Ground);
        hud.Ground.OnPointerDownEvent.Add(OnPointerDownGround);
        hud.Ground.OnPointerUpEvent.Add(OnPointerUpGround);
        gestureListener.OnPinchScale.Add(OnPinchScale);
        gestureListener.OnSingleDrag.Add(OnDrag);
        gestureListener.OnDragEndEvent.Add(OnEndDrag);
    }

    public void RegisterPlayerHandler(IVirtualLivePlayer player)
    {
        // Registering the same player twice adds no second entry, but sets the click handler
        // again.
        if (!players.Contains(player)) players.Add(player);
        player.OnClick = OnTapPlayer;
    }

    public void UnregisterPlayerHandler(IVirtualLivePlayer player)
    {
        players.Remove(player);
        player.OnClick = null;
    }

    public void RegisterIconHandler(VirtualLiveLobbyIcon icon) => icon.OnClick = OnTapIcon;

    /// <summary>Forgets those who have gone.</summary>
    public void CleanUpListener() => players.RemoveAll(static it => !it.Transform.SceneObject.IsAlive());

    protected override void OnUpdate()
    {
        // This can run before Initialize, when the camera is still null. A wheel value of 2
        // changes the distance by -0.12.
        if (lobbyCamera is not null && Input.Wheel.Y != 0 && ScreenManager.Instance.GetCurrentUIScreenType() == MenuScreenType.VirtualLiveLobby) lobbyCamera.AddDistance(-Input.Wheel.Y * WheelStep);
    }

    private void OnTapPlayer(IVirtualLivePlayer player) => layerHUD.ShowPlayerInfo(player);

    private static void OnTapIcon(VirtualLiveLobbyIcon icon) => ScreenManager.Instance.PushUIScreen(
        icon.IconData.IconType == VirtualLiveLobbyIcon.IconType.Shop ? MenuScreenType.VirtualLiveShop : MenuScreenType.VirtualLiveCheerRanking);

    private void OnPointerDownGround(PointerEvent pointer)
    {
        // A press that puts the player info away is used up by that: isGroundTap stays false from
        // the last release, so lifting the finger walks nowhere.
        if (!layerHUD.PutPlayerInfoAway()) isGroundTap = gestureListener.TouchCount <= 1;
    }

    private void OnPointerUpGround(PointerEvent pointer)
    {
        if (isGroundTap && !joystickMove && gestureListener.TouchCount <= 1) Tap(pointer.Position);
        isGroundTap = false;
    }

    private void OnPinchScale(PointerGestureData gesture)
    {
        // A second finger cancels the tap until the next press. If the stick was in use it is let
        // go as well, so that pinching does not go on walking.
        isGroundTap = false;
        lobbyCamera.AddDistance(-gesture.NormalizeDeltaScale);
        if (joystickMove) OnEndDrag(gesture);
    }

    private void OnDrag(PointerGestureData gesture)
    {
        if (gesture.PointerEventData is not { } pointer) return;
        joypad.OnDrag(pointer);
        joystickMove = true;
    }

    private void OnEndDrag(PointerGestureData gesture)
    {
        if (gesture.PointerEventData is { } pointer) joypad.OnPointerUp(pointer);
        joystickMove = isGroundTap = false;
    }

    /// <summary>Somebody who stands there, else the fountain, else the ground.</summary>
    private void Tap(Vector2 screenPoint)
    {
        (Vector3 from, Vector3 way) = lobbyCamera.RayAt(screenPoint);
        Rays.All(hits, from, way, FarthestTap, lobbyCamera.ViewCamera.Layers);
        foreach (RayHit hit in hits)
        {
            // Colliders of no registered player are passed over. The first hit in the list that
            // belongs to one ends the tap, so the ring and the ground are not tried.
            if (players.Find(it => it.GestureCollider == hit.Collider) is not { } player) continue;
            player.GestureHandler.OnClickEvent.Invoke();
            return;
        }

        // Without the ring, only a ray that points down can meet the ground at height 0. From a
        // height of 3 with way.Y at -0.5 the quotient is -6, so the point lies six times way ahead
        // of the eye.
        if (VirtualLiveLobbyController.Instance?.EnterArea is { } ring && ring.IsSeen(from, way)) OnTapGround?.Invoke(ring.Transform.Position);
        else if (way.Y < 0) OnTapGround?.Invoke(NearestBefore(from - way * (from.Y / way.Y), from));
    }

    /// <summary>Whoever taps a stall wants to stand before it, not where the ground goes on behind.</summary>
    private static Vector3 NearestBefore(Vector3 place, Vector3 eye)
    {
        // Only the level part of the way back counts, so the tested points keep the height of
        // place.
        Vector3 back = new(eye.X - place.X, 0, eye.Z - place.Z);
        // Points are tried from the tapped place towards the eye, and the first free one wins.
        // With the eye 1.1 away there are 5 steps, at 0, 0.22, 0.44, 0.66 and 0.88; the eye's own
        // spot is not tried. If none is free, or the eye is nearer than one step, the tapped place
        // itself is returned.
        int steps = (int)(back.Length() / TapStep);
        return Enumerable.Range(0, steps).Select(step => place + back * step / steps)
            .FirstOrDefault(static it => SquarePlan.Instance.Ground.IsFree(new Vector2(it.X, it.Z)), place);
    }
}
