/*
 * Fills the profile card of another player for reading only. Setup locks editing, shows the name
 * as given, removes the prompts from the empty fields and places three honours, before the base
 * class fills in the rest.
 */
namespace Velmo;

/// <summary>The postcard of somebody else, to look at.</summary>
public sealed class OtherProfile : PlayerProfileBase
{
    [Part] private readonly HonorPlace mainHonorRoot = null!;
    [Part] private readonly HonorPlace sub1HonorRoot = null!;
    [Part] private readonly HonorPlace sub2HonorRoot = null!;

    public override void Setup(GetUserProfileResponse response)
    {
        IsEditable = false;
        // This also stops the field from following the name in the player's own data, which would
        // otherwise overwrite this one.
        nameField.ShowForeign(response.user?.userGamedata?.name ?? "");
        // Nobody is asked to write on the card of somebody else.
        foreach (CustomInputField field in (ReadOnlySpan<CustomInputField>)[wordField, twitterField])
        {
            // Hidden first, because the next line gives up the reference to it.
            field.Placeholder.OrNone()?.SetActive(false);
            field.Placeholder = null;
        }

        SetHonors(response.userProfile);
        base.Setup(response);
    }

    private void SetHonors(UserProfile? profile)
    {
        Show(mainHonorRoot, HonorSlot.main, profile?.honorId1, profile?.honorLevel1);
        Show(sub1HonorRoot, HonorSlot.sub1, profile?.honorId2, profile?.honorLevel2);
        Show(sub2HonorRoot, HonorSlot.sub2, profile?.honorId3, profile?.honorLevel3);

        // A missing profile or an empty slot is looked up as honour 0 with level 0, so all three
        // places are set on each call.
        static void Show(HonorPlace place, HonorSlot slot, int? id, int? level) =>
            place.Show(MasterDataManager.Instance.GetMasterHonor(id ?? 0), level ?? 0, slot);
    }
}
