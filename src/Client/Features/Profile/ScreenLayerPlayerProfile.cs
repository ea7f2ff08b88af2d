using System.Collections;

namespace Velmo;

/// <summary>The player's own profile. What was written on it goes to the server on the way out.</summary>
public sealed class ScreenLayerPlayerProfile : ScreenLayer
{
    [Part] private readonly MyProfile profile = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>What was changed just before may still be on its way to the server.</summary>
    protected override void OnBoot() => StartRoutine(BootAfterCalls());

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        // Whoever puts on a title for a mission collects its reward next.
        Manager.OnBackUIScreenOverride = Manager.GetPeekScreenType() == MenuScreenType.Mission ? null : Manager.GoHome;
        profile.Setup(new GetUserProfileResponse
        {
            user = new UserData { userGamedata = User.information!.userGamedata },
            userProfile = User.Profile,
            userCards = [.. User.CardMap!.Values],
            userDecks = User.DeckList?.userDecks,
            userMusics = User.MusicList?.userMusics,
            userCharacters = User.Characters,
            userChallengeLiveSoloResults = User.GetChallengeLiveSoloResults(),
            userChallengeLiveSoloStages = User.ChallengeLiveSoloStages,
            userAreaItems = [.. (User.AreaList?.userAreas ?? []).SelectMany(static area => area.areaItems ?? [])],
            userHonors = [.. User.GetHonors()!.Values],
        });
    }

    protected override void OnWillExit()
    {
        Manager.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }

    protected override void OnExitStart()
    {
        profile.EndEdits();
        var request = new PutUserProfileRequest
        {
            word = profile.GetWord(),
            twitterId = profile.GetTwitter(),
            honorId1 = User.Profile?.honorId1,
            honorId2 = User.Profile?.honorId2,
            honorId3 = User.Profile?.honorId3,
            profileImageType = nameof(ProfileImageType.leader),
        };
        // Whoever gives up the sending goes on without it.
        APIExecutor.Instance.Execute(new PutUserProfileAPI(request));
    }

    protected override void OnExited()
    {
        if (Manager.GetNextUIScreenType() != MenuScreenType.CardDetail) profile.UnloadLeaderImage();
    }

    private IEnumerator BootAfterCalls()
    {
        yield return APIManager.Instance.WaitFinishSerialAPI();
        ScreenBootDone();
    }
}
