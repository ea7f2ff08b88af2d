namespace Velmo;

/// <summary>Films what the screens on a stage show. A <see cref="MonitorCamera"/> beside it keeps the pictures.</summary>
public sealed class SubCamera : Component
{
    private Camera? currentCamera;

    /// <summary>On: it looks at <see cref="Target"/>, wherever it stands.</summary>
    public bool ActiveTarget { get; set; }

    public Transform? Target { get; set; }

    public RenderingQuality Quality { get; set; }

    public Camera CurrentCamera => currentCamera ??= this.GetComponent<Camera>()!;

    public void ApplyCulling(LayerMask cullingMask) => CurrentCamera.Layers = cullingMask;

    protected override void OnLateUpdate()
    {
        if (ActiveTarget && Target is { SceneObject.IsDestroyed: false }) Transform.LookAt(Target.Position);
        // In frames in which the main camera rests: in each of them, or in every second one where there is the least detail.
        int every = GameLoop.Current.Graphics.Detail > (int)GraphicsQuality.Low ? 2 : 4;
        CurrentCamera.Enabled = Quality == RenderingQuality.High || Time.Frame % every == 1;
    }
}
