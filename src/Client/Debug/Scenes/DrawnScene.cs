/*
 * Gives scenes that are built in code a canvas with a gradient behind everything, and places
 * graphics and shadowed panels on it. AddCanvas comes first, since its result is the parent that
 * the other two methods take.
 */
namespace Velmo;

/// <summary>A scene that has no template: code places its graphics on a canvas, around the middle.</summary>
public abstract class DrawnScene : Component
{
    protected static readonly Color Ink = Color.Parse("#444466");

    protected static SceneObject AddCanvas(Gradient sky)
    {
        SceneObject root = Canvas.CreateRoot("CanvasRoot").SceneObject;
        Box ground = Place<Box>(root, default, default);
        ground.RectTransform.Stretch();
        ground.Fill = sky;
        return root;
    }

    protected static SceneObject AddPanel(SceneObject on, Vector2 middle, Vector2 size)
    {
        Box panel = Place<Box>(on, middle, size);
        panel.Corner = 56;
        panel.Shadows = [new Shadow(Ink.WithAlpha(0.2f), new Vector2(0, -16), 40)];
        return panel.SceneObject;
    }

    /// <summary>
    /// Whoever passes default for both place and size, as AddCanvas does, stretches the graphic
    /// afterwards.
    /// </summary>
    protected static T Place<T>(SceneObject on, Vector2 middle, Vector2 size) where T : Graphic, new()
    {
        T graphic = new SceneObject(typeof(T).Name, on, isRect: true).AddComponent<T>();
        (graphic.RectTransform.AnchoredPosition, graphic.RectTransform.SizeOffset) = (middle, size);
        return graphic;
    }
}
