namespace Velmo;

/// <summary>What the player owns of some kinds. One of each is worn, and any other one can be.</summary>
public abstract class VirtualLiveSettingPageBase : AvatarPageBase
{
    public override bool CanDecide => CurrentData is { IsTicked: false };

    protected static UserDataManager User => UserDataManager.Instance;

    protected override IEnumerable<AvatarThing> Gather(AvatarKind kind)
    {
        int? worn = kind.Worn();
        return from id in kind.Owned() ?? []
               where kind.SeqOf(id) is not null
               orderby kind.SeqOf(id)
               select new AvatarThing(kind, id) { IsSelected = id == worn, IsTicked = id == worn };
    }

    /// <summary>What the server does not take stays chosen, so that the next press can try again.</summary>
    protected void Save<TRequest, TResponse>(APICaller<TRequest, TResponse> call) where TRequest : class where TResponse : class =>
        APIExecutor.Instance.Execute(call, it =>
        {
            if (it.CurrentState == APIState.SuccessComplete) RefreshList();
        });

    /// <param name="change">Says what is new beside all that is worn.</param>
    protected void Wear(Action<UserAvatarRequest> change)
    {
        UserAvatar worn = User.Avatar ?? new UserAvatar();
        var request = new UserAvatarRequest
        {
            userId = User.RegistrationId,
            avatarCostumeId = worn.avatarCostumeId,
            avatarAccessoryId = worn.avatarAccessoryId,
            avatarSkinColorId = worn.avatarSkinColorId,
            avatarCoordinateId = worn.avatarCoordinateId,
        };
        change(request);
        Save(new PutUserAvatarAPI(request));
    }
}
