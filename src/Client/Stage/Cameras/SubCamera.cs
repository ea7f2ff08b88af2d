namespace Velmo;

/// <summary>Films what the screens on a stage show. A <see cref="MonitorCamera"/> beside it keeps the pictures.</summary>
public sealed class SubCamera : Component
{
    private Camera? currentCamera;
    private float catchUpTime;

    /// <summary>On: it looks at <see cref="Target"/>, wherever it stands.</summary>
    public bool ActiveTarget { get; set; }

    public Transform? Target { get; set; }

    public RenderingQuality Quality { get; set; }

    public Camera CurrentCamera => currentCamera ??= this.GetComponent<Camera>()!;

    public void ApplyCulling(LayerMask cullingMask) => CurrentCamera.Layers = cullingMask;

    /// <summary>A screen that is seen on a screen stays behind by a picture. All frames are filmed for a while, and none of them shows for long what was before.</summary>
    public void CatchUp(float seconds) => catchUpTime = seconds;

    protected override void OnLateUpdate()
    {
        if (ActiveTarget && Target is { SceneObject.IsDestroyed: false }) Transform.LookAt(Target.Position);
        // In frames in which the main camera rests: in each of them, or in every second one where there is the least detail.
        int every = GameLoop.Current.Graphics.Detail > (int)GraphicsQuality.Low ? 2 : 4;
        catchUpTime = MathF.Max(0, catchUpTime - Time.DeltaTime);
        CurrentCamera.Enabled = Quality == RenderingQuality.High || catchUpTime > 0 || Time.Frame % every == 1;
    }
}
