/*
 * Shows a story's name with either the lock or the book mark, as one flag drives both in opposite
 * ways, while the balloon follows a flag of its own and does not look at the lock.
 */
namespace Velmo;

/// <summary>One of the two stories of a card.</summary>
public sealed class EpisodeButton : Component
{
    [Part] private readonly CustomText nameText = null!;
    [Part] private readonly SceneObject lockMark = null!;
    [Part] private readonly SceneObject bookMark = null!;

    /// <summary>Reading it will bring something.</summary>
    [Part] private readonly SceneObject balloon = null!;

    public CustomButton Button => this.GetComponent<CustomButton>()!;

    public void Setup(string? name, bool isLock, bool enableReceivingReward)
    {
        nameText.Content = name ?? "";
        lockMark.SetActive(isLock);
        bookMark.SetActive(!isLock);
        balloon.SetActive(enableReceivingReward);
    }
}
