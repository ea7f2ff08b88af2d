namespace Velmo;

/// <summary>A place for a title on a profile.</summary>
public sealed class HonorPlace : Component
{
    [Part] private readonly SceneObject nothing = null!;
    private UIPartsHonorImage? image;

    public CustomButton Button => field ??= this.GetComponent<CustomButton>()!;

    /// <summary>None in an empty place.</summary>
    public MasterHonor? Honor { get; private set; }

    public int Level { get; private set; }

    /// <param name="honor">None for an empty place.</param>
    public void Show(MasterHonor? honor, int level, HonorSlot slot)
    {
        (Honor, Level) = (honor, level);
        image.OrNone()?.SceneObject.Destroy();
        nothing.SetActive(honor is null);
        if (honor is not null) image = HonorUtility.CreateHonorImage(honor, level, slot, SceneObject, UIPartsHonorImage.Size.L, emitEffect: true);
    }
}
