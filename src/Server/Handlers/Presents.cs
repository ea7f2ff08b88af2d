/*
 * Keeps the present box: Send puts things in, Show lists the box and its history, and Receive
 * moves presents from one to the other. A present keeps its presentId when it moves, and this is
 * how a repeated request is recognised. The box and the history are numbered apart, each going on
 * from its own highest seq.
 */
namespace Velmo.Server;

/// <summary>Hands out what waits in the present box.</summary>
internal static class Presents
{
    /// <summary>
    /// Counted from the moment of sending.
    /// </summary>
    private static readonly TimeSpan Kept = TimeSpan.FromDays(365);

    public static void AddTo(ApiRoutes routes)
    {
        routes.On(Endpoints.GetUserPresentAPI, Show);
        routes.On(Endpoints.PostUserPresentAPI, Receive);
    }

    /// <summary>Puts something into the box, with a word about what it is for.</summary>
    public static void Send(ApiCall call, IEnumerable<UserResource> parcel, string reason)
    {
        // A player without a box gets one here, and it is stored at once, so that what is added
        // below is kept.
        List<UserPresentData> box = call.Player.Data.userPresents ??= [];
        foreach (UserResource thing in parcel)
        {
            // The highest seq is looked up again for each thing, as the one before has just been
            // added: a box with 3 and 7 goes on with 8, then 9, and an empty one begins at 1.
            // Times are in milliseconds, and 365 days are 31,536,000,000 of them, too many for an
            // int.
            box.Add(new UserPresentData
            {
                presentId = $"{Guid.CreateVersion7():N}",
                seq = box.Select(static present => present.seq).DefaultIfEmpty(0).Max() + 1,
                resourceType = thing.resourceType,
                resourceId = thing.resourceId,
                resourceLevel = thing.resourceLevel,
                resourceQuantity = thing.quantity,
                expiredAt = call.Now + (long)Kept.TotalMilliseconds,
                reason = reason,
            });
        }
    }

    private static UserPresentResponse Show(ApiCall call) => new()
    {
        userPresents = call.Player.Data.userPresents,
        userPresentHistories = call.Player.Data.userPresentHistories,
    };

    /// <summary>
    /// What has expired goes without being given, and what nobody can own stays. What the history holds is told again: the reply may have
    /// got lost.
    /// </summary>
    private static UserPresentReceiveResponse Receive(ApiCall call, UserPresentAPIRequest request)
    {
        UserDataAll data = call.Player.Data;
        var received = new List<UserPresentData>();
        // Whoever was away for long opens a thousand at once.
        Dictionary<string, UserPresentData> waiting = data.userPresents!.ToDictionary(present => present.presentId!);
        Dictionary<string, UserPresentHistoryData> history = data.userPresentHistories!.ToDictionary(old => old.presentId!);
        // Ids are only collected in the loop, and the box is cleared of all of them in one pass at
        // the end.
        var gone = new HashSet<string>();
        long seq = data.userPresentHistories!.Select(old => old.seq).DefaultIfEmpty(0).Max();
        foreach (string id in (request.presentIds ?? []).Distinct())
        {
            // Asked before the box, because a received present is no longer there and would
            // otherwise be refused as not found.
            if (history.TryGetValue(id, out UserPresentHistoryData? old))
            {
                received.Add(Again(old));
                continue;
            }

            UserPresentData present = waiting.GetValueOrDefault(id) ?? throw Refusal.NotFound("present");
            // An expired present skips this block but still reaches gone. It leaves the box
            // without entering the history or the reply, so asking for it again finds nothing.
            if (present.expiredAt > call.Now)
            {
                var resource = new UserResource(present.resourceId, present.resourceType, present.resourceLevel, present.resourceQuantity);
                // When Give returns false, the present is neither remembered nor marked as gone,
                // and so it stays in the box.
                if (!call.Belongings.Give(resource)) continue;
                data.userPresentHistories!.Add(Remember(present, ++seq, call.Now));
                received.Add(present);
            }

            gone.Add(id);
        }

        // The ids in gone are those given just now and those that had expired.
        data.userPresents!.RemoveAll(present => gone.Contains(present.presentId!));
        return new UserPresentReceiveResponse { receivedUserPresents = received };
    }

    private static UserPresentHistoryData Remember(UserPresentData present, long seq, long now) => new()
    {
        presentId = present.presentId,
        seq = seq,
        resourceType = present.resourceType,
        resourceId = present.resourceId,
        resourceLevel = present.resourceLevel,
        resourceQuantity = present.resourceQuantity,
        receivedAt = now,
        reason = present.reason,
    };

    /// <summary>
    /// Turns a history entry back into the form of the reply. The seq is that of the history, and
    /// the time of receipt stands in for the expiry.
    /// </summary>
    private static UserPresentData Again(UserPresentHistoryData old) => new()
    {
        presentId = old.presentId,
        seq = old.seq,
        resourceType = old.resourceType,
        resourceId = old.resourceId,
        resourceLevel = old.resourceLevel,
        resourceQuantity = old.resourceQuantity,
        expiredAt = old.receivedAt,
        reason = old.reason,
    };
}
