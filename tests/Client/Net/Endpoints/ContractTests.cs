using System.Buffers;
using System.Reflection;
using MessagePack;

namespace Velmo.Client.Tests;

/// <summary>Every call as it leaves the game, beside what the server expects.</summary>
public class ContractTests : NetTest
{
    private const int Account = 41, Registration = 42, Gamedata = 43;

    /// <summary>The class, its call, and what travels with it: a record, nothing in the cipher, or no body; "+ merge" when the reply changes the player's data.</summary>
    private const string Contract = """
        PostUserAPI                           POST user | record + merge
        PutUserAuthAPI                        PUT user/41/auth?refreshUpdatedResources=False | record + merge
        GetSystemAPI                          GET system | none
        GetSuiteUserAPI                       GET suite/user/41 | none
        GetSuiteMasterAPI                     GET suite/master | none
        GetInformationAPI                     GET information | none
        GetAssetBundleInfoAPI                 GET version/7/os/android/ | none
        PutUserHomeRefreshAPI                 PUT user/42/home/refresh | record + merge
        PatchUserTutorialAPI                  PATCH user/43/tutorial | record + merge
        PutTopicAPI                           PUT user/42/topic/7 | empty + merge
        PostUserInheritAPI                    POST inherit/user/7?isExecuteInherit=False | empty, X-Inherit-Id-Verify-Token
        PutUserInheritAPI                     PUT user/41/inherit | record + merge
        PostPlatformInheritAPI                POST platform-android/user/me%2Fyou?isExecuteInherit=False | empty, X-Inherit-Google-Play-Verify-Token
        PutUserPlatformInheritAPI             PUT user/41/platform-inherit-android | record + merge
        DeleteUserPlatformInheritAPI          DELETE user/41/platform-inherit-android | none + merge
        GetPlatformGamedataAPI                GET platform-android/user/me%2Fyou/gamedata | none, X-Inherit-Google-Play-Verify-Token
        PostUserLiveAPI                       POST user/41/live | record
        PutUserLiveClearAPI                   PUT user/41/live/7 | record + merge
        PutUserLiveClearTrialAPI              PUT user/41/live/7/trial | record + merge
        PostUserLiveContinueAPI               POST user/41/live/7/continue | empty + merge
        PostUserChallengeLiveAPI              POST user/41/challenge-live/solo | record + merge
        PutUserChallengeLiveAPI               PUT user/41/challenge-live/solo/7 | record + merge
        PostUserChallengeLiveContinueAPI      POST user/41/challenge-live/solo/7/continue | empty + merge
        PostUserChallengeLiveCharacterAPI     POST user/41/challenge-live-character/7 | empty + merge
        PutUserChallengeLiveSoloDeckAPI       PUT user/41/challenge-live-solo-deck/0 | record + merge
        GetMultiLiveComboCutinAPI             GET user/43/ingame-cutin | none
        PostMultiLiveAPI                      POST multi-live | record + merge
        PostUserMultiLiveAPI                  POST user/41/multi-live/7 | record + merge
        PutUserMultiLiveClearAPI              PUT user/41/multi-live/7 | record + merge
        PostUserDeckAPI                       POST user/41/deck/0 | record + merge
        PutUserDeckAPI                        PUT user/41/deck/0 | record + merge
        DeleteUserDeckAPI                     DELETE user/41/deck/7 | none + merge
        PatchUserMainDeckAPI                  PATCH user/43 | record + merge
        PutUserCardDefaultImageAPI            PUT user/41/card/7?behavior=set_default_image | record + merge
        PutUserCardExchangeAPI                PUT user/41/card/?behavior=exchange | record + merge
        PutUserCardSpecialTrainingAPI         PUT user/41/card/7?behavior=special_training | record + merge
        PostUserCardMasterLessonAPI           POST user/41/card/7/master-lesson-cost/7 | empty + merge
        PostUserCardPracticeTicketAPI         POST user/41/card/7/practice-ticket | record + merge
        PostUserCardSkillPracticeMaterialAPI  POST user/41/card/7/material | record + merge
        PostUserCardSkillPracticeTicketAPI    POST user/41/card/7/skill-practice-ticket | record + merge
        PutUserMaterialExchangeAPI            PUT user/42/material-exchange/7 | empty + merge
        PutUserGachaAPI                       PUT user/41/gacha/0/gachaBehaviorId/0 | empty + merge
        PutUserGachaCeilExchangeAPI           PUT user/42/exchange/gacha-ceil-item | record + merge
        PostUserShopAPI                       POST user/42/shop/7/item/7 | empty + merge
        PutUserShopAPI                        PUT user/42/shop/7/item/7 | empty + merge
        PostUserCostume3DShopAPI              POST user/42/costume-3d-shop/7 | empty + merge
        PutUserCharacterCostume3DAPI          PUT user/41/character-costume-3d/character/7/unit/7 | record + merge
        PutUserFixCostumeAPI                  PUT user/42/fix-costume/7 | record + merge
        DeleteUserFixCostumeAPI               DELETE user/42/fix-costume/7 | none + merge
        GetUserVirtualLiveChannelAPI          GET user/42/virtual-live/7/channel | none
        GetUserVirtualLiveRankingAPI          GET user/41/virtual-live/ranking?offset=7&limit=7 | none + merge
        PostUserVirtualLiveScheduleAPI        POST user/41/virtual-live/7/schedule/7 | record + merge
        PutUserVirtualLiveScheduleAPI         PUT user/41/virtual-live/7/schedule/7?type=end | record + merge
        PostUserVirtualLiveTutorialStoryAPI   POST user/42/virtual-live-tutorial | empty + merge
        PostUserVirtualShopAPI                POST user/42/virtual-shop/7/item/7?costResourceType=7 | empty + merge
        PatchUserPenlight                     PATCH user/0/penlight/0 | record + merge
        PatchUserAvatorMotionFavoriteAPI      PATCH user/43/avatar-motion-favorite | record + merge
        PutUserAvatarAPI                      PUT user/42/avatar | record + merge
        GetUserProfileAPI                     GET user/7/profile | none
        PutUserProfileAPI                     PUT user/42/profile | record + merge
        PatchUserNameAPI                      PATCH user/43 | record + merge
        PatchUserStampFavoriteAPI             PATCH user/42/stamp-favorite | record + merge
        PostUserStampUseHistoryAPI            POST user/43/stamp-use-history | record + merge
        PutUserHonorAPI                       PUT user/42/honor | record + merge
        PatchUserHonorMissionStorySkipAPI     PATCH user/43/story/unit_story/episode/7 | record + merge
        PutUserMissionReceiveAPI              PUT user/41/mission/7 | record + merge
        GetUserPresentAPI                     GET suite/user/41?isForceAllReload=false&name=user_present | none
        PostUserPresentAPI                    POST user/41/present | record
        PostUserJewelBehaviorAPI              POST user/41/jewel-behavior/7 | empty + merge
        PostUserBoostItemAPI                  POST user/41/boost-item | record + merge
        PutUserActionSetAPI                   PUT user/42/action-set/7 | empty + merge
        GetUserAreaAPI                        GET user/41/area | none
        PostUserStoryAPI                      POST user/42/story/7/episode/7 | empty + merge
        PostUserStoryCostAPI                  POST user/42/story/7/episode/7/cost | empty + merge
        DebugUserChangeDateAPI                POST debug/user/42/function/set-user-debug-date | record
        DebugUserRestoreDateAPI               POST debug/user/42/function/unset-user-debug-date | empty
        DebugUserLiveMissionAPI               PATCH /debug/user/41/live-mission | record + merge
        PostExampleAPI                        POST example | record
        """;

