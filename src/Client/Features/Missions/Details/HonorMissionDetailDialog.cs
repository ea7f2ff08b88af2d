/*
 * Shows an honor mission in the detail dialog, with its boxes as large honor images with effect;
 * DrawHonors also returns the name below them.
 */
namespace Velmo;

/// <summary>A mission that earns a title.</summary>
public sealed class HonorMissionDetailDialog : MissionDetailDialog
{
    public void Setup(HonorMissionCell.ViewData viewData) => Show(viewData, MissionWay.Of(viewData.Type));

    private protected override string DrawRewards(MissionViewData mission, RectTransform root) =>
        MissionRewards.DrawHonors(mission.Boxes, root, UIPartsHonorImage.Size.LL, emitEffect: true);
}
