/*
 * Shows the name it is given in brackets and looks up the picture by id in the master data; if no
 * honor is found, the name stands alone.
 */
namespace Velmo;

/// <summary>Names an award that the player has got.</summary>
public sealed class AwardGetDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText awardNameText = null!;
    [Part] private readonly SceneObject awardRoot = null!;

    public void Initialize(DummyAwardData data)
    {
        awardNameText.Content = $"[{data.Name}]";
        if (MasterDataManager.Instance.GetMasterHonor(data.Id) is { } honor)
            HonorUtility.CreateHonorImage(honor, 1, HonorSlot.main, awardRoot, UIPartsHonorImage.Size.LL, emitEffect: false);
    }

    public sealed record DummyAwardData(int Id, string Name);
}
