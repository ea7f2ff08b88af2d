/*
 * Runs one guest as a queue of acts that is worked off by Update. Each Update first lets Watch
 * compare the concert's clock with its last reading, which may replace the queue or send the guest
 * in; then the guest walks, or tries again for the ring, or waits until busy has run out and takes
 * the next act. Answer replaces the queue from outside. What is seen in the room goes through
 * IGuestHands, while PlazaSociety holds what guests share: the clock, the page, the list of guests
 * and who may speak. Once inside, a guest does nothing until ComeBack.
 */
namespace Velmo;

/// <summary>One of the townspeople on the square: walks about, answers, and goes in with friends. Time comes from outside, so an evening can pass in a moment.</summary>
public sealed class PlazaGuest
{
    /// <summary>
    /// The door and in times are minutes before the concert, not seconds.
    /// </summary>
    private const float Speed = 2.5f, DoorMinutes = 15, LastMinutes = 0.4f, FirstIn = 12.5f, LastIn = 0.9f;

    private readonly PlazaSociety society;
    private readonly IGuestHands hands;
    private readonly Random dice;
    private readonly Walker walker;
    private readonly Queue<GuestAct> acts = [];
    private readonly Vector2[] others = new Vector2[32];
    /// <summary>
    /// Minutes before the concert at which this guest goes in. With 20 minutes left and 4 groups,
    /// group 0 gets 12.5 - 11.6 * 0.125 = 11.05 and group 3 gets 2.35, each plus up to 0.15 of
    /// one's own, so friends go in close together but not in step.
    /// </summary>
    private readonly float inAt;
    /// <summary>
    /// Seconds until the next act, seconds until a free guest thinks of something, and the clock as
    /// last read.
    /// </summary>
    private float busy, idle, minutes;
    private bool isRunning, isMoving, isGoingIn;

    /// <param name="group">Those of one group are friends, and go in together.</param>
    /// <param name="groups">How many groups there are.</param>
    public PlazaGuest(PlazaSociety society, IGuestHands hands, Fields ground, Random dice, string name, string manner, int group, int groups, Vector2 place)
    {
        (this.society, this.hands, this.dice, Name, Manner, Group) = (society, hands, dice, name, manner, group);
        // The ground needs at least one free field: Nearest gives -1 otherwise, and the guest
        // would begin outside the plan.
        walker = new Walker(ground) { Place = ground.MiddleOf(ground.Nearest(place)) };
        // A square that fills up late does not empty at once.
        inAt = float.Lerp(MathF.Max(LastIn, MathF.Min(FirstIn, society.Minutes - 1)), LastIn, (group + 0.5f) / Math.Max(1, groups)) + dice.NextSingle() * 0.15f;
        (minutes, idle) = (society.Minutes, dice.NextSingle() * 6);
        Heading = dice.NextSingle() * MathF.Tau;
        society.Guests.Add(this);
    }

    public string Name { get; }

    public string Manner { get; }

    public int Group { get; }

    public Vector2 Place => walker.Place;

    /// <summary>Where they stand, or will.</summary>
    internal Vector2 Goal => walker.IsWalking ? walker.Goal : Place;

    /// <summary>Where to they look, in radians from z towards x.</summary>
    public float Heading { get; private set; }

    /// <summary>They have gone into the hall.</summary>
    public bool IsInside { get; private set; }

    /// <summary>Whether they have time for others.</summary>
    public bool IsFree => IsHere && acts.Count == 0 && !walker.IsWalking;

    /// <summary>On the square, and not on the way into the hall.</summary>
    public bool IsHere => !IsInside && !isGoingIn;

    private Vector2 Ring => SquarePlan.Instance.Ring;

    /// <summary>Does what the page says for a moment, with a look at whom it is for.</summary>
    public void Answer(string when, Vector2 to, float after)
    {
        if (society.Page.Pick(when, Manner, dice, society.MaySay) is { } found) Answer(found, to, after);
    }

    public void Answer(IEnumerable<GuestAct> what, Vector2 to, float after)
    {
        // Between 80% and 120% of the wait, so that several who answer the same thing do not move
        // at once.
        busy = after * (0.8f + dice.NextSingle() * 0.4f);
        acts.Clear();
        Halt();
        Turn(to);
        foreach (GuestAct act in what) acts.Enqueue(act);
    }

