/*
 * Shows its content while the status is open or live, with a text for each, and keeps it turned
 * like the lobby camera.
 */
namespace Velmo;

/// <summary>Stands over the open ring and says that one can go in.</summary>
public sealed class VirtualLiveLobbyOpeningCanvasView : Component
{
    [Part] private readonly SceneObject contentRoot = null!, openText = null!, liveText = null!;
    private Camera? lobbyCamera;

    public void Setup(Camera camera) => lobbyCamera = camera;

    public void UpdateStatus(LiveScheduleStatus status)
    {
        contentRoot.SetActive(status is LiveScheduleStatus.open or LiveScheduleStatus.live);
        openText.SetActive(status == LiveScheduleStatus.open);
        liveText.SetActive(status == LiveScheduleStatus.live);
    }

    protected override void OnLateUpdate()
    {
        // Takes over the camera's rotation instead of looking at its position, so the writing lies
        // parallel to the picture even at its edge.
        if (lobbyCamera.IsAlive()) Transform.Rotation = lobbyCamera.Transform.Rotation;
    }
}
