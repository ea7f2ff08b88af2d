/*
 * Plays one guest on the square before, during and after a concert. OnJoined enters the shared
 * PlazaSociety, takes a seat and starts Step, which moves the clock, decides about going in or
 * coming back, and sends the new position. The room's events feed what players do into the
 * society, and the guest acts on the room through IGuestHands. All guests of a square share the
 * society, so it is used under its lock.
 */
using System.Numerics;
using Velmo.Multiplay;
using static Velmo.Multiplay.VirtualLivePlayerProperty;

namespace Velmo.Server.Rooms;

/// <summary>Somebody of the town who waits on the square for a concert, and goes in when the doors are open.</summary>
internal sealed class PlazaTownsperson(TownPerson person, PlazaSocieties societies) : Townsperson(person), IGuestHands
{
    private const string Template = "VirtualLive/Lobby/LobbyPlayer";

    /// <summary>Whoever comes late goes in after half a minute or so.</summary>
    private const double Hurry = TownBeat.Step / 30;

    /// <summary>After a concert people come out one after the other.</summary>
    private const double Dawdle = TownBeat.Step / 8;

    private const int Groups = 4;
    private const int Idle = 1, RunMotion = 37;

    /// <summary>
    /// Unset until OnJoined. There guest is assigned after society and inHall, so a guest that is
    /// not null means that the others are there too.
    /// </summary>
    private PlazaSociety society = null!;
    private MasterVirtualLiveSchedule? schedule;
    private PlazaGuest? guest;
    private HallManners inHall = null!;
    private string square = "";
    /// <summary>
    /// An index from 0 up, or -1 before the first is taken.
    /// </summary>
    private int seat = -1;
    private int view;

    /// <summary>Seconds since the concert's first word.</summary>
    private double Evening => society.Minutes * -60;

    /// <summary>All that one says and does comes to each of them; one tells the others.</summary>
    private bool Listens => guest is not null && society.Guests.FirstOrDefault() == guest;

    public override void OnJoined()
    {
        int live = Number(Room.Properties, VirtualLiveRoomProperty.VIRTUAL_LIVE_ID);
        square = Room.Name;
        society = societies.Of(square, live);
        schedule = societies.FindSchedule(live, Number(Room.Properties, VirtualLiveRoomProperty.MATCH_SCHEDULE_ID));
        lock (society)
        {
            // The clock goes first, so that the society's time is current when the guest is made
            // from it.
            Tick();
            TakeSeat();
            int[] gifts = [.. (Content.Tables.virtualItems ?? []).Where(static it => it.EffectExpressionType == EffectExpressionType.throw_effect).Select(static it => it.id)];
            // The length is turned from milliseconds into seconds, less the time kept for logging
            // out; without a schedule it is 0.
            inHall = new HallManners(Dice, schedule is null ? 0 : (schedule.endAt - schedule.startAt - VirtualLiveConfig.LogoutTimeMs) / 1000.0, gifts, society.Stamps, action => Call(RemoteCallNames.VirtualLiveAction, CallTarget.Others, action), Throw);
            guest = new PlazaGuest(society, this, SquarePlan.Instance.CreateGround(), Dice, Person.Name, Person["manner"], society.FindGroup(Person.Friend, Groups), Groups, society.FindArrival(Dice));
        }

        // Make needs the guest for Position and Turn, and Step needs the view that Make returns,
        // so this order has to stay.
        Set(new() { [POSITION_INDEX] = seat, [PLACE] = (int)Place.VirtualLiveLobby });
        view = Make(Template, Position, Turn);
        Walk(Step);
    }

    public override void OnLeft()
    {
        // Whoever leaves before having joined fully has no society to lock and no seat to give
        // back.
        if (guest is null) return;
        lock (society)
        {
            guest.Leave();
            society.Seats.Remove(seat);
            // When no guest is left the society is dropped, and the next one to join under this
            // room name gets a fresh one.
            if (society.Guests.Count == 0) societies.Forget(square);
        }
    }

    public override void OnPlayerLeft(RoomPlayer player)
    {
        lock (society) society.RemovePlayer(player.UserId);
    }

