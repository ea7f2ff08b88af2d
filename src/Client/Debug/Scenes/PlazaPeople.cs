using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo;

/// <summary>Townspeople on a square without a room: they do what they do on the server.</summary>
internal sealed class PlazaPeople : Component
{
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
        society.Stamps = [.. (master.GetMasterStampMap()?.Values ?? Enumerable.Empty<MasterStamp>()).Where(static it => it.stampType == MasterStamp.STAMP_ILLUST).Take(12).Select(static it => it.id)];
        Vector2[] spots = [.. SquarePlan.Instance.Spots.SelectMany(static it => it)];
        for (int i = 0; i < Math.Min(count, Known.Length); i++)
        {
            var dice = new Random(i * 7 + 3);
            var player = new RoomPlayer { UserId = $"guest{i}", NickName = called.Length > 0 ? called : Known[i].Name };
            player.Properties[PLACE] = (int)Place.VirtualLiveLobby;
            Dress(player, dice, master);
            guests.Add(new Guest(society, player, dice, Known[i].Manner, i / 2, (count + 1) / 2, spots[(i * 5 + 3) % spots.Length]));
        }
    }

    protected override void OnUpdate()
    {
        society.Now += Time.DeltaTime;
        if (VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is { } me) society.SetPlayer(me.UserId, new Vector2(me.Transform.Position.X, me.Transform.Position.Z));
        foreach (Guest guest in guests) guest.Update();
    }

    private static void Dress(RoomPlayer player, Random dice, MasterDataManager master)
    {
        player.Properties[AVATAR_COSTUME_ID] = OneOf((master.GetMasterAvatarCostumeAll() ?? []).Select(static it => it.id));
        player.Properties[AVATAR_ACCESORY_ID] = dice.Next(4) == 0 ? 0 : OneOf((master.GetMasterAvatarAccessoryAll() ?? []).Select(static it => it.id));
        player.Properties[AVATAR_SKIN_COLOR_ID] = OneOf((master.GetMasterAvatarSkinColorAll() ?? []).Select(static it => it.id));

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
            this.player = player;
            body = Templates.Create(VirtualLivePlayerManager.PLAYER_PREFAB_PATH).GetComponent<VirtualLivePlayer>()!;
            body.Activate(player);
            guest = new PlazaGuest(society, this, SquarePlan.Instance.Ground, dice, player.NickName, manner, group, groups, place);
            heading = guest.Heading;
        }

        public void Update()
        {
            guest.Update(Time.DeltaTime);
            if (guest.IsInside) return;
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
            player.Properties[PLACE] = (int)Place.VirtualLive;
            VirtualLivePlayerManager.Instance!.OnPlayerChangePlace(player.UserId, Place.VirtualLive);
        }

        private void Send(ActionType type, int id) => VirtualLivePlayerManager.Instance?.OnReceiveAction(new CallInfo(player, 0, null!), new ActionParam(type, id));
    }
}