    /// <summary>Out of the hall again.</summary>
    public void ComeBack()
    {
        (IsInside, isGoingIn, minutes, idle) = (false, false, society.Minutes, 2);
        // All come at once, each to a place of their own.
        int number = society.Guests.IndexOf(this);
        (float sin, float cos) = MathF.SinCos(number * 2.4f);
        // Each number turns 2.4 radians further, and the root lets the distance grow ever more
        // slowly: 0 stands on the ring, 1 is one Room away, 4 is two. This spreads them evenly
        // without a search.
        walker.Place = Ring + new Vector2(sin, cos) * Walker.Room * MathF.Sqrt(number);
        acts.Enqueue(new GuestAct(GuestActKind.Walk, "square"));
        foreach (GuestAct act in society.Page.Pick("back", Manner, dice, society.MaySay) ?? []) acts.Enqueue(act);
    }

    /// <summary>The concert has begun already.</summary>
    public void GoIn()
    {
        if (!IsInside && !isGoingIn) BeginToGoIn();
    }

    public void Leave() => society.Guests.Remove(this);

    public void Update(float seconds)
    {
        if (IsInside) return;
        // Comes before walking and acting, so that the clock can interrupt both.
        Watch();
        if (walker.IsWalking) Walk(seconds);
        else if (isGoingIn) BeginToGoIn();
        else if ((busy -= seconds) <= 0) Next(seconds);
    }

    /// <summary>What the hour brings.</summary>
    private void Watch()
    {
        // A moment counts when it lies between the last reading and this one, so it comes once,
        // however long the step, and not at all for somebody who arrived after it.
        float before = minutes;
        minutes = society.Minutes;
        if (minutes < 0 || isGoingIn) return;
        if (before > DoorMinutes && minutes <= DoorMinutes) SeeDoors();
        foreach (int moment in society.Page.Minutes)
            if (before > moment && minutes <= moment && IsFree && society.MayBegin && dice.NextDouble() < 0.5) Begin($"{moment} min");
        // Nobody goes in before the doors open, nor before their own time.
        if (minutes > DoorMinutes || (minutes > inAt && minutes > LastMinutes)) return;
        // Only those whose time is under 1.9 minutes say goodbye, only in the update that passes
        // that time, and only if a player is there to see it.
        if (minutes > LastMinutes && inAt < LastIn + 1 && before > inAt && society.Players.Count > 0 && society.MayBegin && society.Page.Pick("last", Manner, dice, society.MaySay) is { } last)
        {
            // GoIn is queued behind the farewell, so the queue is not empty before the farewell is
            // done, and the check below leaves it alone until then.
            acts.Clear();
            foreach (GuestAct act in last) acts.Enqueue(act);
            acts.Enqueue(new GuestAct(GuestActKind.GoIn));
            return;
        }

        // Acts already queued may be finished, but with 0.4 minutes left they are cut off.
        if (acts.Count > 0 && minutes > LastMinutes) return;
        BeginToGoIn();
    }

    private void SeeDoors()
    {
        acts.Clear();
        Halt();
        Turn(Ring);
        busy = 0.2f + dice.NextSingle() * 0.9f;
        // The society grants the jump to some; the others look at the ring for 2 to 4 seconds.
        if (society.TakeJump()) Begin("doors");
        else acts.Enqueue(new GuestAct(GuestActKind.Look, "", 0, 2 + dice.NextSingle() * 2));
    }

    private void Begin(string when)
    {
        foreach (GuestAct act in society.Page.Pick(when, Manner, dice, society.MaySay) ?? []) acts.Enqueue(act);
    }

    private void BeginToGoIn()
    {
        // May be called again and again: Walk does so near the ring, and Update whenever the
        // walker has stopped short of it. Within 1.2 of the ring the guest is inside, otherwise
        // the walk starts anew.
        acts.Clear();
        isGoingIn = true;
        if (Vector2.Distance(Place, Ring) < 1.2f)
        {
            (IsInside, isRunning) = (true, false);
            hands.GoIn();
        }
        else GoTo(Ring);
    }