    public override void OnPlayerProperties(RoomPlayer player, PropertyTable changes)
    {
        // Two took the same seat at once: whoever came later moves.
        if (guest is not null && !IsNeighbour(player) && player.ActorNumber < Me.ActorNumber && Number(changes, POSITION_INDEX, -1) == seat)
        {
            // Of actors 5 and 8 on the same seat, 8 comes here and moves while 5 stays.
            // Townspeople are left out of this, since they share the society's Seats.
            lock (society) TakeSeat();
            Set(new() { [POSITION_INDEX] = seat });
        }

        // A player who has gone somewhere other than the lobby is no longer part of the square's
        // company.
        if (!changes.ContainsKey(PLACE) || IsNeighbour(player) || Number(player.Properties, PLACE) == (int)Place.VirtualLiveLobby) return;
        lock (society) society.RemovePlayer(player.UserId);
    }

    public override void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values)
    {
        if (IsNeighbour(owner) || Number(owner.Properties, PLACE) != (int)Place.VirtualLiveLobby) return;
        Vector3 place = values.ReadVector3();
        lock (society)
        {
            // Each guest in the room gets the same move, so one of them records it and the player
            // is greeted once.
            if (!Listens) return;
            // Has to be asked before SetPlayer records the id. The height is dropped, as the
            // society thinks in X and Z.
            bool isNew = !society.Players.ContainsKey(owner.UserId);
            society.SetPlayer(owner.UserId, new Vector2(place.X, place.Z));
            if (isNew) society.Greet(owner.UserId);
        }
    }

    public override void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
        if (IsNeighbour(sender)) return;
        lock (society)
        {
            // Comes before the Listens check because each guest has an inHall of its own, and
            // reacts for itself to what happens in the hall.
            if (name == RemoteCallNames.VirtualLiveAction && guest is { IsInside: true } && arguments.Take(out ActionParam done)) inHall.See(done.actionType, Evening);
            // A player whose position has not been recorded yet is not heard.
            if (!Listens || !society.Players.TryGetValue(sender.UserId, out Vector2 place)) return;
            if (name == RemoteCallNames.RoomChat && arguments.Take(out string message)) society.Hear(sender.UserId, message);
            else if (name == RemoteCallNames.VirtualLiveLobbyAction && arguments.Take(out ActionParam action))
            {
                if (action.actionType == ActionType.Action) society.See(place, action.actionId);
                else if (action.actionType == ActionType.Stamp) society.SeeStamp(place);
            }
        }
    }

    /// <summary>
    /// Running and standing go out as ActionType.Move, while the gestures of Move below go out as
    /// ActionType.Action.
    /// </summary>
    void IGuestHands.Run(bool isRunning) => Act(ActionType.Move, isRunning ? RunMotion : Idle);

    void IGuestHands.Move(int motionId) => Act(ActionType.Action, motionId);

    void IGuestHands.Stamp(int stampId) => Act(ActionType.Stamp, stampId);

    /// <summary>
    /// Goes to All, unlike the actions, which go to Others.
    /// </summary>
    void IGuestHands.Say(string line) => Call(RemoteCallNames.RoomChat, CallTarget.All, line, societies.Time.GetUtcNow().ToUnixTimeMilliseconds());

    void IGuestHands.GoIn()
    {
        Set(new() { [PLACE] = (int)Place.VirtualLive });
        // The place in the hall follows from the seat number, so two guests with one seat would
        // stand in the same spot.
        Sync(view, HallPlan.PlaceOf(seat), Quaternion.Identity, Vector3.One);
    }

    /// <summary>
    /// Shown before OnJoined has run, hence the seat of -1, which TakeSeat never hands out.
    /// Whatever the account lacks gets a plain default, so an empty one can be introduced too.
    /// </summary>
    protected override PropertyTable Introduce(UserDataAll data, PropertyTable listed)
    {
        UserDeck? deck = data.userDecks?.FirstOrDefault();
        UserCard? card = data.userCards?.FirstOrDefault(it => it.cardId == deck?.leader);
        UserHonor? honor = data.userHonors?.FirstOrDefault(it => it.honorId == data.userProfile?.honorId1);
        return new()
        {
            [STATUS_FLAG] = FLAG_WITHOUT_CHAT, [POSITION_INDEX] = -1, [PLACE] = (int)Place.VirtualLiveLobby, [JOIN_ROUTE] = (int)JoinRoute.Public, [LOBBY_STATUS] = (int)LobbyStatus.Lobby,
            [CARD_ID] = card?.cardId ?? 1, [CARD_LEVEL] = card?.level ?? 1, [CARD_MASTER_RANK] = card?.masterRank ?? 0, [TOTAL_POWER_INCLUDE_BUFF] = 0,
            [IS_TRAINING] = card?.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE, [DEFAULT_IMAGE] = card?.defaultImage ?? UserCard.DEFAULT_IMAGE_ORIGINAL,
            [MAIN_HONOR_ID] = honor?.honorId ?? 0, [MAIN_HONOR_LV] = honor?.level ?? 1, [SUB_HONOR_IDS] = new[] { 0, 0 }, [SUB_HONOR_LVS] = new[] { 1, 1 },
            [AVATAR_COSTUME_ID] = data.userAvatar?.avatarCostumeId, [AVATAR_SKIN_COLOR_ID] = data.userAvatar?.avatarSkinColorId, [AVATAR_ACCESORY_ID] = data.userAvatar?.avatarAccessoryId, [AVATAR_PENLIGHT_ID] = 1,
        };
    }

    /// <summary>
    /// The guest lives on a flat plan: its Y is the Z of the scene, and the height comes from the
    /// ground.
    /// </summary>
    private Vector3 Position => new(guest!.Place.X, SquarePlan.Instance.HeightAt(guest.Place), guest.Place.Y);

    private Quaternion Turn => Quaternion.CreateFromYawPitchRoll(guest!.Heading, 0, 0);

    private void Step()
    {
        // Kept from before the update, to tell at the end whether there is anything to send.
        Vector3 before = Position;
        Quaternion heading = Turn;
        lock (society)
        {
            Tick();
            if (Listens) LookUp();
            // Both sides are counted from the start, so this means that now is past endAt: a
            // concert of 30 minutes is over once Minutes falls below -30. Without a schedule it is
            // never over.
            bool isOver = schedule is not null && society.Minutes * 60_000 < schedule.startAt - schedule.endAt;
            // Dawdle and Hurry are chances per step, scaled by its length: on average a guest
            // comes out after about 8 seconds.
            if (guest!.IsInside && isOver && Dice.NextDouble() < Dawdle) ComeBack();
            else if (society.Minutes < 0 && !isOver && Dice.NextDouble() < Hurry) guest.GoIn();
            guest.Update((float)TownBeat.Step);
            if (guest.IsInside) inHall.Update(Evening);
        }

        // Nothing is sent for a guest who stands still. Inside, the view has to stay at its place
        // in the hall, which Position knows nothing of.
        if (!guest.IsInside && (before != Position || heading != Turn)) Sync(view, Position, Turn, Vector3.One);
    }

    /// <summary>
    /// Sends the position itself, because the view still stands in the hall and Step would send
    /// nothing for a guest who has not moved on the square.
    /// </summary>
    private void ComeBack()
    {
        guest!.ComeBack();
        Set(new() { [PLACE] = (int)Place.VirtualLiveLobby });
        Sync(view, Position, Turn, Vector3.One);
    }

    /// <summary>One clock for all of them.</summary>
    private void Tick()
    {
        // Each guest moves the shared clock on, and Max keeps it from running backwards.
        society.Now = Math.Max(society.Now, societies.Time.GetElapsedTime(0).TotalSeconds);
        // Positive before the start and negative after it: 90 seconds ahead is 1.5, two minutes in
        // is -2.
        if (schedule is not null) society.Minutes = (schedule.startAt - societies.Time.GetUtcNow().ToUnixTimeMilliseconds()) / 60_000f;
    }

    /// <summary>The lowest that nobody has. The others of the town may not have heard yet who has which.</summary>
    private void TakeSeat()
    {
        // Call it under the lock. The own seat is given back first, so it can be taken again
        // unless a player shows it. With 0 and 1 in Seats and a player on 2, the result is 3.
        society.Seats.Remove(seat);
        for (seat = 0; society.Seats.Contains(seat) || Room.Players.Any(it => it != Me && Number(it.Properties, POSITION_INDEX, -1) == seat);) seat++;
        society.Seats.Add(seat);
    }

    private void Throw(int item, Vector3 onto)
    {
        Call(RemoteCallNames.VirtualLiveItem, CallTarget.Others, item, onto, "");
        // Without a schedule there is no board to count on, and the throw is merely shown.
        if (schedule is not null) societies.Cheer(Person, schedule, item);
    }

    private void Act(ActionType type, int id) => Call(RemoteCallNames.VirtualLiveLobbyAction, CallTarget.Others, new ActionParam(type, id));

    /// <summary>
    /// A value of another type counts as missing too.
    /// </summary>
    private static int Number(PropertyTable table, string key, int missing = 0) => table.GetValueOrDefault(key) is int number ? number : missing;
}
