/*
 * Gathers the sprite renderers of its object in SetUp, inactive ones too, so that SetDrawOrder can
 * give them all one order afterwards.
 */
namespace Velmo;

/// <summary>The pictures of something that stands still.</summary>
public sealed class AreaObjectStaticView : Component
{
    private readonly List<ICustomSpriteRenderer> mainSprites = [];

    public void SetUp() => SceneObject.GetComponentsInChildren(mainSprites, includeInactive: true);

    public void SetDrawOrder(int order)
    {
        foreach (ICustomSpriteRenderer sprite in mainSprites) sprite.SetOrderInLayerOfGroup(order);
    }
}
