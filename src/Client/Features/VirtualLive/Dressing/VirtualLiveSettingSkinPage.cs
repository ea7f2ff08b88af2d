namespace Velmo;

/// <summary>Whole looks, clothes and accessories. A whole look stands alone: it takes off the others, and they take it off.</summary>
public sealed class VirtualLiveSettingSkinPage : VirtualLiveSettingPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Coordinate, AvatarKind.Costume, AvatarKind.Accessory];

    public override void Decide()
    {
        AvatarThing chosen = CurrentData!;
        Wear(request =>
        {
            if (chosen.Kind == AvatarKind.Coordinate) (request.avatarCostumeId, request.avatarAccessoryId, request.avatarCoordinateId) = (null, null, chosen.Id);
            else if (chosen.Kind == AvatarKind.Costume) (request.avatarCostumeId, request.avatarCoordinateId) = (chosen.Id, null);
            else (request.avatarAccessoryId, request.avatarCoordinateId) = (chosen.Id, null);
        });
    }
}
