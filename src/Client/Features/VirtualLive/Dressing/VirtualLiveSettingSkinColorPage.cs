namespace Velmo;

public sealed class VirtualLiveSettingSkinColorPage : VirtualLiveSettingPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.SkinColor];

    public override void Decide()
    {
        int chosen = CurrentData!.Id;
        Wear(request => request.avatarSkinColorId = chosen);
    }
}
