using System.Reflection;
using Kt;

namespace Velmo.Server;

internal sealed partial class ApiRoutes
{
    /// <summary>Who answers what stands in each feature's own handlers.</summary>
    private void AddHandlers()
    {
        handlers.Add(Endpoints.GetSuiteMasterAPI, (call, _) => call.Content.TablesAt(call.Now));
        handlers.Add(Endpoints.PatchUserNameAPI, ChangeNameOrMainDeck);
        Accounts.AddTo(this);
        HomeRefresh.AddTo(this);
        Topics.AddTo(this);
        Decks.AddTo(this);
        Profiles.AddTo(this);
        Costumes.AddTo(this);
        Lives.AddTo(this);
        MultiLives.AddTo(this);
        ChallengeLives.AddTo(this);
        CardGrowth.AddTo(this);
        CardCopies.AddTo(this);
        MasterLessons.AddTo(this);
        MaterialExchanges.AddTo(this);
        Draws.AddTo(this);
        CeilingExchanges.AddTo(this);
        Purchases.AddTo(this);
        VirtualShops.AddTo(this);
        Avatars.AddTo(this);
        Boosts.AddTo(this);
        Missions.AddTo(this);
        Presents.AddTo(this);
        Stamps.AddTo(this);
        Stories.AddTo(this);
        Areas.AddTo(this);
        Conversations.AddTo(this);
        Transfers.AddTo(this);
        VirtualLives.AddTo(this);
        CheerBoards.AddTo(this);
    }

    /// <summary>
    /// A handler changes the player's data as it likes. What has changed is stored when it returns, and the reply tells the client. Where nothing
    /// has, all of it is told: the same may have been asked before, and the reply got lost.
    /// </summary>
    public void On<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, Func<ApiCall, TRequest, TResponse> handle)
        where TResponse : class => handlers.Add(endpoint, (call, body) => Reply(call, handle(call, Read<TRequest>(body))));

    public void On<TResponse>(Endpoint<EmptyRequest, TResponse> endpoint, Func<ApiCall, TResponse> handle)
        where TResponse : class => handlers.Add(endpoint, (call, _) => Reply(call, handle(call)));

    /// <summary>Likewise, for one that costs something: see <see cref="PaidReplies"/>.</summary>
    public void OnPaying<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, Func<ApiCall, TRequest, TResponse> handle)
        where TResponse : class => handlers.Add(
            endpoint, (call, body) => PaidReplies.Answer(call, body, () => Reply(call, handle(call, Read<TRequest>(body)), isPaid: true)));

    public void OnPaying<TResponse>(Endpoint<EmptyRequest, TResponse> endpoint, Func<ApiCall, TResponse> handle)
        where TResponse : class => handlers.Add(endpoint, (call, body) => PaidReplies.Answer(call, body, () => Reply(call, handle(call), isPaid: true)));

    private byte[] Reply<T>(ApiCall call, T record, bool isPaid = false)
        where T : class
    {
        byte[]? reply = null;
        call.LoadedPlayer?.Save(call.Ledger, changes => reply = Write(changes ?? (isPaid ? new UserDataAll() : call.Player.Data)));
        reply ??= Write(null);
        call.KeepReply?.Invoke(reply);
        return crypt.Encrypt(reply)!;

        byte[] Write(UserDataAll? changes)
        {
            if (changes is not null && Updated<T>.Resources is { } field) field.SetValue(record, field.GetValue(record) ?? changes);
            return BinarySerializer.Serialize(record);
        }
    }

    /// <summary>Two calls with one address: only what lies in the request tells them apart.</summary>
    private byte[] ChangeNameOrMainDeck(ApiCall call, byte[] body) => Read<UserNameAPIRequest>(body).userGamedata?.name is { } name
        ? Reply(call, Profiles.Rename(call, name))
        : Reply(call, Decks.SetMain(call, Read<UserMainDeckAPIRequest>(body)));

    private static class Updated<T>
    {
        public static readonly FieldInfo? Resources = typeof(T).GetField(nameof(SuiteUserCommonResponse.updatedResources));
    }
}