    /// <summary>A change of the player's data, and what the steps of a login need.</summary>
    private static readonly byte[] Reply = Join(
        BinarySerializer.Serialize(new SuiteUserCommonResponse { updatedResources = new UserDataAll { userHomeBanners = [new UserHomeBanner()] } }),
        BinarySerializer.Serialize(new UserAPIResponse { userRegistration = new UserRegistration { userId = 1 }, credential = "new" }),
        BinarySerializer.Serialize(new UserAuthResponse { sessionToken = "new", dataVersion = "1" }),
        BinarySerializer.Serialize(new SystemResponse { serverDate = 1 }),
        BinarySerializer.Serialize(new UserDataAll { user = new UserInformation { userRegistration = new(), userGamedata = new() { userId = Gamedata } } }));

    private readonly PretendServer server = new();

    public ContractTests()
    {
        PlayAt(server.Address);
        UserAccountManager.Instance.Create(Account, "secret");
        NetContext.PlatformCredentialId = static () => "me/you";
        NetContext.PlatformVerifyToken = static () => "token";
    }

    public override void Dispose()
    {
        server.Dispose();
        NetContext.PlatformCredentialId = NetContext.PlatformVerifyToken = static () => "";
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    [Fact]
    public void Every_endpoint_calls_as_the_server_expects()
    {
        server.Answer = _ => server.ReplyWith(Reply);
        string[] expected = Contract.Split('\n', StringSplitOptions.TrimEntries);
        Type[] classes = [.. typeof(GetSystemAPI).Assembly.GetTypes().Where(static it => !it.IsAbstract && IsCaller(it) && it != typeof(GetExampleAPI))];
        Assert.Equal(expected.Select(static it => it.Split(' ')[0]).Order(StringComparer.Ordinal), classes.Select(static it => it.Name).Order(StringComparer.Ordinal));

        Assert.Equal(
            expected.Select(static it => string.Join(' ', it.Split(' ', StringSplitOptions.RemoveEmptyEntries))),
            expected.Select(it => Describe(classes.Single(type => type.Name == it.Split(' ')[0]))).ToArray());
        TakeErrors();
    }

    private static bool IsCaller(Type? type) =>
        type != null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(APICaller<,>) || IsCaller(type.BaseType));

