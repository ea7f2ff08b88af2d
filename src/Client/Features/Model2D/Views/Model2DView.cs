using System.Collections;

namespace Velmo;

/// <summary>Shows a person on the interface: the picture that their studio paints, laid out, tinted and faded as a whole.</summary>
/// <typeparam name="T">What kind of person it can show.</typeparam>
public class Model2DView<T> : Component where T : Model2D
{
    /// <summary>As high as the screen, when it has so many units.</summary>
    private const float PictureHeight = 1024;

    [Part] protected readonly RawImage rawImage = null!;

    private Color textureColor = Color.White;
    private Routine? colorCoroutine, opacityCoroutine;

    /// <summary>None until one is bound.</summary>
    public T? Model { get; private set; }

    public RenderOrientation RenderOrientation => Model?.RenderOrientation ?? RenderOrientation.Landscape;

    public Color ModelColor => rawImage.Color;

    protected RectTransform RectTransform => rawImage.RectTransform;

    public void BindModel(T model)
    {
        Model = model;
        model.OnChangeRenderActive += OnChangeRenderActive;
        UpdateRenderOrientation();
    }

    public void ChangeRenderOrientation(RenderOrientation orientation)
    {
        if (Model is not null) Model.RenderOrientation = orientation;
        UpdateRenderOrientation();
    }

    /// <summary>As high as the screen; upright for a person who lies on their side.</summary>
    public virtual void UpdateRenderOrientation()
    {
        if (Model is null) return;
        bool isPortrait = RenderOrientation == RenderOrientation.Portrait;
        RectTransform.AnchorMin = RectTransform.AnchorMax = isPortrait ? new Vector2(1, 0.5f) : new Vector2(0.5f, 0);
        RectTransform.AnchoredPosition = Vector2.Zero;
        RectTransform.LocalEulerAngles = new Vector3(0, 0, isPortrait ? 90 : 0);
        FitScreen(default);
    }

    /// <summary>Whether the person is at a place of the interface. Most of the picture is air.</summary>
    public bool IsBodyAt(Vector3 place)
    {
        if (Model?.RenderStudio is not { } studio) return false;
        Vector2 point = RectTransform.InverseTransformPoint(place).AsVector2();
        return Model.Model.IsAt(studio.PlaceAt((point - RectTransform.Rect.Min) / RectTransform.Size));
    }

    /// <summary>Keeps the opacity.</summary>
    public void SetColor(float r, float g, float b)
    {
        textureColor = textureColor with { R = r, G = g, B = b };
        rawImage.Color = textureColor with { A = rawImage.Color.A };
    }

    /// <summary>Goes on while the view is hidden.</summary>
    public void FadeColor(float r, float g, float b, float duration, Action? callback = null)
    {
        StopColorFade();
        Component executor = Model2DManager.Instance.OrNone() ?? (Component)this;
        colorCoroutine = executor.StartRoutine(Fade());

        IEnumerator Fade()
        {
            Color from = textureColor;
            for (float time = 0; time < duration; time += Time.DeltaTime)
            {
                float t = time / duration;
                SetColor(float.Lerp(from.R, r, t), float.Lerp(from.G, g, t), float.Lerp(from.B, b, t));
                yield return null;
            }

            SetColor(r, g, b);
            colorCoroutine = null;
            callback?.Invoke();
        }
    }

    public void SetOpacity(float opacity)
    {
        textureColor = textureColor with { A = opacity };
        rawImage.Color = textureColor;
    }

    public void FadeOpacity(float target, float duration, Action? callback = null) => FadeOpacity(target, duration, 0, callback);

    /// <summary>Starts from the opacity that it finds after the delay.</summary>
    public void FadeOpacity(float target, float duration, float delay, Action? callback = null)
    {
        StopRoutine(opacityCoroutine);
        opacityCoroutine = StartRoutine(Fade());

        IEnumerator Fade()
        {
            yield return Wait.Seconds(delay);
            float from = textureColor.A;
            for (float time = 0; time < duration; time += Time.DeltaTime)
            {
                SetOpacity(float.Lerp(from, target, time / duration));
                yield return null;
            }

            SetOpacity(target);
            opacityCoroutine = null;
            callback?.Invoke();
        }
    }

    /// <summary>Ends the view and its person.</summary>
    public virtual void Destroy(bool isUnloadAB, bool immediate)
    {
        DestroyModel(immediate);
        SceneObject.Destroy();
    }

    protected void DestroyModel(bool immediate)
    {
        if (Model is not { } leaving) return;
        leaving.OnChangeRenderActive -= OnChangeRenderActive;
        leaving.Destroy(immediate);
        Model = null;
        rawImage.Texture = null;
        rawImage.Enabled = false;
    }

    protected override void OnCreated() => ScreenManager.Instance.OnChangeScreenSize += FitScreen;

    protected override void OnDestroyed()
    {
        StopColorFade();
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.OnChangeScreenSize -= FitScreen;
    }

    /// <summary>People grow with the screen, and stay where they stand.</summary>
    protected virtual void FitScreen(ScreenSize size)
    {
        Vector2 content = ScreenManager.Instance.ContentSize;
        float scale = (RenderOrientation == RenderOrientation.Portrait ? content.X * 0.9f : content.Y) / PictureHeight;
        RectTransform.LocalScale = new Vector3(scale, scale, 1);
        if (Model?.RenderStudio is { } studio) studio.ViewScale = scale;
    }

    private void StopColorFade() => colorCoroutine?.Host.StopRoutine(colorCoroutine);

    private void OnChangeRenderActive(Model2D model)
    {
        rawImage.Texture = model.IsRender ? model.RenderTexture : null;
        rawImage.Enabled = model.IsRender;
        if (!model.IsRender) return;
        if (model.RenderStudio is { } studio) (RectTransform.Size, studio.ViewScale) = (studio.PictureSize, RectTransform.LocalScale.X);
        model.UpdateRenderOrientation();
    }
}
