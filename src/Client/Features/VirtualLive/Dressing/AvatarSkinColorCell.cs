/*
 * Fills the cell's shape with the colour that the tables give for the resource id, which must have
 * a row there.
 */
namespace Velmo;

/// <summary>A skin colour.</summary>
public sealed class AvatarSkinColorCell : AvatarCell
{
    [Part] private readonly Ellipse drop = null!;

    protected override void ShowPicture(UserResource thing) => drop.Fill = (Color)MasterDataManager.Instance.GetMasterAvatarSkinColor(thing.resourceId)!.Color;
}
