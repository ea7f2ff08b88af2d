using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Somebody who sees a concert alone: dressed as they have saved it, with their favourite light.</summary>
public sealed partial class VirtualLivePlayer
{
    private bool isAlone;

    private static AvatarModelData OwnLook
    {
        get
        {
            UserDataManager user = UserDataManager.Instance;
            UserPenlight? light = user.Penlights?.FirstOrDefault(static it => it.favoriteFlg) ?? user.Penlights?.FirstOrDefault();
            return new AvatarModelData(user.Avatar ?? new UserAvatar(), light?.penlightId ?? 0);
        }
    }

    /// <summary>Without a room.</summary>
    internal void ActivateAlone()
    {
        (isAlone, UserId) = (true, "alone");
        Enter(Place.VirtualLive);
    }
}
