/*
 * Shows costume ids as pictures in a fixed row of slots, packed from the front, and hides the
 * slots left over. The pictures do not react to taps.
 */
namespace Velmo;

/// <summary>The parts of an outfit side by side.</summary>
public sealed class OutfitThumbnails : Component
{
    [Part] private readonly UIPartsItemThumbnail[] thumbnails = null!;

    /// <summary>What does not exist takes no room.</summary>
    public void Setup(params ReadOnlySpan<int> costume3dIds)
    {
        // Counts filled slots, not ids: if the first id is unknown, the second takes slot 0. Known
        // ids must not outnumber the slots.
        int shown = 0;
        foreach (int id in costume3dIds)
        {
            if (MasterDataManager.Instance.GetMasterCostume3D(id) is null) continue;
            thumbnails[shown].SceneObject.SetActive(true);
            thumbnails[shown++].SetUp(UserResource.OfCostume(id));
        }

        for (int i = shown; i < thumbnails.Length; i++) thumbnails[i].SceneObject.SetActive(false);
    }

    protected override void OnCreated()
    {
        foreach (UIPartsItemThumbnail thumbnail in thumbnails) thumbnail.Interactable = false;
    }
}
