/*
 * Takes each API call from its route to its handler and sends back what the handler made. Map
 * builds the routes once. For a request, Answer picks the endpoint, reads and decrypts the body,
 * and waits for the game content. The outer Handle then finds the session, takes the player's seat
 * in memory, runs the handler and sends the reply only when the ledger is committed. A Refusal
 * thrown on this way ends in Answer as an encrypted error record, and a player who was being
 * changed is dropped from the seat.
 */
using System.Globalization;
using Kt;
using MessagePack;
using Velmo.Server.Rooms;

namespace Velmo.Server;

/// <summary>Connects the table of calls with their handlers. What has no handler yet is answered with 501.</summary>
internal sealed partial class ApiRoutes(
    PlayerDatabase database, Sessions sessions, PlayerMemory memory, Task<GameContent> made, RoomService rooms, ServerOptions options, AESCrypt crypt)
{
    /// <summary>
    /// A handler gets the decrypted body and returns the bytes to send. Nothing here encrypts them
    /// afterwards, so a handler's record has to go through Write.
    /// </summary>
    private readonly Dictionary<Endpoint, Func<ApiCall, byte[], byte[]>> handlers = [];

    /// <summary>
    /// Null when the options name no door; entrances then run without a watch.
    /// </summary>
    private readonly DoorKeeper? keeper = options.Door is { } door ? new DoorKeeper(door.Word, options.Clock) : null;

    /// <summary>These lead to a session, so they need none, nor the present data.</summary>
    private readonly HashSet<Endpoint> entrances =
        [Endpoints.PostUserAPI, Endpoints.PutUserAuthAPI, Endpoints.PostUserInheritAPI, Endpoints.PostPlatformInheritAPI];

    /// <summary>All other paths with a player belong to that player alone.</summary>
    private readonly HashSet<Endpoint> shown = [Endpoints.GetUserProfileAPI];

    public void Map(IEndpointRouteBuilder routes)
    {
        // Must come before the sorting below, which asks the table which calls can be answered.
        AddHandlers();
        IEnumerable<Endpoint> ours = Endpoints.All.Where(endpoint => endpoint.Road == EndpointRoad.Api);
        // Calls that differ only in their query share one route, since routing does not tell
        // "x?behavior=a" from "x". Both fall into the group of path "x", and Answer chooses
        // between them.
        foreach (var same in ours.GroupBy(endpoint => (endpoint.Method, Path: endpoint.Path.Split('?')[0].Trim('/'))))
        {
            // Those that ask for words in the query come first, then those that can answer.
            CallChoice[] choices =
            [
                .. same.Select(endpoint => new CallChoice(endpoint))
                    .OrderByDescending(choice => (choice.Conditions.Count, handlers.ContainsKey(choice.Endpoint))),
            ];
            routes.MapMethods($"/api/{same.Key.Path}", [same.Key.Method.ToString()], context => Answer(context, choices));
        }
    }

    private byte[] Write<T>(T record) => crypt.Encrypt(BinarySerializer.Serialize(record))!;

    private static T Read<T>(byte[] body)
    {
        try
        {
            // An empty body, a null record and a list with a null in it all reach the refusal
            // below, like a body that cannot be parsed. HasGaps looks only at the record's own
            // public fields and at arrays of references: an int[] is passed over, and so are lists
            // deeper inside.
            if (body.Length > 0 && BinarySerializer.Deserialize<T>(body) is { } record && !HasGaps(record)) return record;
        }
        catch (MessagePackSerializationException)
        {
            // Told below.
        }

        throw Refusal.BadRequest("The body does not hold what this call takes");
    }

    /// <summary>Lists hold something in each place; no handler has to ask.</summary>
    private static bool HasGaps(object record) =>
        record.GetType().GetFields().Any(field => field.GetValue(record) is object?[] list && list.Contains(null));

    private async Task Answer(HttpContext context, CallChoice[] choices)
    {
        // The first fit wins. A call without conditions fits any query, so the order made in Map
        // keeps it from taking calls meant for a more exact one.
        if (choices.FirstOrDefault(choice => choice.Fits(context.Request.Query))?.Endpoint is not { } endpoint)
        {
            await context.Reply(StatusCodes.Status404NotFound);
            return;
        }

        if (!handlers.ContainsKey(endpoint))
        {
            options.Log($"not yet: {endpoint.Name}");
            await context.Reply(StatusCodes.Status501NotImplemented);
            return;
        }

        try
        {
            // Read before the seat is taken, so that a slow upload does not keep the player's
            // other calls waiting.
            byte[] body = await ReadBody(context, endpoint);
            GameContent content = await made;
            // The inner await ends when the seat is given back, the outer one when the reply is
            // sent. With a single await the sending would go on unwatched, and its faults would be
            // lost.
            await await Handle(context, endpoint, body, content);
        }
        catch (Refusal refusal)
        {
            await context.Reply(refusal.Status, Write(refusal.ToRecord()));
        }
    }

    private async Task<byte[]> ReadBody(HttpContext context, Endpoint endpoint)
    {
        if (!endpoint.SendsRecord) return [];
        using var body = new MemoryStream();
        await context.Request.Body.CopyToAsync(body, context.RequestAborted);
        return crypt.DecryptBytes(body.ToArray()) ?? throw Refusal.BadRequest("The body cannot be read");
    }

    /// <summary>Ends when the player is free for another call.</summary>
    /// <returns>Ends when the reply is sent, for which a slow line may take long.</returns>
    private async Task<Task> Handle(HttpContext context, Endpoint endpoint, byte[] body, GameContent content)
    {
        // Without a session only a sign-in can still name a player, by its path. Other calls
        // without one run with no seat.
        long? caller = entrances.Contains(endpoint) ? null : Admit(context.Request.Headers, content);
        using PlayerMemory.Seat? seat = (caller ?? EnteringBy(context, endpoint)) is { } id ? await memory.Enter(id) : null;
        try
        {
            // While this call waited for the seat, the one before it may have ended or replaced
            // the session, so the token is looked up once more.
            if (caller is not null && seat!.HasWaited && Admit(context.Request.Headers, content) != caller) throw Refusal.NoSession();
            (byte[] reply, List<long> others, Task stored) = Handle(context, endpoint, body, content, seat, hasSession: caller is not null);
            // The reply must not leave before this. If storing fails, the caller is not told of a
            // success, and the player in memory is dropped below.
            await stored;
            // Only after storing, so that a refused or failed sign-in leaves the sessions as they
            // were.
            if (endpoint == Endpoints.PutUserAuthAPI) sessions.Forget(seat!.Id);
            foreach (long other in others) memory.Outdate(other);
            // Not awaited here, because the seat is held until this method returns. The reply is
            // already bytes, so later changes to the player cannot alter it.
            Task sent = context.Reply(StatusCodes.Status200OK, reply);
            seat?.Player?.Settle();
            return sent;
        }
        catch when (seat is not null)
        {
            // A handler may have changed half of what it wanted. What is stored counts.
            seat.Player = null;
            throw;
        }
    }

    private (byte[] Reply, List<long> Others, Task Stored) Handle(
        HttpContext context, Endpoint endpoint, byte[] body, GameContent content, PlayerMemory.Seat? seat, bool hasSession)
    {
        using var ledger = new Ledger(database);
        bool isEntrance = entrances.Contains(endpoint);
        var call = new ApiCall(context, ledger, seat, content, rooms, options, hasSession);
        byte[] reply = isEntrance && keeper is not null
            ? keeper.Watch(context, needsWord: endpoint != Endpoints.PutUserAuthAPI, () => Handle(call, endpoint, body, isEntrance))
            : Handle(call, endpoint, body, isEntrance);
        // Commit is reached only when the handler has returned; a Refusal leaves the method before
        // it.
        return (reply, call.Others, ledger.Commit());
    }

    private byte[] Handle(ApiCall call, Endpoint endpoint, byte[] body, bool isEntrance)
    {
        // For example, a path with "{userId}" that is neither an entrance nor among the shown ones
        // is refused when player 7 asks for player 8.
        bool isPrivate = !isEntrance && !shown.Contains(endpoint) && endpoint.Path.Contains("{userId}");
        if (isPrivate && call.Id("userId") != call.Player.Id)
            throw new Refusal(StatusCodes.Status403Forbidden, "other_player", "This belongs to another player");

        byte[] reply = handlers[endpoint](call, body);
        // Worked out after the handler, so that what it has just changed already counts.
        if (call.LoadedPlayer is { } player)
            call.Answer["X-Login-Bonus-Status"] = LoginBonuses.IsDue(player, call.Content.Lookup, call.Now) ? "true" : "false";
        return reply;
    }

    /// <returns>Who says to be signing in, or none.</returns>
    private static long? EnteringBy(HttpContext context, Endpoint endpoint) =>
        endpoint == Endpoints.PutUserAuthAPI && long.TryParse((string?)context.GetRouteValue("userId"), NumberStyles.None, CultureInfo.InvariantCulture, out long id) ? id : null;

    /// <returns>Whose session it is, or none without one.</returns>
    private long? Admit(IHeaderDictionary headers, GameContent content)
    {
        // A call that names no version is let through; only a named one that the content does not
        // know is refused.
        if ((string?)headers["X-Data-Version"] is { Length: > 0 } version && !content.Knows(version))
            throw Refusal.Outdated(ClientErrorResponse.ERROR_CODE_DATA_UPDATE_REQUIRE, "There are new data");
        // No token means no session and is no fault here, while a token that is not found is
        // refused.
        if ((string?)headers[ApiCall.SessionHeader] is not { Length: > 0 } token) return null;
        return sessions.Find(token) ?? throw Refusal.NoSession();
    }
}
