using System.Buffers;
using System.Reflection;
using System.Text.RegularExpressions;
using MessagePack;

namespace Velmo.Client.Tests;

/// <summary>Every call as it leaves the game, beside what the server expects.</summary>
public class ContractTests : NetTest
{
    private const int Account = 41, Registration = 42, Gamedata = 43;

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

    public static TheoryData<Type> Callers =>
        [.. typeof(GetSystemAPI).Assembly.GetTypes().Where(static it => !it.IsAbstract && IsCaller(it) && it != typeof(GetExampleAPI))];

    /// <summary>The class has the name of its entry, fills every place of the path, and sends what the entry says.</summary>
    [Theory]
    [MemberData(nameof(Callers))]
    public void Each_call_leaves_the_game_as_the_table_says(Type type)
    {
        server.Answer = _ => server.ReplyWith(Reply);
        UserDataManager.Instance.UpdateAll(new UserDataAll { userHomeBanners = [] });
        UserDataManager.Instance.information = new UserInformation
        {
            userRegistration = new UserRegistration { userId = Registration }, userGamedata = new UserGamedata { userId = Gamedata },
        };
        ConstructorInfo constructor = type.GetConstructors().Single();
        object caller = constructor.Invoke([.. constructor.GetParameters().Select(static it => Sample(it.ParameterType))]);
        type.GetMethod("Execute")!.Invoke(caller, [null, null]);
        Finish();

        Endpoint entry = Endpoints.All.Single(it => it.Name == type.Name);
        PretendServer.Call call = server.Calls[0];
        Assert.Matches(PatternOf(entry), call.ToString());
        Assert.Equal(entry.TokenHeader, call.Headers.Keys.SingleOrDefault(static it => it.StartsWith("X-Inherit", StringComparison.Ordinal)));
        Assert.Equal(entry.Method is not (Method.GET or Method.DELETE), call.Body.Length > 0);
        if (call.Body.Length > 0) Assert.Equal(entry.SendsRecord, server.Open(call).Length > 0);
        // Nothing at all still fills a block of the cipher.
        if (call.Body.Length > 0 && !entry.SendsRecord) Assert.Equal(16, call.Body.Length);

        // A transfer brings the data of another player; presents are merged by whoever shows them.
        bool isMerged = entry.TokenHeader is null && type != typeof(PostUserPresentAPI)
            && entry.Response.GetField(nameof(SuiteUserCommonResponse.updatedResources))?.FieldType == typeof(UserDataAll);
        Assert.Equal(isMerged, UserDataManager.Instance.HomeBanners!.Length > 0);
        TakeErrors();
    }

    /// <summary>The verb and the path, with any value in its places but the player's own id in the first.</summary>
    private static string PatternOf(Endpoint entry)
    {
        string path = Regex.Replace(Regex.Escape(entry.Path), @"\\\{\w+}", "[^/&?]+");
        long? own = entry.Player switch
        {
            PlayerId.Account => Account,
            PlayerId.Registration => Registration,
            PlayerId.Gamedata => Gamedata,
            _ => null,
        };
        if (own is not null) path = new Regex(@"\[\^/&\?]\+").Replace(path, $"{own}", 1);
        return $"^{entry.Method} {path}$";
    }

    private static bool IsCaller(Type? type) =>
        type != null && (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(APICaller<,>) || IsCaller(type.BaseType));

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
