namespace Velmo;

/// <summary>Small helps that many screens share.</summary>
public static partial class UIUtility
{
    /// <summary>The sprite of a name, the same one for all who ask; none when the atlas has no such sprite.</summary>
    public static Sprite? GetSharedSprite(SpriteAtlas atlas, string spriteName) => atlas.Find(spriteName);

    /// <summary>
    /// How much each side has to be scaled to give an area the proportions of another: (2, 1) for (1, 1) gives (0.5, 1), or (1, 2) when it
    /// may only grow.
    /// </summary>
    public static Vector2 GetHoldedAspectScaleSize(Vector2 scaleTargetSize, Vector2 fittingSize, bool toSmaller = true)
    {
        float target = scaleTargetSize.X / scaleTargetSize.Y, fitting = fittingSize.X / fittingSize.Y;
        return target > fitting == toSmaller ? new Vector2(fitting / target, 1) : new Vector2(1, target / fitting);
    }

    /// <summary>Lets a scroll view scroll, and show its scrollbar, only when its content is longer than the view.</summary>
    public static void UpdateEnalbeScroll(ScrollArea scrollRect)
    {
        if (scrollRect.Movement == ScrollMovement.Free || scrollRect.Horizontal == scrollRect.Vertical || scrollRect.Content is not { } content) return;
        int axis = scrollRect.Horizontal ? 0 : 1;
        scrollRect.Enabled = content.Size[axis] > scrollRect.Viewport.Size[axis];
        Scrollbar? bar = axis == 0 ? scrollRect.HorizontalScrollbar : scrollRect.VerticalScrollbar;
        bar.OrNone()?.SceneObject.SetActive(scrollRect.Enabled);
    }
}
