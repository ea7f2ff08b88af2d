/*
 * Fades the town out and in again by wipe, zoomed picture, one of two Velmo transitions, or at
 * once. FadeOut and FadeIn both go through InitComponent, which records the type and switches on
 * the objects it needs, then hand the fade to the matching controller. SetTexture reads the
 * recorded type to pick its receiver, so a fade of the right type has to begin before the texture
 * is set. The cover is shared by the wipe and both Velmo types.
 */
namespace Velmo;

/// <summary>Covers the town while it becomes another place, in one of five ways, and uncovers it in the same.</summary>
public sealed class AreaTransitioner : Component
{
    private const float WipeDuration = 0.5f;

    [Part] private readonly TextureWipeController textureWipeController = null!;
    [Part] private readonly CustomImage cover = null!;
    [Part] private readonly AreaTransitionTextureZoomFader textureZoomFader = null!;
    [Part] private readonly VelmoTransitionController velmoTransitionController = null!;

    public enum TransitionType
    {
        TextureWipe = 0,
        TextureZoom = 1,
        Velmo = 2,
        VelmoSimple = 3,
        Immediately = 4,
    }

    /// <summary>That of the last fade.</summary>
    public TransitionType CurrentTransitionType { get; private set; }

    /// <param name="position">Where it begins, from the middle of the canvas.</param>
    public void FadeOut(TransitionType type, Vector2 position, Action? onFinished)
    {
        InitComponent(type);
        switch (type)
        {
            case TransitionType.TextureWipe:
                // The cover comes on once the wipe has closed, since showing it earlier would hide
                // the town at once and the wipe with it. It is on before onFinished runs, so the
                // caller can change the area behind it.
                textureWipeController.FadeOut(WipeDuration, position, () =>
                {
                    cover.SceneObject.SetActive(true);
                    SystemUtility.SafeCallback(onFinished);
                });
                break;
            case TransitionType.TextureZoom: textureZoomFader.FadeOut(0.5f, position, onFinished); break;
            case TransitionType.Velmo: velmoTransitionController.FadeOut(0.3f, onFinished); break;
            case TransitionType.VelmoSimple: velmoTransitionController.FadeOutSimple(0.5f, onFinished); break;
            case TransitionType.Immediately: SystemUtility.SafeCallback(onFinished); break;
        }
    }

    /// <inheritdoc cref="FadeOut"/>
    /// <param name="onFinished">Not called when nothing fades.</param>
    public void FadeIn(TransitionType type, Vector2 position, Action? onFinished)
    {
        // For a wipe this also takes the cover away, so that the opening wipe has the town to
        // uncover.
        InitComponent(type);
        switch (type)
        {
            case TransitionType.TextureWipe:
                textureWipeController.FadeIn(WipeDuration, position, () =>
                {
                    // The wipe has done its work, so its objects go off before the caller hears of
                    // it.
                    EnableWipe(false);
                    SystemUtility.SafeCallback(onFinished);
                });
                break;
            // The end is reported by the growth that FadeOut started, so the zoom has to be faded
            // out before it is faded in.
            case TransitionType.TextureZoom: textureZoomFader.FadeIn(onFinished); break;
            case TransitionType.Velmo: velmoTransitionController.FadeIn(1, onFinished); break;
            case TransitionType.VelmoSimple: velmoTransitionController.FadeInSimple(1, onFinished); break;
        }
    }

    /// <summary>What the wipe grows in the shape of, or the still picture that is zoomed.</summary>
    public void SetTexture(Texture texture)
    {
        // Goes by the last fade, so with the Velmo types or Immediately the texture is dropped.
        if (CurrentTransitionType == TransitionType.TextureZoom) textureZoomFader.SetTexture(texture);
        else if (CurrentTransitionType == TransitionType.TextureWipe) textureWipeController.SetMaskTexture(texture);
    }

    public void EnableWipe(bool isEnabled)
    {
        textureWipeController.SceneObject.SetActive(isEnabled);
        cover.SceneObject.SetActive(isEnabled);
    }

    public void EnableZoom(bool isEnabled) => textureZoomFader.SceneObject.SetActive(isEnabled);

    /// <summary>Not only when it is first seen: its shader takes a moment.</summary>
    protected override void OnCreated() => textureWipeController.Initialize();

    private void InitComponent(TransitionType type)
    {
        SceneObject.SetAsLastSibling();
        CurrentTransitionType = type;
        // Leaves the objects as the fade before left them, since nothing is to be drawn.
        if (type == TransitionType.Immediately) return;
        bool isVelmo = type is TransitionType.Velmo or TransitionType.VelmoSimple;
        velmoTransitionController.SceneObject.SetActive(isVelmo);
        textureWipeController.SceneObject.SetActive(type == TransitionType.TextureWipe);
        EnableZoom(type == TransitionType.TextureZoom);
        // Covers from the first moment for Velmo, while the wipe's callback in FadeOut turns it on
        // later.
        cover.SceneObject.SetActive(isVelmo);
        if (type == TransitionType.TextureWipe) cover.Color = ColorUtility.BLACK_ALPHA_1;
    }
}
