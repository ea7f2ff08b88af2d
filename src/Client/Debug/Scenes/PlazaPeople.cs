/*
 * Puts simulated guests on the square or in the hall by feeding the local player manager the calls
 * it would get for remote players. On the square, Setup creates a Guest for each person, and
 * OnUpdate moves the shared society's clock on before every guest takes its step. A PlazaGuest
 * decides what to do and acts through IGuestHands, which Guest turns into actions, chat and
 * changes of place. The static methods serve the hall, where guests only stand until Act is
 * called.
 */
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Townspeople on a square without a room: they do what they do on the server.</summary>
internal sealed class PlazaPeople : Component
{
    /// <summary>
    /// The length of this table is the upper limit for guests, both on the square and in the hall.
    /// A guest's number is its index here.
    /// </summary>
    private static readonly (string Name, string Manner)[] Known =
    [
        ("Otis", "loud"), ("Mirabel", "plain"), ("Tove", "dancer"), ("Kasimir", "shy"), ("Linh", "collector"), ("Bruno", "plain"), ("Pim", "loud"), ("Saskia", "collector"),
        ("Ode", "shy"), ("Wilma", "dancer"), ("Jasper", "plain"), ("Noor", "loud"), ("Ferdinand", "shy"), ("Ines", "dancer"),
    ];

    private readonly List<Guest> guests = [];
    private readonly PlazaSociety society = new(GuestPage.Instance) { Singers = "Mina and Juno", Song = "Last Ferry, First Light" };

    public PlazaSociety Society => society;

    /// <param name="called">One name for all; nothing: each has their own.</param>
    public void Setup(int count, float minutes, string called)
    {
        MasterDataManager master = MasterDataManager.Instance;
        society.Minutes = minutes;
        // At most twelve illustrated stamps are on offer, and none if the stamp map is missing.
        society.Stamps = [.. (master.GetMasterStampMap()?.Values ?? Enumerable.Empty<MasterStamp>()).Where(static it => it.stampType == MasterStamp.STAMP_ILLUST).Take(12).Select(static it => it.id)];
        Vector2[] spots = [.. SquarePlan.Instance.Spots.SelectMany(static it => it)];
        for (int i = 0; i < Math.Min(count, Known.Length); i++)
        {
            (RoomPlayer player, Random dice) = CreateGuest(i, Place.VirtualLiveLobby);
            // Has to come before the Guest is made, since its constructor passes the name on.
            if (called.Length > 0) player.NickName = called;
            // Guests come in pairs: of nine, numbers 0 and 1 form group 0, and number 8 is alone
            // in group 4, which makes (9 + 1) / 2 = 5 groups. Steps of five scatter them over the
            // spots: with 12 spots the first three take 3, 8 and 1.
            guests.Add(new Guest(society, player, dice, Known[i].Manner, i / 2, (count + 1) / 2, spots[(i * 5 + 3) % spots.Length]));
        }
    }

