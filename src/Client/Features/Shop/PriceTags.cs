namespace Velmo;

/// <summary>All that something costs, one below the other.</summary>
public sealed class PriceTags : Component
{
    public void Setup(IEnumerable<UserResource> costs)
    {
        GameObjectUtility.DestroyInTransform(Transform);
        foreach (UserResource cost in costs) Templates.Create<PriceTag>(SceneObject).Setup(cost);
    }
}