    private void Next(float seconds)
    {
        // The time of the last motion is over, so the hands are told to stand before anything else
        // begins.
        if (isMoving)
        {
            isMoving = false;
            hands.Run(false);
        }

        // A line that may be said waits at the head of the queue and is tried again every 0.3
        // seconds until the society is silent. One that may no longer be said goes through, and Do
        // drops it if Take refuses.
        if (acts.TryPeek(out GuestAct? next) && next.Kind == GuestActKind.Say && society.MaySay(next.Word) && !society.IsSilent)
        {
            busy = 0.3f;
            return;
        }

        if (acts.TryDequeue(out GuestAct? act))
        {
            Do(act);
            return;
        }

        if ((idle -= seconds) > 0) return;
        idle = 4 + dice.NextSingle() * 9;
        // Rows with a line fit only while the society lets somebody begin; those without one fit
        // at any time.
        if (society.Page.Pick("now and then", Manner, dice, line => society.MayBegin && society.MaySay(line)) is not { } found) return;
        foreach (GuestAct each in found) acts.Enqueue(each);
    }

    private void Do(GuestAct act)
    {
        // Stand has no case below, as it only lets this time pass. A refused line has 0 seconds,
        // so the next act follows in the next update.
        busy = act.Seconds;
        switch (act.Kind)
        {
            case GuestActKind.Move:
                isMoving = true;
                hands.Move(act.Number);
                break;
            case GuestActKind.Say when society.Take(act.Word):
                busy = 1.5f;
                hands.Say(society.Fill(act.Word, Name));
                break;
            case GuestActKind.Walk: GoTo(FreeSpot(act.Word)); break;
            case GuestActKind.Look: Turn(Ring); break;
            // Without stamps there would be nothing to index; the guest then just waits out the
            // act.
            case GuestActKind.Stamp when society.Stamps.Length > 0: hands.Stamp(society.Stamps[dice.Next(society.Stamps.Length)]); break;
            case GuestActKind.GoIn: BeginToGoIn(); break;
        }
    }

    private void GoTo(Vector2 place)
    {
        // Without a way the guest stays put, and hands that run already are not told twice.
        if (!walker.GoTo(place) || isRunning) return;
        isRunning = true;
        hands.Run(true);
    }

    private void Walk(float seconds)
    {
        Turn(walker.Corner);
        walker.Walk(seconds, Speed, FindOthers());
        if (isGoingIn && Vector2.Distance(Place, Ring) < 1.2f) BeginToGoIn();
        // Somebody who has just gone in must not be halted or turned any more.
        if (walker.IsWalking || IsInside) return;
        Halt();
        busy = 0.3f;
        if (!isGoingIn) Turn(Nearby());
    }

    private void Halt()
    {
        walker.Stand();
        if (!isRunning) return;
        isRunning = false;
        hands.Run(false);
    }

    /// <summary>Where nobody stands, and nobody is going.</summary>
    private Vector2 FreeSpot(string name)
    {
        Vector2[] spots = [.. SquarePlan.Instance.Spots[name]];
        // Each try moves a random spot by up to 0.4 each way. After eight taken ones the guest
        // stays where they are.
        for (int tries = 0; tries < 8; tries++)
        {
            Vector2 spot = spots[dice.Next(spots.Length)] + new Vector2(dice.NextSingle() - 0.5f, dice.NextSingle() - 0.5f) * 0.8f;
            if (society.IsFree(spot, this)) return spot;
        }

        return Place;
    }

    /// <summary>People look at each other, or at the ring.</summary>
    private Vector2 Nearby()
    {
        Vector2 nearest = Ring;
        // Only people nearer than this are looked at; each one found narrows it, so the nearest
        // remains.
        float least = 2.4f;
        foreach (PlazaGuest guest in society.Guests)
        {
            float distance = Vector2.Distance(guest.Place, Place);
            if (guest != this && !guest.IsInside && distance < least) (least, nearest) = (distance, guest.Place);
        }

        return nearest;
    }

    private void Turn(Vector2 to)
    {
        Vector2 way = to - Place;
        // Closer than 0.02 there is no direction worth taking, and the old heading stays. X comes
        // first, so that 0 looks along z and (1, 0) gives a quarter turn.
        if (way.LengthSquared() > 0.0004f) Heading = MathF.Atan2(way.X, way.Y);
    }

    private ReadOnlySpan<Vector2> FindOthers()
    {
        // Fills the same array each time, so the span holds only until the next call. Guests come
        // before players, and whoever is beyond 32 is left out.
        int count = 0;
        foreach (PlazaGuest guest in society.Guests) if (guest != this && !guest.IsInside && count < others.Length) others[count++] = guest.Place;
        foreach (Vector2 player in society.PlayerPlaces) if (count < others.Length) others[count++] = player;
        return others.AsSpan(0, count);
    }
}
