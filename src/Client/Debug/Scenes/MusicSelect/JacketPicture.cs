using System.Collections;
using System.Numerics;

namespace Velmo;

/// <summary>Fills its shape with a jacket that is drawn from a template, once.</summary>
public sealed class JacketPicture : Component
{
    /// <summary>The layer of the studios, which no other camera sees, and how far apart they stand.</summary>
    private const int StudioLayer = 30;
    private const float StudioDistance = 1000;

    private static int studios;

    private RenderTexture? picture;

    public Template? Jacket { get; set; }

    protected override void OnFirstFrame()
    {
        if (Jacket is not null) StartRoutine(Paint(Jacket));
    }

    protected override void OnDestroyed() => picture?.Destroy();

    private IEnumerator Paint(Template jacket)
    {
        var studio = new SceneObject("studio", isRect: true);
        studio.Transform.Position = new Vector3(++studios % 64 * StudioDistance, 0, 0);
        studio.AddComponent<Canvas>();
        SceneObject drawn = jacket.Create(studio);
        studio.SetLayer(StudioLayer);

        // Twice as fine as it is shown, for larger windows.
        int pixels = (int)((RectTransform)Transform).Size.Y * 2;
        picture = new RenderTexture(pixels, pixels);
        Camera camera = new SceneObject("camera", studio).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        (camera.HalfHeight, camera.Layers) = (((RectTransform)drawn.Transform).Size.Y / 2, 1u << StudioLayer);
        (camera.Order, camera.Target) = (-1, picture);

        yield return Wait.EndOfFrame;
        studio.Destroy();
        this.GetComponent<ShapeGraphic>()!.Picture = new Sprite(picture);
    }
}
