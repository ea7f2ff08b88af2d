/*
 * Offers penlights alone and saves the chosen one as the user's favourite, by a request of its own
 * instead of Wear.
 */
namespace Velmo;

public sealed class VirtualLiveSettingPenlightPage : VirtualLiveSettingPageBase
{
    protected override IReadOnlyList<AvatarKind> Kinds { get; } = [AvatarKind.Penlight];

    /// <summary>The server puts the other one away.</summary>
    public override void Decide() =>
        Save(new PatchUserPenlight(new UserPenlightRequest { userId = User.RegistrationId, penlightId = CurrentData!.Id, favoriteFlg = true }));
}
