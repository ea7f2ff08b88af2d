/*
 * Runs the Weight of a ScreenLayerMask to a target while a Mask and a RawImage on the same object
 * cut the screen to a picture. The long Setup finds or adds these components and starts with
 * nothing shown; SetValue applies the start and keeps the end; Play switches the masking on, and
 * off again before the callback.
 */
namespace Velmo;

/// <summary>Uncovers a screen through a picture: its bright parts first, its dark ones last.</summary>
public sealed class ScreenMaskInOut : ScreenInOutAnimBase
{
    private Mask? mask;
    private RawImage maskImage = null!;
    private ScreenLayerMask screenLayerMask = null!;
    private float targetValue;

    public void Setup(SceneObject obj, Texture? maskTexture, Rect uv)
    {
        Setup(obj);
        mask = Find<Mask>();
        mask.ShowsGraphic = false;
        maskImage = Find<RawImage>();
        maskImage.IsHitTarget = false;
        (maskImage.Texture, maskImage.Area) = (maskTexture ?? NoteMask.Rings, uv);
        screenLayerMask = Find<ScreenLayerMask>();
        // An image that already has a material keeps it, so a second Setup on the same object
        // makes no new one.
        maskImage.Material ??= new Material(Shader.Find("Velmo/Uncover")) { Name = "ScreenLayerMask_" + obj.Name };
        screenLayerMask.UpdateMaterial(maskImage.Material);
        screenLayerMask.Weight = 0;
    }

    public override void SetValue(float start, float end)
    {
        screenLayerMask.Weight = start;
        targetValue = end;
    }

    public override void Play(Action? callback)
    {
        SetMasked(true);
        ScreenLayerMask it = screenLayerMask;
        Run(Motion.To(() => it.Weight, weight => it.Weight = weight, targetValue, ScreenManager.SCREEN_TRANSITION_TIME).With(Ease.Linear), () =>
        {
            SetMasked(false);
            callback?.Invoke();
        });
    }

    /// <summary>Cut off half-way, it leaves no half-covered screen behind.</summary>
    public override void Destory()
    {
        base.Destory();
        // The base Setup calls this before the first mask is found, so there may be none yet.
        if (mask.IsAlive()) SetMasked(false);
    }

    private void SetMasked(bool isMasked) => maskImage.Enabled = mask!.Enabled = isMasked;

    private T Find<T>() where T : Component, new() => attachObject.GetComponent<T>() ?? attachObject.AddComponent<T>();
}
