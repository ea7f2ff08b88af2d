using System.Collections;

namespace Velmo;

/// <summary>
/// Shows a model that a studio films, and lets fingers turn it and come nearer. Of all wishes that come while one is being served, the last
/// one counts, and what stands there stays until it is ready.
/// </summary>
public abstract class UIParts3DViewerBase : Component, IScrollHandler
{
    private const float DegreesPerPixel = 0.33f, ZoomPerPixel = 0.001f, ZoomPerLine = 0.05f;

    /// <summary>Pictures are made for a screen so high, and grow with a higher one.</summary>
    private const float UsualContentHeight = 1024, MostScale = 1.2f;

    [Part] private readonly CanvasGroup contentRoot = null!;
    [Part] private readonly RawImage modelTexture = null!;
    [Part] private readonly RawImage shadowTexture = null!;
    [Part] private readonly RingOfLight ring = null!;
    [Part] private readonly EventSystemGestureHandler colliderHandler = null!;
    [Part] private readonly SceneObject loadingObj = null!;
    [Part] private readonly SceneObject? errorObj = null;
    private RectTransform? extentionColliderParent;
    private Routine? serving;
    private bool hasWish;

    public ViewerStatus CurrentStatus { get; private set; }

    public bool EnableTap { get; set; } = true;

    public bool EnableDragRotate { get; set; } = true;

    public bool EnablePinch { get; set; } = true;

    public bool VisibleShadow
    {
        get;
        set
        {
            field = value;
            shadowTexture.OrNone()?.SceneObject.SetActive(value);
        }
    } = true;

    public Color ShadowColor { get => shadowTexture.Color; set => shadowTexture.Color = value; }

    protected ModelRenderStudioBase? Studio { get; private set; }

    /// <summary>Before the first wish, at each boot of the screen.</summary>
    public void Initialize()
    {
        loadingObj.SetActive(true);
        errorObj?.SetActive(false);
        shadowTexture.SceneObject.SetActive(VisibleShadow);
        Studio = InitializeStudio();
        float scale = Math.Clamp(ScreenManager.Instance.ContentSize.Y / UsualContentHeight, 1, MostScale);
        modelTexture.Transform.LocalScale = shadowTexture.Transform.LocalScale = new Vector3(scale, scale, 1);
        Studio.OnReplaced = ShowReplaced;
        modelTexture.Texture = shadowTexture.Texture = Studio.RenderTexture;
        contentRoot.Alpha = 0;
        CurrentStatus = ViewerStatus.Initialize;
    }

    /// <summary>From head to feet, until fingers come nearer.</summary>
    public void ShowWhole() => Studio?.Zoom(1);

    /// <summary>While a finger is down it may go anywhere on the screen, not over the picture alone.</summary>
    public void SetupExtentionColliderParent(RectTransform parent) => extentionColliderParent = parent;

    /// <summary>Also ends whatever is on its way.</summary>
    public new void Destroy()
    {
        Studio.OrNone()?.Destroy();
        (Studio, serving, hasWish, CurrentStatus) = (null, null, false, ViewerStatus.None);
        ring.Stop();
        modelTexture.Texture = shadowTexture.Texture = null;
        contentRoot.Alpha = 0;
    }

    public void OnPointerClick()
    {
        if (EnableTap) Studio?.Tap();
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (extentionColliderParent is { } wide) PlaceCollider(wide.SceneObject, ScreenManager.Instance.ContentSize);
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (extentionColliderParent is not null) PlaceCollider(modelTexture.SceneObject, modelTexture.RectTransform.Size);
    }

    public void OnDrag(PointerGestureData data)
    {
        if (EnableDragRotate && data.PointerCount <= 1) Studio?.Rotate(data.DragDelta[0].X * -DegreesPerPixel, 0);
    }

    public void OnPinchScale(PointerGestureData data)
    {
        if (EnablePinch) Studio?.Zoom(data.DeltaScale * -ZoomPerPixel);
    }

