namespace Velmo;

/// <summary>Something of the interface that stays with somebody, or something, on the square.</summary>
public abstract class VirtualLiveLobbyHUD : Component
{
    /// <summary>So far from the edge everything can be read.</summary>
    private const float Edge = 24, Header = 116;

    /// <summary>Of a balloon: how near to its side the tail may come.</summary>
    private const float TailRoom = 60;

    [Part] private readonly RectTransform? tail = null;
    private VirtualLiveLobbyCamera? lobbyCamera;

    public RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>How far it is from the camera.</summary>
    public float Depth { get; private set; }

    /// <summary>Half of what must stay on the screen; 0 for what may leave it.</summary>
    protected virtual float HalfWidth => 0;

    /// <summary>How high it stands above its place, if it must stay below the header.</summary>
    protected virtual float Height => 0;

    public void Setup(VirtualLiveLobbyCamera camera) => lobbyCamera = camera;

    /// <summary>Places of the interface count from the middle of the canvas; the third number is the distance from the camera.</summary>
    public Vector3 LobbyToUIPosition(Vector3 world)
    {
        Vector3 screen = lobbyCamera!.ToScreen(world);
        return new Vector3(ScreenManager.Instance.ToCanvas(screen.AsVector2()), screen.Z);
    }

    public Vector3 UIToLobbyPosition(Vector3 place)
    {
        Vector2 pixel = place.AsVector2() / ScreenManager.Instance.ScreenToUIRatio + new Vector2(Screen.Width, Screen.Height) / 2;
        return lobbyCamera!.ToWorld(new Vector3(pixel, place.Z));
    }

    /// <summary>What stands behind the camera is not seen. A balloon that stays inside the screen points to its place all the same.</summary>
    protected void Follow(Vector3 world)
    {
        Vector3 place = LobbyToUIPosition(world);
        Depth = place.Z;
        if (place.Z <= 0) place.Y = 10_000;
        Vector2 room = ScreenManager.Instance.ContentSize / 2 - new Vector2(HalfWidth + Edge, Height + Header);
        float x = place.X, tailRoom = MathF.Max(HalfWidth - TailRoom, 0);
        if (HalfWidth > 0 && place.Z > 0) place.X = Math.Clamp(x, -room.X, room.X);
        if (tail is not null) tail.AnchoredPosition = tail.AnchoredPosition with { X = Math.Clamp(x - place.X, -tailRoom, tailRoom) };
        if (Height > 0 && place.Z > 0) place.Y = Math.Min(place.Y, room.Y);
        RectTransform.AnchoredPosition = place.AsVector2();
    }
}
