/*
 * Offers skin colours and puts the chosen one into the Wear request.
 */
namespace Velmo;

public sealed class VirtualLiveSettingSkinColorPage : VirtualLiveSettingPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.SkinColor];

    public override void Show()
    {
        base.Show();
        ListView.GetComponentInChildren<ListHint>()!.SetWordingText(User.Avatar?.avatarCoordinateId is null ? "MSG_MORE_BEHIND_TABS" : "MSG_LOOK_HAS_OWN_SKIN");
    }

    public override void Decide()
    {
        // Taken once here, so the request holds this id whenever Wear runs the lambda.
        int chosen = CurrentData!.Id;
        Wear(request => request.avatarSkinColorId = chosen);
    }
}