    private string Describe(Type type)
    {
        UserDataManager.Instance.UpdateAll(new UserDataAll { userHomeBanners = [] });
        UserDataManager.Instance.information = new UserInformation
        {
            userRegistration = new UserRegistration { userId = Registration }, userGamedata = new UserGamedata { userId = Gamedata },
        };
        ConstructorInfo constructor = type.GetConstructors().Single();
        object caller = constructor.Invoke([.. constructor.GetParameters().Select(static it => Sample(it.ParameterType))]);
        int before = server.Calls.Count;
        type.GetMethod("Execute")!.Invoke(caller, [null, null]);
        Finish();

        PretendServer.Call call = server.Calls[before];
        string body = call.Body.Length == 0 ? "none" : server.Open(call).Length == 0 ? "empty" : "record";
        string? token = call.Headers.Keys.SingleOrDefault(static it => it.StartsWith("X-Inherit", StringComparison.Ordinal));
        bool isMerged = UserDataManager.Instance.HomeBanners!.Length > 0;
        return $"{type.Name} {call} | {body}{(token == null ? "" : $", {token}")}{(isMerged ? " + merge" : "")}";
    }

    /// <summary>One map with the entries of all; what is there twice counts when it is something.</summary>
    private static byte[] Join(params byte[][] records)
    {
        var entries = new Dictionary<string, byte[]>();
        foreach (byte[] record in records)
        {
            var reader = new MessagePackReader(record);
            for (int left = reader.ReadMapHeader(); left > 0; left--)
            {
                string key = reader.ReadString()!;
                byte[] value = reader.ReadRaw().ToArray();
                if (value[0] != MessagePackCode.Nil) entries[key] = value;
            }
        }

        var bytes = new ArrayBufferWriter<byte>();
        var writer = new MessagePackWriter(bytes);
        writer.WriteMapHeader(entries.Count);
        foreach ((string key, byte[] value) in entries)
        {
            writer.Write(key);
            writer.WriteRaw(value);
        }

        writer.Flush();
        return bytes.WrittenSpan.ToArray();
    }

    /// <summary>7 wherever a number or a text is asked for.</summary>
    private static object? Sample(Type type)
    {
        if (type == typeof(string)) return "7";
        if (type == typeof(UserShopRequest)) return new UserShopRequest(7, 7);
        return type.IsPrimitive && type != typeof(bool) ? Convert.ChangeType(7, type) : Activator.CreateInstance(type);
    }
}