    public bool OnScroll(PointerEvent pointer)
    {
        if (EnablePinch) Studio?.Zoom(pointer.Scroll.Y * -ZoomPerLine);
        return EnablePinch;
    }

    protected abstract ModelRenderStudioBase InitializeStudio();

    /// <summary>What the newest wish needs. Empty names are none.</summary>
    protected abstract IEnumerable<string> GetDownloadBundles();

    /// <summary>All bundles of the newest wish are there.</summary>
    /// <param name="onFinished">Hears whether the model stands.</param>
    protected abstract void OnSuccessDownload(Action<bool> onFinished);

    protected void StartDownload()
    {
        if (!Studio.IsAlive()) return;
        hasWish = true;
        // The studio is never hidden, so its routines run to their end.
        if (serving is not { IsDone: false }) serving = Studio.StartRoutine(ServeWishes());
    }

    protected override void OnCreated()
    {
        colliderHandler.OnClickEvent.Add(OnPointerClick);
        colliderHandler.OnPointerDownEvent.Add(OnPointerDown);
        colliderHandler.OnPointerUpEvent.Add(OnPointerUp);
        var listener = this.GetComponent<EventSystemGestureListener>()!;
        listener.OnSingleDrag.Add(OnDrag);
        listener.OnPinchScale.Add(OnPinchScale);
    }

    protected override void OnLateUpdate()
    {
        if (Studio.IsAlive()) Studio.IsWatched = contentRoot.Alpha > 0 && IsOnScreen();
    }

    protected override void OnDisabled()
    {
        if (Studio.IsAlive()) Studio.IsWatched = false;
    }

    /// <summary>The studio stands elsewhere in the scene, and would stay.</summary>
    protected override void OnDestroyed() => Studio.OrNone()?.Destroy();

    /// <summary>The next one cuts in at once, wherever the ring is.</summary>
    private void ShowReplaced()
    {
        modelTexture.Texture = shadowTexture.Texture = Studio!.RenderTexture;
        ring.Run(Studio.LastPicture!, modelTexture.Transform.LocalScale.X);
    }

    private IEnumerator ServeWishes()
    {
        bool isThere = false;
        while (hasWish)
        {
            hasWish = false;
            loadingObj.SetActive(true);
            errorObj?.SetActive(false);
            CurrentStatus = ViewerStatus.Downloading;
            string[] bundles = [.. GetDownloadBundles().Where(static name => name.Length > 0)];
            yield return AssetBundleUtility.Download(bundles, showDLIndicator: true, haveAllArrived => isThere = haveAllArrived);
            if (hasWish || !isThere) continue;

            CurrentStatus = ViewerStatus.Loading;
            bool? stands = null;
            OnSuccessDownload(it => stands = it);
            while (stands is null) yield return null;
            isThere = stands.Value;
        }

        loadingObj.SetActive(false);
        CurrentStatus = isThere ? ViewerStatus.Show : ViewerStatus.Error;
        if (isThere) contentRoot.Alpha = 1;
        else errorObj?.SetActive(contentRoot.Alpha == 0);
    }

    private void PlaceCollider(SceneObject parent, Vector2 size)
    {
        var collider = (RectTransform)colliderHandler.Transform;
        collider.SceneObject.SetParent(parent, keepWorld: false);
        (collider.AnchoredPosition, collider.Size) = (Vector2.Zero, size);
    }

    private bool IsOnScreen()
    {
        Vector2 size = ScreenManager.Instance.ContentSize / 2 + modelTexture.RectTransform.Size * modelTexture.Transform.LocalScale.X / 2;
        Vector3 middle = ScreenManager.Instance.Transform.InverseTransformPoint(modelTexture.Transform.Position);
        return MathF.Abs(middle.X) < size.X && MathF.Abs(middle.Y) < size.Y;
    }
}
