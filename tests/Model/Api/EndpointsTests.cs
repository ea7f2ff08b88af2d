namespace Velmo.Model.Tests.Api;

/// <summary>What servers and clients in the field speak. When a line here fails, one of them no longer understands the other.</summary>
public sealed class EndpointsTests
{
    /// <summary>Class, verb, path with its values 1, 2, 3, holder of the player's id, what travels as body.</summary>
    private const string Contract = """
        PostUserAPI                          | POST   | user                                                  | None         | record
        PutUserAuthAPI                       | PUT    | user/1/auth?refreshUpdatedResources=2                 | Account      | record
        PutUserAuthAPIFirst                  | PUT    | user/1/auth                                           | Account      | record
        GetSystemAPI                         | GET    | system                                                | None         | none
        GetSuiteUserAPI                      | GET    | suite/user/1                                          | Account      | none
        GetSuiteMasterAPI                    | GET    | suite/master                                          | None         | none
        GetInformationAPI                    | GET    | information                                           | None         | none
        GetAssetBundleInfoAPI                | GET    | version/1/os/2/                                       | None         | none
        PutUserHomeRefreshAPI                | PUT    | user/1/home/refresh                                   | Registration | record
        PatchUserTutorialAPI                 | PATCH  | user/1/tutorial                                       | Gamedata     | record
        PutTopicAPI                          | PUT    | user/1/topic/2                                        | Registration | empty
        PostUserInheritAPI                   | POST   | inherit/user/1?isExecuteInherit=2                     | None         | empty
        PutUserInheritAPI                    | PUT    | user/1/inherit                                        | Account      | record
        PostPlatformInheritAPI               | POST   | platform-android/user/1?isExecuteInherit=2            | None         | empty
        PutUserPlatformInheritAPI            | PUT    | user/1/platform-inherit-android                       | Account      | record
        DeleteUserPlatformInheritAPI         | DELETE | user/1/platform-inherit-android                       | Account      | none
        GetPlatformGamedataAPI               | GET    | platform-android/user/1/gamedata                      | None         | none
        PostUserLiveAPI                      | POST   | user/1/live                                           | Account      | record
        PutUserLiveClearTrialAPI             | PUT    | user/1/live/2/trial                                   | Account      | record
        PutUserLiveClearAPI                  | PUT    | user/1/live/2                                         | Account      | record
        PostUserLiveContinueAPI              | POST   | user/1/live/2/continue                                | Account      | empty
        PostUserChallengeLiveAPI             | POST   | user/1/challenge-live/solo                            | Account      | record
        PutUserChallengeLiveAPI              | PUT    | user/1/challenge-live/solo/2                          | Account      | record
        PostUserChallengeLiveContinueAPI     | POST   | user/1/challenge-live/solo/2/continue                 | Account      | empty
        PostUserChallengeLiveCharacterAPI    | POST   | user/1/challenge-live-character/2                     | Account      | empty
        PutUserChallengeLiveSoloDeckAPI      | PUT    | user/1/challenge-live-solo-deck/2                     | Account      | record
        GetMultiLiveComboCutinAPI            | GET    | user/1/ingame-cutin                                   | Gamedata     | none
        PostMultiLiveAPI                     | POST   | multi-live                                            | None         | record
        PostUserMultiLiveAPI                 | POST   | user/1/multi-live/2                                   | Account      | record
        PutUserMultiLiveClearAPI             | PUT    | user/1/multi-live/2                                   | Account      | record
        PostUserDeckAPI                      | POST   | user/1/deck/2                                         | Account      | record
        PutUserDeckAPI                       | PUT    | user/1/deck/2                                         | Account      | record
        DeleteUserDeckAPI                    | DELETE | user/1/deck/2                                         | Account      | none
        PatchUserMainDeckAPI                 | PATCH  | user/1                                                | Gamedata     | record
        PutUserCardDefaultImageAPI           | PUT    | user/1/card/2?behavior=set_default_image              | Account      | record
        PutUserCardExchangeAPI               | PUT    | user/1/card/?behavior=exchange                        | Account      | record
        PutUserCardSpecialTrainingAPI        | PUT    | user/1/card/2?behavior=special_training               | Account      | record
        PostUserCardMasterLessonAPI          | POST   | user/1/card/2/master-lesson-cost/3                    | Account      | empty
        PostUserCardPracticeTicketAPI        | POST   | user/1/card/2/practice-ticket                         | Account      | record
        PostUserCardSkillPracticeMaterialAPI | POST   | user/1/card/2/material                                | Account      | record
        PostUserCardSkillPracticeTicketAPI   | POST   | user/1/card/2/skill-practice-ticket                   | Account      | record
        PutUserMaterialExchangeAPI           | PUT    | user/1/material-exchange/2                            | Registration | empty
        PutUserGachaAPI                      | PUT    | user/1/gacha/2/gachaBehaviorId/3                      | Account      | empty
        PutUserGachaCeilExchangeAPI          | PUT    | user/1/exchange/gacha-ceil-item                       | Registration | record
        PostUserShopAPI                      | POST   | user/1/shop/2/item/3                                  | Registration | empty
        PutUserShopAPI                       | PUT    | user/1/shop/2/item/3                                  | Registration | empty
        PostUserCostume3DShopAPI             | POST   | user/1/costume-3d-shop/2                              | Registration | empty
        PutUserCharacterCostume3DAPI         | PUT    | user/1/character-costume-3d/character/2/unit/3        | Account      | record
        PutUserFixCostumeAPI                 | PUT    | user/1/fix-costume/2                                  | Registration | record
        DeleteUserFixCostumeAPI              | DELETE | user/1/fix-costume/2                                  | Registration | none
        GetUserVirtualLiveChannelAPI         | GET    | user/1/virtual-live/2/channel                         | Registration | none
        GetUserVirtualLiveRankingAPI         | GET    | user/1/virtual-live/ranking?offset=2&limit=3          | Account      | none
        PostUserVirtualLiveScheduleAPI       | POST   | user/1/virtual-live/2/schedule/3                      | Account      | record
        PutUserVirtualLiveScheduleAPI        | PUT    | user/1/virtual-live/2/schedule/3?type=4               | Account      | record
        PostUserVirtualLiveTutorialStoryAPI  | POST   | user/1/virtual-live-tutorial                          | Registration | empty
        PostUserVirtualShopAPI               | POST   | user/1/virtual-shop/2/item/3?costResourceType=4       | Registration | empty
        PatchUserPenlight                    | PATCH  | user/1/penlight/2                                     | None         | record
        PatchUserAvatorMotionFavoriteAPI     | PATCH  | user/1/avatar-motion-favorite                         | Gamedata     | record
        PutUserAvatarAPI                     | PUT    | user/1/avatar                                         | Registration | record
        GetUserProfileAPI                    | GET    | user/1/profile                                        | None         | none
        PutUserProfileAPI                    | PUT    | user/1/profile                                        | Registration | record
        PatchUserNameAPI                     | PATCH  | user/1                                                | Gamedata     | record
        PatchUserStampFavoriteAPI            | PATCH  | user/1/stamp-favorite                                 | Registration | record
        PostUserStampUseHistoryAPI           | POST   | user/1/stamp-use-history                              | Gamedata     | record
        PutUserHonorAPI                      | PUT    | user/1/honor                                          | Registration | record
        PatchUserHonorMissionStorySkipAPI    | PATCH  | user/1/story/2/episode/3                              | Gamedata     | record
        PutUserMissionReceiveAPI             | PUT    | user/1/mission/2                                      | Account      | record
        GetUserPresentAPI                    | GET    | suite/user/1?isForceAllReload=false&name=user_present | Account      | none
        PostUserPresentAPI                   | POST   | user/1/present                                        | Account      | record
        PostUserJewelBehaviorAPI             | POST   | user/1/jewel-behavior/2                               | Account      | empty
        PostUserBoostItemAPI                 | POST   | user/1/boost-item                                     | Account      | record
        PutUserActionSetAPI                  | PUT    | user/1/action-set/2                                   | Registration | empty
        GetUserAreaAPI                       | GET    | user/1/area                                           | Account      | none
        PostUserStoryAPI                     | POST   | user/1/story/2/episode/3                              | Registration | empty
        PostUserStoryCostAPI                 | POST   | user/1/story/2/episode/3/cost                         | Registration | empty
        DebugUserChangeDateAPI               | POST   | debug/user/1/function/set-user-debug-date             | Registration | record
        DebugUserRestoreDateAPI              | POST   | debug/user/1/function/unset-user-debug-date           | Registration | empty
        DebugUserLiveMissionAPI              | PATCH  | /debug/user/1/live-mission                            | Account      | record
        GetExampleAPI                        | GET    | example.json                                          | None         | none
        PostExampleAPI                       | POST   | example                                               | None         | record
        """;

