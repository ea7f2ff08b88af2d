/*
 * Switches a control's cover shapes on in one colour, or off again, passing over those that are
 * missing or destroyed.
 */
namespace Velmo.UI;

/// <summary>The shapes that lie over a control while it is switched off or pressed.</summary>
internal static class ControlCovers
{
    public static void Show(Graphic? cover, Graphic[] optionalCovers, Color color)
    {
        // The main cover decides: without it the optional ones stay as they are.
        if (!cover.IsAlive()) return;
        ShowOne(cover, color);
        foreach (Graphic other in optionalCovers)
            if (other.IsAlive()) ShowOne(other, color);
    }

    public static void Hide(Graphic? cover, Graphic[] optionalCovers)
    {
        cover.OrNone()?.SceneObject.SetActive(false);
        // Unlike in Show, these are switched off even when the main cover is gone.
        foreach (Graphic other in optionalCovers) other.OrNone()?.SceneObject.SetActive(false);
    }

    private static void ShowOne(Graphic cover, Color color)
    {
        cover.SceneObject.SetActive(true);
        cover.Color = color;
    }
}
