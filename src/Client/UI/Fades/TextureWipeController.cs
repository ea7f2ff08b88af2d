namespace Velmo;

/// <summary>Covers the picture with a colour that grows out of a point in the shape of a mask, and uncovers it the same way.</summary>
public sealed class TextureWipeController : Component
{
    /// <summary>Scales of the mask: hardly seen, all covered, and gone.</summary>
    private const float First = 0.35f, Full = 5.5f, Last = 0.25f;

    private Material? mat;
    private Vector2 contentSize = Vector2.One;
    private Texture? defaultTexture;
    private Motion? wipe;

    public void Initialize()
    {
        Graphic graphic = this.GetComponent<Graphic>()!;
        if (mat is null)
        {
            graphic.Material = mat = new Material(Shader.Find("Velmo/Wipe"));
            GameLoop.Current.Graphics.WarmUp(mat.Shader, use: ShaderUse.Pictures);
            defaultTexture = NoteMask.Head;
            SetMaskTexture(null);
            SetColor(graphic.Color);
        }

        Fit();
        SetScale(0);
    }

    /// <summary>None is a note head.</summary>
    public void SetMaskTexture(Texture? maskTexture) => mat!.Values.Set("_MaskTex", maskTexture ?? defaultTexture);

    public void SetColor(Color color) => mat!.Values.Set("_Color", color);

    /// <param name="position">From the middle of the canvas.</param>
    public void SetPosition(Vector2 position)
    {
        mat!.Values.Set("_OffsetX", position.X / contentSize.X);
        mat.Values.Set("_OffsetY", position.Y / contentSize.Y);
    }

    public void FadeOut(float duration, Vector2 position, Action? onFinished) =>
        Wipe(First, Full, Ease.InCirc, duration, position, onFinished);

    public void FadeIn(float duration, Vector2 position, Action? onFinished) =>
        Wipe(Full, Last, Ease.OutCirc, duration, position, onFinished);

    public void Set(float scale, Vector2 position)
    {
        SetScale(scale);
        SetPosition(position);
    }

    protected override void OnCreated() => Initialize();

    /// <summary>A square over the whole canvas, also after the window has changed.</summary>
    private void Fit()
    {
        float side = ScreenManager.Instance.ContentSize.X + 64;
        this.GetComponent<Graphic>()!.RectTransform.Size = new Vector2(side);
        contentSize = new Vector2(side > 0 ? side : 1);
    }

    private void Wipe(float from, float to, Ease ease, float duration, Vector2 position, Action? onFinished)
    {
        wipe?.Kill();
        if (mat is null) Initialize();
        Fit();
        Set(from, position);
        float scale = from;
        wipe = Motion.To(() => scale, value => SetScale(scale = value), to, duration).With(ease).On(SceneObject).OnFinish(onFinished);
    }

    private void SetScale(float scale)
    {
        mat!.Values.Set("_Scale", scale);
        this.GetComponent<Graphic>()!.MarkChanged();
    }
}
