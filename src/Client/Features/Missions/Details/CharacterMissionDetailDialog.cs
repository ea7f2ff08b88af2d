/*
 * Shows a character mission in the detail dialog, with a way that may depend on the character.
 */
namespace Velmo;

/// <summary>A mission with one singer.</summary>
public sealed class CharacterMissionDetailDialog : MissionDetailDialog
{
    public void Setup(CharacterMissionCell.ViewData viewData) => Show(viewData, MissionWay.Of(viewData.Type, viewData.MasterMissionData.characterId));

    private protected override string DrawRewards(MissionViewData mission, RectTransform root)
    {
        // Made here because these missions carry no boxes; picture and name come from the same
        // resource.
        var point = new UserResource(1, UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP, 0, 1);
        UserResourceFactory.CreateThumbnail(point, root, UIPartsThumbnail.Size.L, default);
        return UserResourceFactory.GetResourceName(point);
    }
}
