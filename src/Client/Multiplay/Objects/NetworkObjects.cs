/*
 * Keeps the views of a room's shared objects by id and matches them with what the service tells.
 * One's own objects start in Make, which tells the service and creates at once; those of others
 * come through OnMade, and both end in Create. The manager's OnLateUpdate calls Send, which lets
 * the components write their state, and OnMoved runs the same components over what arrives. Make
 * and Send share one stream, so each starts it anew with BeginWriting.
 */
namespace Velmo.Multiplay;

/// <summary>The objects that all in a room see. Each game makes them from templates of its own; their owner moves them.</summary>
internal sealed class NetworkObjects(RoomSession session)
{
    /// <summary>
    /// Each actor has a block of ids to itself, so games can number objects without asking: actor 3
    /// uses 3001 to 3999.
    /// </summary>
    private const int ViewsOfOne = 1000;

    private readonly Dictionary<int, NetworkView> views = [];
    private readonly NetworkStream stream = new();
    private int lastNumber;

    public int Count => views.Count;

    public NetworkView Make(string template, Vector3 position, Quaternion rotation, int now)
    {
        RoomPlayer me = session.Mirror.Me;
        int id;
        // For actor 2 the counter gives 2001 at 0, 2999 at 998 and 2001 again at 999; ids still in
        // use are skipped.
        do id = (me.ActorNumber * ViewsOfOne) + 1 + (lastNumber++ % (ViewsOfOne - 1));
        while (views.ContainsKey(id));

        stream.BeginWriting();
        // Position, then rotation: OnMade reads them in this order.
        stream.Write(position);
        stream.Write(rotation);
        session.Say(RoomHubCalls.MakeObject, id, template, stream.Written.ToArray());
        return Create(id, template, me, now, position, rotation);
    }

    /// <summary>One's own are there already, unless they were made before the line was lost.</summary>
    public void OnMade(RoomPlayer owner, int sentAt, int id, string template, NetworkStream place)
    {
        if (views.ContainsKey(id)) return;
        // Checked before Create, which relies on the template being there and having a view.
        if (!Templates.Library.Contains(template) || !Templates.Library.Get(template).Has<NetworkView>())
        {
            MultiplayManager.Instance.Complain(owner, "an object");
            return;
        }

        Create(id, template, owner, sentAt, place.ReadVector3(), place.ReadQuaternion());
    }

    public void OnGone(int id)
    {
        if (views.Remove(id, out NetworkView? view) && view.IsAlive()) view.SceneObject.Destroy();
    }

    public void OnMoved(RoomPlayer owner, int sentAt, int id, NetworkStream values)
    {
        // Only the owner may move an object; values for an id that is unknown or already gone are
        // dropped.
        if (!views.TryGetValue(id, out NetworkView? view) || view.Owner != owner || !view.IsAlive()) return;
        Serialize(view, values, new CallInfo(owner, sentAt, view));
    }

    public void Destroy(NetworkView view)
    {
        if (!view.IsMine || !views.ContainsKey(view.ViewID)) return;
        session.Say(RoomHubCalls.RemoveObject, view.ViewID);
        OnGone(view.ViewID);
    }

    public void DestroyMine()
    {
        // Works on a copy, because Destroy takes entries out of the dictionary; it also passes
        // over what belongs to others.
        foreach (NetworkView view in views.Values.ToArray()) Destroy(view);
    }

    /// <summary>Out of the room: nobody sees anything any more.</summary>
    public void Clear()
    {
        // Removed only here, without a word to the service.
        foreach (int id in views.Keys.ToArray()) OnGone(id);
    }

    /// <summary>Tells the others where one's own are.</summary>
    public void Send(int now)
    {
        foreach ((int id, NetworkView view) in views)
        {
            if (!view.IsMine || !view.IsAlive()) continue;
            stream.BeginWriting();
            Serialize(view, stream, new CallInfo(session.Mirror.Me, now, view));
            if (stream.Written.Length > 0) session.Move(id, stream.Written);
        }
    }

    private static void Serialize(NetworkView view, NetworkStream values, CallInfo info)
    {
        // Values carry no names, so the order of the components is the format: each must read
        // exactly as much as it writes, or the next one reads wrong values.
        foreach (INetworkSynchronized part in view.Synchronized) part.Serialize(values, info);
    }

    private NetworkView Create(int id, string template, RoomPlayer owner, int sentAt, Vector3 position, Quaternion rotation)
    {
        NetworkView view = null!;
        SceneObject made = Templates.Library.Get(template).Create(prepare: it =>
        {
            // Number, owner and place are set while the object is being prepared, so they are
            // there before OnInstantiated is called.
            view = it.GetComponent<NetworkView>()!;
            (view.ViewID, view.Owner) = (id, owner);
            (it.Transform.LocalPosition, it.Transform.LocalRotation) = (position, rotation);
        });
        view.Synchronized = [.. made.Components.OfType<INetworkSynchronized>()];
        // Registered before the components hear of it, so that OnInstantiated can already find or
        // destroy the object by its view.
        views[id] = view;
        foreach (INetworkInstantiated part in made.Components.OfType<INetworkInstantiated>().ToArray()) part.OnInstantiated(new CallInfo(owner, sentAt, view));
        return view;
    }
}
