namespace Velmo;

/// <summary>Keeps the last picture of a scene in sight until the next one has something to show, then lets it dissolve.</summary>
public sealed class LastPicture : SingletonComponent<LastPicture>
{
    private const float DissolveTime = 0.5f;

    /// <summary>The long frames with which a scene begins must not swallow it.</summary>
    private const float LongestStep = 1 / 30f;

    /// <summary>The frame that asks for the next scene, and the first one of that.</summary>
    private const int FramesOfChange = 2;

    private static readonly ValueName Opacity = "_Opacity";

    private Camera camera = null!;
    private Material? material;
    private RenderTexture? picture;
    private float opacity;
    private int framesToWait;
    private bool isAwaited;

    /// <summary>The new scene is still getting ready. It holds until the next change.</summary>
    public bool IsKept { get; set; }

    private static Graphics Graphics => GameLoop.Current.Graphics;

    /// <summary>To be called when the game leaves a scene. A picture that still covers it whole goes on to the next.</summary>
    public void Take()
    {
        IsKept = false;
        framesToWait = FramesOfChange;
        isAwaited = opacity < 1;
        camera.Enabled = true;
    }

    protected override void OnInitialize()
    {
        camera = SceneObject.AddComponent<Camera>();
        (camera.Order, camera.ClearMode, camera.Layers, camera.Enabled) = (int.MaxValue, ClearMode.Nothing, 0, false);
        camera.Drawn += _ => Draw();
    }

    protected override void OnUpdate()
    {
        if (picture is null || IsKept || framesToWait-- > 0) return;
        opacity -= MathF.Min(Time.UnscaledDeltaTime, LongestStep) / DissolveTime;
        if (opacity > 0) return;
        camera.Enabled = false;
        Drop();
    }

    /// <summary>After everything else.</summary>
    private void Draw()
    {
        if (picture is not null)
        {
            material ??= new Material(Shader.Find("Velmo/LastPicture"));
            material.Values.Set(Opacity, opacity);
            Graphics.Paint(picture, null, material);
        }

        if (!isAwaited || Graphics.Device is null) return;
        isAwaited = false;
        Drop();
        picture = Graphics.Temporaries.Rent(Screen.Width, Screen.Height);
        Graphics.CopyWindow(picture);
        opacity = 1;
    }

    private void Drop()
    {
        if (picture is not null) Graphics.Temporaries.Return(picture);
        picture = null;
        opacity = 0;
    }
}
