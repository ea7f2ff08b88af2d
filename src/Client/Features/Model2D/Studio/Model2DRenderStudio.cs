using System.Globalization;

namespace Velmo;

/// <summary>Paints one person into a picture, which a view then shows. So somebody can fade as a whole, without an arm shining through.</summary>
public sealed class Model2DRenderStudio : Component
{
    /// <summary>For a window of 2160 lines. Beyond it nobody sees a difference.</summary>
    private const float MostDensity = 2.11f;

    private const string NameFormat = "Model2DRenderStudio{0}";

    /// <summary>Studios stand side by side, so far that nobody leans into the next one.</summary>
    private const float Distance = 4, First = 5;

    private static readonly Vector3 standPositionLandscape = new(0, 0.383f, 0), standPositionPortrait = new(0, 0.697f, 0);

    [Part] private readonly SceneObject stageRoot = null!;
    [Part] private readonly SceneObject backstageRoot = null!;
    [Part] private readonly Camera renderCamera = null!;

    private readonly (int Width, int Height) textureSize = (1536, 1024);
    private readonly Vector3 standScale = new(2.8f, 2.8f, 1);

    private Status currentStatus = Status.Ready;
    private RenderTexture? renderTexture;

    public enum Status
    {
        Ready = 0,
        InUse = 1,
    }

    /// <summary>Its place in the manager's list.</summary>
    public int Index { get; private set; }

    public RenderTexture? Texture => renderTexture;

    /// <summary>Of the picture, in units of the view that shows it.</summary>
    public Vector2 PictureSize { get; private set; }

    /// <summary>How large the view shows such a unit on the interface.</summary>
    public float ViewScale { get; set; } = 1;

    public Model2D? Model { get; private set; }

    public RenderOrientation RenderOrientation { get; private set; }

    /// <summary>Only a studio that is in use draws.</summary>
    public Status CurrentStatus
    {
        get => currentStatus;
        set
        {
            currentStatus = value;
            SceneObject.SetActive(value == Status.InUse);
        }
    }

    public void Initialize(int index)
    {
        MakeTexture(textureSize.Width, textureSize.Height);
        UpdateIndex(index);
    }

    public void UpdateIndex(int index)
    {
        Index = index;
        Transform.Position = new Vector3(index * Distance + First, 0, 0);
        SceneObject.Name = string.Format(CultureInfo.InvariantCulture, NameFormat, index + 1);
    }

    public void AttachModel(Model2D attachModel, RenderOrientation renderOrientation)
    {
        if (Model is not null) DetachModel();
        Model = attachModel;
        attachModel.SceneObject.SetParent(stageRoot, keepWorld: false);
        ChangeRenderOrientation(renderOrientation);
        Model.Transform.LocalScale = standScale;
        ViewScale = 1;
        attachModel.SetRenderStudioReference(this);
        CurrentStatus = Status.InUse;
    }

    public void DetachModel()
    {
        if (Model is { } leaving)
        {
            Model = null;
            if (leaving.IsAlive())
            {
                leaving.SceneObject.SetParent(backstageRoot, keepWorld: false);
                leaving.SceneObject.SetParent(null, keepWorld: false);
                leaving.SetRenderStudioReference(null);
            }
        }

        CurrentStatus = Status.Ready;
    }

    public void ChangeRenderOrientation(RenderOrientation renderOrientation)
    {
        RenderOrientation = renderOrientation;
        UpdateRenderOrientation();
    }

    public void UpdateRenderOrientation()
    {
        bool isPortrait = RenderOrientation == RenderOrientation.Portrait;
        renderCamera.HalfHeight = isPortrait ? 1.2f : 1;
        if (Model is not null) Model.Transform.LocalPosition = isPortrait ? standPositionPortrait : standPositionLandscape;
    }

    /// <summary>Does nothing for the size that studios begin with, and makes a new picture for any other, whatever it has.</summary>
    public void ResizeTexture(int width, int height)
    {
        if ((width, height) == textureSize) return;
        renderTexture?.DestroyImmediate();
        MakeTexture(width, height);
    }

    public void SetStandPosition(float x, float y, float z)
    {
        if (Model is not null) Model.Transform.LocalPosition = new Vector3(x, y, z);
    }

    public void SetStandScale(float x, float y, float z)
    {
        if (Model is not null) Model.Transform.LocalScale = new Vector3(x, y, z);
    }

    /// <param name="point">In the picture, from (0, 0) at its lower left to (1, 1).</param>
    public Vector3 PlaceAt(Vector2 point) =>
        renderCamera.ScreenToWorld(new Vector3(point * new Vector2(renderCamera.PixelWidth, renderCamera.PixelHeight), 0));

    /// <summary>Whoever stands in it lives on.</summary>
    public new void Destroy()
    {
        if (Model.IsAlive()) Model.SceneObject.SetParent(null, keepWorld: false);
        Model = null;
        SceneObject.Destroy();
    }

    protected override void OnCreated() => CurrentStatus = Status.Ready;

    protected override void OnLateUpdate() => FitPixels();

    /// <summary>Also when the scene has ended around it.</summary>
    protected override void OnDestroyed() => renderTexture?.DestroyImmediate();

    private void MakeTexture(int width, int height)
    {
        PictureSize = new Vector2(width, height);
        renderTexture = new RenderTexture(width, height) { Name = "Model2D" };
        renderCamera.Target = renderTexture;
        FitPixels();
    }

    /// <summary>A pixel of the picture is a pixel of the window, whatever size that has: people stay as sharp as the words beside them.</summary>
    private void FitPixels()
    {
        float units = ScreenManager.ExistsInstance ? ScreenManager.Instance.ContentSize.Y : ScreenManager.BASE_SCREEN_SIZE.Y;
        float density = Math.Clamp(ViewScale * Screen.Height / units, 1, MostDensity);
        renderTexture!.Resize((int)MathF.Round(PictureSize.X * density), (int)MathF.Round(PictureSize.Y * density));
    }
}