    [Fact]
    public void Every_call_keeps_its_verb_path_and_body()
    {
        string[] lines = [.. Endpoints.All.Select(Describe).Order(StringComparer.Ordinal)];
        IEnumerable<string> contract = Contract.Split('\n').Select(line => string.Join('|', line.Split('|').Select(cell => cell.Trim())));
        Assert.Equal(contract.Order(StringComparer.Ordinal), lines);
    }

    [Theory]
    [InlineData("ab12", "inherit/user/ab12?isExecuteInherit=True")]
    [InlineData("../system?x=1#", "inherit/user/..%2Fsystem%3Fx%3D1%23?isExecuteInherit=True")]
    [InlineData("", null)]
    [InlineData(".", null)]
    [InlineData("..", null)]
    public void What_a_player_typed_stays_one_piece_of_the_path(string typed, string? path)
    {
        string PathFor() => Endpoints.PostUserInheritAPI.PathFor(typed, true);
        if (path is null) Assert.Throws<ArgumentException>(PathFor);
        else Assert.Equal(path, PathFor());
    }

    private static string Describe(Endpoint endpoint)
    {
        object[] values = [.. Enumerable.Range(1, endpoint.Path.Count(letter => letter == '{')).Cast<object>()];
        string body = endpoint.Method is Method.GET or Method.DELETE ? "none" : endpoint.SendsRecord ? "record" : "empty";
        return $"{endpoint.Name}|{endpoint.Method}|{endpoint.PathFor(values)}|{endpoint.Player}|{body}";
    }
}
