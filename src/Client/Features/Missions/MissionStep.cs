namespace Velmo;

/// <summary>A note on the way to a prize.</summary>
public sealed class MissionStep : Component
{
    private const float DrawnSize = 100, NextIsLarger = 1.25f;

    [Part] private readonly SceneObject done = null!;
    [Part] private readonly SceneObject next = null!;
    [Part] private readonly SceneObject toCome = null!;
    [Part] private readonly CustomText[] numberText = null!;

    /// <param name="state">Below 0 for one that is behind the player, 0 for the next, above 0 for one to come.</param>
    /// <param name="place">Where it lies, and its size.</param>
    internal void Show(int number, int state, Vector3 place)
    {
        done.SetActive(state < 0);
        next.SetActive(state == 0);
        toCome.SetActive(state > 0);
        foreach (CustomText text in numberText) text.Content = $"{number}";
        Transform.LocalPosition = place with { Z = 0 };
        Transform.LocalScale = new Vector3(place.Z / DrawnSize * (state == 0 ? NextIsLarger : 1));
    }
}
