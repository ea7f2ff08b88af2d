namespace Velmo;

/// <summary>What is seen of a sign: its body, and pictures on it that are found by their names.</summary>
public class AreaIconResource : Component
{
    [Part] public AreaSpriteRenderer BodySprite { get; private set; } = null!;

    public AreaSpriteRenderer? GetContentSprite(string spriteObjectName) => SceneObject.FindDeep(spriteObjectName)?.GetComponent<AreaSpriteRenderer>();
}
