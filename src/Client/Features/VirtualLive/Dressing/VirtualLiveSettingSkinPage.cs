namespace Velmo;

/// <summary>Whole looks, clothes and accessories. A whole look stands alone: it takes off the others, and they take it off.</summary>
public sealed class VirtualLiveSettingSkinPage : VirtualLiveSettingPageBase
{
    /// <summary>Something before the mirror is new, also if it lies behind another tab.</summary>
    public override bool CanDecide => Outfit.Any(static it => !it.IsTicked);

    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Coordinate, AvatarKind.Costume, AvatarKind.Accessory];

    private IEnumerable<AvatarThing> Outfit => SelectedOf(AvatarKind.Coordinate) is { } look ? [look] : Kinds.Select(SelectedOf).OfType<AvatarThing>();

    public override void Decide() => Wear(request =>
    {
        request.avatarCoordinateId = SelectedOf(AvatarKind.Coordinate)?.Id;
        bool isWhole = request.avatarCoordinateId is not null;
        request.avatarCostumeId = isWhole ? null : SelectedOf(AvatarKind.Costume)?.Id ?? request.avatarCostumeId;
        request.avatarAccessoryId = isWhole ? null : SelectedOf(AvatarKind.Accessory)?.Id ?? request.avatarAccessoryId;
    });

    protected override void ShowCurrent(AvatarThing? thing)
    {
        if (thing is not null && thing.Kind != AvatarKind.Coordinate && SelectedOf(AvatarKind.Coordinate) is { } look) look.IsSelected = false;
        base.ShowCurrent(thing);
    }
}