    /// <summary>They stand round one's own place in a hall without a room, and do nothing by themselves.</summary>
    public static void AddToHall(int count)
    {
        for (int i = 0; i < Math.Min(count, Known.Length); i++)
        {
            VirtualLivePlayer body = Templates.Create(VirtualLivePlayerManager.PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!;
            body.Activate(CreateGuest(i, Place.VirtualLive).Player);
            // Starts at place 1, which leaves place 0 free for oneself.
            body.Transform.Position = HallPlan.PlaceOf(i + 1);
            // The position was set directly, so the event for a received transform is raised by
            // hand to let its listeners follow.
            body.OnReceiveRemoteTransform?.Invoke();
        }
    }

    /// <summary>Every second one sends a stamp, the others move.</summary>
    public static void Act(VirtualLivePlayerManager people)
    {
        // Both lists need at least one entry, because the index below is taken modulo their
        // length.
        int[] stamps = [.. MasterDataManager.Instance.GetMasterStampMap()!.Keys], moves = [.. MasterDataManager.Instance.GetMasterAvatarMotionList()!.Select(static it => it.id)];
        int number = 0;
        foreach (RoomPlayer one in people.Players.Select(static it => it.RoomPlayer).OfType<RoomPlayer>())
        {
            // One counter serves both lists: player 0 sends stamps[0], player 1 does moves[1],
            // player 2 sends stamps[2].
            ActionParam act = number % 2 == 0 ? new(ActionType.Stamp, stamps[number % stamps.Length]) : new(ActionType.Action, moves[number % moves.Length]);
            people.OnReceiveAction(new CallInfo(one, 0, null!), act);
            number++;
        }
    }

    protected override void OnUpdate()
    {
        // Time and one's own position are brought up to date first, so that all guests act on the
        // state of this frame.
        society.Now += Time.DeltaTime;
        if (VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is { } me) society.SetPlayer(me.UserId, new Vector2(me.Transform.Position.X, me.Transform.Position.Z));
        foreach (Guest guest in guests) guest.Update();
    }

    private static (RoomPlayer Player, Random Dice) CreateGuest(int number, Place place)
    {
        // The seed depends on the number alone, so guest 0 always draws from seed 3 and guest 1
        // from seed 10. Dress draws first and the guest's behaviour goes on with the same dice:
        // one more draw in Dress changes all that follows.
        var dice = new Random(number * 7 + 3);
        var player = new RoomPlayer { UserId = $"guest{number}", NickName = Known[number].Name };
        player.Properties[PLACE] = (int)place;
        Dress(player, dice, MasterDataManager.Instance);
        return (player, dice);
    }

    private static void Dress(RoomPlayer player, Random dice, MasterDataManager master)
    {
        player.Properties[AVATAR_COSTUME_ID] = OneOf((master.GetMasterAvatarCostumeAll() ?? []).Select(static it => it.id));
        // One in four gets 0 instead of an accessory.
        player.Properties[AVATAR_ACCESORY_ID] = dice.Next(4) == 0 ? 0 : OneOf((master.GetMasterAvatarAccessoryAll() ?? []).Select(static it => it.id));
        player.Properties[AVATAR_SKIN_COLOR_ID] = OneOf((master.GetMasterAvatarSkinColorAll() ?? []).Select(static it => it.id));

        // An empty list gives 0 and uses up no draw.
        int OneOf(IEnumerable<int> ids) => ids.ToArray() is { Length: > 0 } all ? all[dice.Next(all.Length)] : 0;
    }

    private sealed class Guest : IGuestHands
    {
        private readonly PlazaGuest guest;
        private readonly RoomPlayer player;
        private readonly VirtualLivePlayer body;
        private float heading;

        public Guest(PlazaSociety society, RoomPlayer player, Random dice, string manner, int group, int groups, Vector2 place)
        {
            // Player and body are in place before the PlazaGuest is made, because it receives this
            // object while the constructor is still running.
            this.player = player;
            body = Templates.Create(VirtualLivePlayerManager.PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!;
            body.Activate(player);
            guest = new PlazaGuest(society, this, SquarePlan.Instance.Ground, dice, player.NickName, manner, group, groups, place);
            heading = guest.Heading;
        }

        public void Update()
        {
            guest.Update(Time.DeltaTime);
            // Once inside, the guest no longer moves its body on the square.
            if (guest.IsInside) return;
            // The remainder turns the shorter way round: from 3 to -3 it gives about 0.28 rather
            // than -6. A frame of 1/60 s covers 15 % of what is left, and the cap at 1 keeps a
            // long frame from turning too far.
            heading += MathF.IEEERemainder(guest.Heading - heading, MathF.Tau) * MathF.Min(1, Time.DeltaTime * 9);
            body.Transform.Position = new Vector3(guest.Place.X, SquarePlan.Instance.HeightAt(guest.Place), guest.Place.Y);
            body.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(heading, 0, 0);
        }

        public void Run(bool isRunning) => Send(ActionType.Move, isRunning ? AvatarConfig.RunMotion.id : AvatarConfig.IdleMotion.id);

        public void Move(int motionId) => Send(ActionType.Action, motionId);

        public void Stamp(int stampId) => Send(ActionType.Stamp, stampId);

        public void Say(string line) => VirtualLivePlayerManager.Instance!.OnReceiveChat(player.UserId, player.NickName, line, TimeUtility.GetCurrentTimestamp());

        public void GoIn()
        {
            // The property changes before the manager is told, so whoever reads it during that
            // call finds the new place.
            player.Properties[PLACE] = (int)Place.VirtualLive;
            VirtualLivePlayerManager.Instance!.OnPlayerChangePlace(player.UserId, Place.VirtualLive);
        }

        private void Send(ActionType type, int id) => VirtualLivePlayerManager.Instance?.OnReceiveAction(new CallInfo(player, 0, null!), new ActionParam(type, id));
    }
}
